/*
 * Runs the level from shopping to the win. Each ware taken from a stall is replaced at once, and a
 * wheel can also be dragged onto the girl. When the hero reaches her, the number of fitted wheels
 * decides: with two he pushes the sofa, with fewer he hands over what he carries. A push from the
 * left takes her to the first stall, where she buys until `Mood` is full and the level is won;
 * from the right it ends in a restart.
 */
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
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  appear,
  carriedBy,
  cutScene,
  Draggable,
  dragAndDrop,
  face,
  GROUND_Y,
  hopTo,
  play,
  remark,
  say,
  sound,
  startOver,
  TRIED,
  vanish,
  win,
} from '@/level/kit';
import { handOver, useUp } from '@/sets/girlfriend';
import { buy, CASH_SOUND, initShopItem, openShop } from '@/sets/shop';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { GOODS, WHEEL, wheel } from './goods';
import { Mood } from './Mood';

const BOUGHT = '商品购买成功，快带给小花吧！';
const WISH = '想逛街，又懒得走路';
const FIT_SOUND = 120;
/** How she stands on one wheel, and on two. */
const JACKED_UP = [
  { angle: -20, y: GROUND_Y + 20 },
  { angle: 0, y: GROUND_Y + 20 },
];
/** px/s */
const ROLLING = 200;
/**
 * 100 px beyond the end of the camera's range, so that the empty sofa rolls out of the way.
 */
const END_OF_STREET = 1380;

/**
 * `later` measures the distance only when the roll begins, which matters for the sofa, as it
 * changes its parent just before. From x -170 to 110 it is 280 px, or 1.4 s.
 */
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

  /**
   * Goes from 0 to 2 and no further, as `_letDrag` accepts no drop after the second wheel.
   */
  _girlWheelCount = 0;
  /** She is on her way. */
  _bGirlAction = false;
  /** The first spot of the last stall begins with these, so that nobody depends on luck. */
  private _sureWheels = 2;
  private _mood: Mood = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._mood = new Mood(this.nodeMood);
    // The order counts: two spots per stall, stall after stall. Spot 22 has index 3, and half of
    // that rounded down is 1, the second row of `GOODS`.
    const spots = [11, 12, 21, 22, 31, 32].map((number) => this.find(`CC_nodeShopPos${number}`)!);
    const stock = (spot: Node) => this._stock(spot, Math.floor(spots.indexOf(spot) / 2));
    spots.forEach(stock);
    openShop(this.buttonBuy, {
      spots,
      // The purchase runs on in the background while the spot is restocked, so a wheel can be
      // dragged before it has reached him.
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
    // The count falls only when spot 31 is stocked, since `&&` stops early for the others. The
    // first stocking and the one after the first purchase there give wheels; from then on chance
    // decides.
    const bWheel = spot === this.nodeShopPos31 && this._sureWheels-- > 0;
    initShopItem(spot, instantiate(bWheel ? wheel : Tools.randomArr(GOODS[stall])!));
  }

  /** He comes to her. */
  onMsgGameMap1(): void {
    const gift = carriedBy(this.nodeRole);
    if (this._bGirlAction) return;
    // Two wheels come before any gift: he pushes even if he carries something.
    if (this._girlWheelCount === 2) this._push();
    else if (gift) this._give(gift);
  }

  /**
   * A wheel handed over is a gift like the others: it lifts the mood and is used up, but isn't
   * fitted. Gifts alone raise the mood to 0.2, 0.36, 0.488 and so on; the eleventh reaches the
   * limit of 0.9, and the twelfth no longer pleases her.
   */
  private _give(gift: Node): void {
    const { nodeRoleGirl: girl } = this;
    const thank = () => {
      const bPleased = this._mood.takeGift();
      if (gift.name === WHEEL) remark(girl, '轮子给我干嘛？\n我又不是沙发');
      else if (!bPleased) remark(girl, '还是自己挑的好！');
    };
    // Only wheels are made draggable here, hence the `?.`. Without this one could still be pulled
    // away during the handover.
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
      // Ends the flight to his head or an earlier return, which would otherwise pull against the
      // finger.
      onStart: () => bought.stopAllActions(),
      onMiss: () => bought.runAction(moveTo(0.3, 0, 0)),
    });
  }

  private _fit(bought: Node): void {
    // Counted before the scene plays, so that no third wheel is accepted meanwhile. The old count,
    // 0 or 1, gives the place on the axles and the entry of `JACKED_UP`.
    const before = this._girlWheelCount++;
    cutScene(
      this,
      sound(FIT_SOUND),
      all(
        hopTo(bought, this.nodeWheelParent, { x: 80 * before - 20 }),
        on(this.nodeRoleGirl, tweenTo(0.3, JACKED_UP[before])),
      ),
      say(this.nodeRoleGirl, before ? '好耶，沙发会跑了！' : '歪啦！'),
    );
  }

  /** The sofa rolls away from him: to the shops, or out of the level. */
  private _push(): void {
    const { nodeRole: hero, nodeRoleGirl: girl, nodeShop1: shop } = this;
    const bWrongWay = hero.x > girl.x;
    // Never set back in this class: from here on neither gifts nor another push have an effect.
    this._bGirlAction = true;
    for (const fitted of this.nodeWheelParent.children)
      fitted.find('wheel')!.runAction(forever(rotateBy(1, bWrongWay ? 360 : -360)));
    if (!bWrongWay) {
      cutScene(this, roll(girl, shop.x), ...this._goShopping());
      return;
    }
    cutScene(
      this,
      face(girl, 'left'),
      play(girl, 'shafa_shengqi'),
      meanwhile(say(girl, '推反啦——')),
      roll(girl, -mgrDirector.fullWidth / 2 - 100),
      say(hero, startOver('糟了，只能重来了'), { hold: 2.5 }),
    );
  }

  private _goShopping(): Action[] {
    const { nodeRoleGirl: girl, nodeSofa: sofa, _mood: mood } = this;
    // `later` builds each round only when the one before is over; built at once, the recursion
    // would never end. From a mood of 0 it takes 20 purchases of 0.05, from 0.488 it takes 11.
    const purchase = (): Action =>
      later(() =>
        mood.isFull
          ? [vanish(this.nodeDust), win()]
          : [sound(CASH_SOUND), call(() => mood.treatHerself()), delay(0.1), purchase()],
      );
    // The sofa changes its parent first, so that it can roll on by itself while she leaps off and
    // dances.
    return [
      call(() => sofa.moveInto(this.nodeStreet)),
      meanwhile(roll(sofa, END_OF_STREET)),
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
}
