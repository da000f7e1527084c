import {
  type Action,
  all,
  call,
  delay,
  forever,
  instantiate,
  jumpTo,
  later,
  meanwhile,
  moveTo,
  type Node,
  on,
  rotateBy,
  tweenTo,
} from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  act,
  appear,
  carriedBy,
  cutScene,
  Draggable,
  dragAndDrop,
  face,
  facingOf,
  GROUND_Y,
  hopTo,
  lockHero,
  play,
  pose,
  relax,
  remark,
  say,
  setBodily,
  sound,
  startOver,
  TRIED,
  vanish,
  walkTo,
  win,
  wobble,
} from '@/level/kit';
import { handOver, useUp } from '@/sets/girlfriend';
import { buy, CASH_SOUND, initShopItem, openShop } from '@/sets/shop';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { GOODS, WHEEL, wheel } from './goods';
import { Mood } from './Mood';

const BOUGHT = '商品购买成功，快带给小花吧！';
const WISH = '想逛街，又懒得走路';
/** What she says to so many gifts, and to all that come after them. */
const HINTS: Record<number, string> = {
  3: '还是自己挑的好',
  5: '想去逛街……\n可沙发太舒服了',
  7: '要是沙发会跑\n就好了……',
};
const ENOUGH = '还是自己挑的好！';
const FIT_SOUND = 120;
/** How she stands on one wheel, with a corner of the sofa on the ground, and on two. */
const JACKED_UP = [
  { angle: -11, y: GROUND_Y + 13 },
  { angle: 0, y: GROUND_Y + 20 },
];
/** So near to her, on the shops' side, he touches a wheel, and can still jump over her. */
const AT_WHEEL = 104;
/** Seconds for which he has to push from there until it rolls, and between two creaks of it. */
const PUSH = { lasts: 2.6, creaks: 0.7 };
const CREAK_SOUND = 270;
const BOUNCE_SOUND = 141;
/** Where he lands who has jumped onto her instead of over her. */
const BEHIND_HER = 115;
/** Where he watches her shop, off the first stall. */
const WATCHING = 150;
/** px/s */
const ROLLING = 200;
const END_OF_STREET = 1380;

const roll = (thing: Node, x: number): Action =>
  later(() => on(thing, tweenTo(Math.abs(x - thing.x) / ROLLING, { x })));

/** 让女朋友开心的最佳方法 No gift is as good as shopping herself. She won't get up for it, so the sofa needs wheels. */
export class map107 extends mapBase {
  nodeRoleGirl = bind();
  nodeRoleGirlSpine = bind();
  nodeSofa = bind();
  nodeWheelParent = bind();
  nodeMood = bind();
  nodeShop1 = bind();
  nodeShopPos31 = bind();
  nodeYan = bind();
  nodeDust = bind();
  nodeStreet = bind();
  buttonBuy = bind(ActionPad);

  _girlWheelCount = 0;
  /** She is on her way. */
  _bGirlAction = false;
  private _gifts = 0;
  /** The first spot of the last stall has these next, so that nobody depends on luck. One that she got as a gift is made up for. */
  private _sureWheels = 2;
  /** Seconds for which he has been pushing her from the wrong side. */
  private _pushedFor = 0;
  /** Pixels to her while he does. */
  private _heldAt = 0;
  private _mood: Mood = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._mood = new Mood(this.nodeMood);
    const spots = [11, 12, 21, 22, 31, 32].map((number) => this.find(`CC_nodeShopPos${number}`)!);
    const stock = (spot: Node) => this._stock(spot, Math.floor(spots.indexOf(spot) / 2));
    spots.forEach(stock);
    openShop(this.buttonBuy, {
      spots,
      take: (ware, spot) => [
        meanwhile(buy(this.nodeRole, ware, { tip: BOUGHT })),
        call(() => stock(spot)),
        call(() => ware.name === WHEEL && this._letDrag(ware)),
      ],
    });
    this.nodeRoleGirlSpine.on(TRIED, () => remark(this.nodeRoleGirl, WISH));
    cutScene(this, delay(1), say(this.nodeRoleGirl, WISH, { hold: 1.8 }));
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  private _stock(spot: Node, stall: number): void {
    const bWheel = spot === this.nodeShopPos31 && this._sureWheels-- > 0;
    initShopItem(spot, instantiate(bWheel ? wheel : Tools.randomArr(GOODS[stall])!));
  }

  /** He comes to her. */
  onMsgGameMap1(): void {
    const gift = carriedBy(this.nodeRole);
    if (this._bGirlAction) return;
    // With full hands he can't jump over to her other side.
    const bShopSide = this.nodeRole.x > this.nodeRoleGirl.x;
    if (gift && (this._girlWheelCount < 2 || bShopSide)) this._give(gift);
    else if (this._girlWheelCount < 2) return;
    else if (!this._role.bOnFeet) this._bounce();
    else if (!bShopSide) this._push();
  }

