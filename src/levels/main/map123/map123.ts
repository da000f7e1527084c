import {
  type Action,
  all,
  call,
  delay,
  fadeOut,
  forever,
  instantiate,
  later,
  meanwhile,
  type Node,
  on,
  put,
  Sprite,
  seq,
  tweenTo,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  appear,
  type CutScene,
  carriedBy,
  cutScene,
  type Draggable,
  dragAndDrop,
  face,
  freeHero,
  getUp,
  liesInside,
  lockHero,
  play,
  say,
  startOver,
  win,
} from '@/level/kit';
import { Dark } from '@/level/kit/dark';
import { beatUp, handOver, letOff, useUp } from '@/sets/girlfriend';
import { buy, initShopItem, openShop } from '@/sets/shop';
import { lolly } from './lolly';

const BOUGHT = '商品购买成功，快带给小花吧！';

/** Her movements, bare-faced and in the mask. */
const POSES = {
  bare: { sits: 'shafa_idle', frowns: 'shafa_shengqi', beats: 'daren', stands: 'idle' },
  masked: {
    sits: 'mianmo_sf_idle',
    frowns: 'mianmo_shengqi',
    beats: 'mianmo_daren',
    stands: 'mianmo_idle',
  },
};

/** 皮肤保卫战 Nothing from the shop keeps the sun off her. The cloud in which she beats him for it does. */
export class map123 extends mapBase {
  nodeRoleGirl = bind();
  nodeRoleGirlSpine = bind();
  nodeMMRoot = bind();
  nodeSanRoot = bind();
  nodeHeart = bind();
  nodeShopPos1 = bind();
  nodeShopPos2 = bind();
  nodeShopPos3 = bind();
  nodeShopMM = bind();
  nodeShopSan = bind();
  nodeSunArea = bind();
  nodeRays = bind();
  nodeYan = bind();
  nodeNight = bind(Dark);
  buttonBuy = bind(ActionPad);

  _bUsedMM = false;
  private _delivery: CutScene | null = null;
  private _smoke: Draggable = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeShopPos2: freezer } = this;
    this.genXG();
    openShop(this.buttonBuy, {
      spots: [this.nodeShopPos1, freezer, this.nodeShopPos3],
      take: (ware, spot) => [
        meanwhile(buy(this.nodeRole, ware, { tip: BOUGHT })),
        call(() => spot === freezer && this.genXG()),
      ],
    });
    this._smoke = dragAndDrop(this.nodeYan, {
      threshold: 50,
      homeIn: 0.5,
      targets: [
        { at: this.nodeSunArea, when: () => this.isYanCoverSun(), onDrop: () => this._shade() },
      ],
    });
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  genXG(): void {
    initShopItem(this.nodeShopPos2, instantiate(lolly));
  }

  isYanCoverSun(): boolean {
    return liesInside(this.nodeSunArea, this.nodeYan);
  }

  private get _poses() {
    return this._bUsedMM ? POSES.masked : POSES.bare;
  }

  /** He comes to her. */
  onMsgGameMap1(): void {
    const gift = carriedBy(this.nodeRole);
    if (!gift || this._delivery?.isPlaying) return;
    this._bUsedMM ||= gift === this.nodeShopMM;
    this._delivery = cutScene(this, lockHero(), ...this._answer(gift), freeHero());
  }

  private _answer(gift: Node): Action[] {
    const { nodeRoleGirl: girl, _poses: poses } = this;
    const scold = (line: string) => seq(delay(0.5), play(girl, poses.frowns), say(girl, line));
    if (gift === this.nodeShopMM) {
      return [
        handOver(gift, this.nodeMMRoot, { scale: 0.85 }),
        delay(1),
        play(girl, poses.sits),
        on(gift, fadeOut(1)),
        delay(0.5),
        ...this._beating(),
      ];
    }
    if (gift === this.nodeShopSan) {
      return [
        handOver(gift, this.nodeSanRoot, {}),
        call(() => (gift.getComponent(Sprite)!.path = '2d/map123/umbrellaOpen')),
        scold('根本遮不到！'),
        ...this._beating(),
      ];
    }
    return [handOver(gift, girl), useUp(gift), scold('还不够！'), play(girl, poses.sits)];
  }

  private _beating(): Action[] {
    const { nodeRoleGirl: girl, nodeRole: hero, nodeYan: smoke, _poses: poses } = this;
    const isSoldOut = () =>
      [this.nodeShopMM, this.nodeShopSan].every((w) => w.isDescendantOf(girl));
    return [
      call(() => (this._smoke.enabled = true)),
      beatUp(girl, hero, smoke, poses.beats),
      call(() => (this._smoke.enabled = false)),
      letOff(girl, hero, smoke, poses.sits),
      face(hero, 'left'),
      later(
        () => isSoldOut() && meanwhile(say(girl, startOver('打不动了，你重来吧'), { hold: 2.5 })),
      ),
    ];
  }

  private _shade(): void {
    const { nodeRoleGirl: girl, nodeHeart: heart } = this;
    const rise = seq(put({ x: 30, y: 70, opacity: 255 }), tweenTo(1, { y: 150, opacity: 0 }));
    this._delivery?.stop();
    this.nodeNight.fall(0.5);
    this.nodeRoleGirlSpine.y = 0;
    cutScene(
      this,
      play(girl, this._poses.stands),
      getUp(this.nodeRole),
      face(this.nodeRole, girl),
      appear(heart),
      meanwhile(on(heart, forever(rise))),
      all(on(this.nodeRays, fadeOut(0.5)), win(2.5)),
    );
  }
}