  private _give(gift: Node): void {
    const { nodeRoleGirl: girl } = this;
    const thank = () => {
      const hint = HINTS[++this._gifts];
      const bPleased = this._mood.takeGift();
      if (gift.name === WHEEL) remark(girl, '轮子给我干嘛？\n我又不是沙发');
      else if (hint || !bPleased) remark(girl, hint ?? ENOUGH);
    };
    if (gift.name === WHEEL) this._sureWheels = Math.max(0, this._sureWheels) + 1;
    gift.getComponent(Draggable)?.destroy();
    cutScene(this, handOver(gift, girl), call(thank), useUp(gift));
  }

  // --- the wheels

  private _letDrag(bought: Node): void {
    const when = () => this._girlWheelCount < 2;
    dragAndDrop(bought, {
      targets: [{ at: this.nodeRoleGirl, when, onDrop: () => this._fit(bought) }],
      // His head may have moved on meanwhile.
      miss: 'stay',
      onStart: () => bought.stopAllActions(),
      onMiss: () => bought.runAction(moveTo(0.3, 0, 0)),
    });
  }

  private _fit(bought: Node): void {
    const before = this._girlWheelCount++;
    cutScene(
      this,
      sound(FIT_SOUND),
      all(
        hopTo(bought, this.nodeWheelParent, { x: 80 * before - 20 }),
        on(this.nodeRoleGirl, tweenTo(0.3, JACKED_UP[before])),
      ),
      say(this.nodeRoleGirl, before ? '到我背后去，\n往商店那边推！' : '歪啦！还差一个', {
        hold: 2,
      }),
    );
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._girlWheelCount === 2 && !this._bGirlAction) this._resist(dt);
  }

  /** From the shops' side he pushes the wrong way: she tells him, and rolls only when he insists. */
  private _resist(dt: number): void {
    const { nodeRole: hero, nodeRoleGirl: girl, _role: role } = this;
    const way = hero.x - girl.x;
    const bPushes = way > 0 && way < AT_WHEEL && role.bMoving && facingOf(hero) < 0;
    if (!bPushes || !role.bOnFeet || carriedBy(hero)) {
      this._pushedFor = 0;
      return;
    }
    if (this._pushedFor === 0) {
      this._heldAt = way;
      cutScene(this, say(girl, '停！从这边推就反啦！\n从我头上跳过去', { hold: 2 }));
    }
    hero.x = girl.x + this._heldAt;
    const creaks = Math.floor(this._pushedFor / PUSH.creaks);
    this._pushedFor += dt;
    if (Math.floor(this._pushedFor / PUSH.creaks) > creaks) wobble(this.nodeSofa, CREAK_SOUND);
    if (this._pushedFor > PUSH.lasts) this._push();
  }

  /** He has come down on her: the springs of the sofa throw him to her other side. */
  private _bounce(): void {
    const { nodeRole: hero, nodeRoleGirl: girl } = this;
    const fly = [
      pose(hero, 'jump02'),
      on(hero, jumpTo(0.45, girl.x - BEHIND_HER, GROUND_Y + 4, 70)),
      face(hero, 'right'),
      relax(hero),
      call(() => setBodily(hero, true)),
    ];
    setBodily(hero, false);
    wobble(this.nodeSofa, BOUNCE_SOUND);
    cutScene(this, act(...fly));
    cutScene(this, say(girl, '喂！我不是蹦床', { hold: 1.4 }));
  }

  /** The sofa rolls away from him. */
  private _push(): void {
    const { nodeRoleGirl: girl } = this;
    this._bGirlAction = true;
    for (const fitted of this.nodeWheelParent.children) {
      fitted.find('wheel')!.runAction(forever(rotateBy(1, this.nodeRole.x > girl.x ? 360 : -360)));
    }
    if (this.nodeRole.x <= girl.x) {
      const shop = this.nodeShop1.x;
      cutScene(
        this,
        lockHero(),
        meanwhile(walkTo(this.nodeRole, shop - WATCHING, { speed: ROLLING })),
        roll(girl, shop),
        ...this._goShopping(),
      );
      return;
    }
    cutScene(
      this,
      face(girl, 'left'),
      play(girl, 'shafa_shengqi'),
      meanwhile(say(girl, '推反啦——')),
      roll(girl, -mgrDirector.fullWidth / 2 - 100),
      say(this.nodeRole, startOver('糟了，只能重来了'), { hold: 2.5 }),
    );
  }

  private _goShopping(): Action[] {
    const { nodeRoleGirl: girl, nodeSofa: sofa, _mood: mood } = this;
    const purchase = (): Action =>
      later(() =>
        mood.isFull
          ? [vanish(this.nodeDust), win()]
          : [sound(CASH_SOUND), call(() => mood.treatHerself()), delay(0.1), purchase()],
      );
    return [
      call(() => sofa.moveInto(this.nodeStreet)),
      meanwhile(roll(sofa, END_OF_STREET)),
      meanwhile(delay(0.5), say(this.nodeRole, '哎，沙发跑了！', { hold: 1.5 })),
      play(girl, 'idle'),
      all(
        on(this.nodeRoleGirlSpine, tweenTo(0.3, { y: 0 })),
        on(girl, jumpTo(0.3, this.nodeShop1.x, GROUND_Y, 80)),
      ),
      delay(0.2),
      appear(this.nodeYan),
      play(girl, 'dance'),
      delay(0.1),
      purchase(),
    ];
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 90, width: 660 };
  }
}
