import { jumpTo, meanwhile, moveBy, type Node, on, quadOut, tweenTo } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  cutScene,
  fling,
  GROUND_Y,
  hit,
  lockHero,
  lose,
  onRub,
  play,
  remark,
  say,
} from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { RINK, STONE } from './rink';

const SWINGS = 4;
/** Pixels that he has to be inside the ice for a step to become a slide. */
const MARGIN = { left: 0, right: 20 };
/** Times his walking speed. */
const RIDE = { rough: 2, smooth: 3 };
/** Where the stone sticks on rough ice: 20 px short of the other. */
const STUCK = RINK.stone2 - STONE.width - 20;
/** Pixels by which it slips away behind him as he steps off. */
const PUSHED_BACK = 90;
/** Heights at which the opponent lands on him. */
const POUNCE = { onFoot: -70, onStone: -20 };
const SOUND = { slide: 125, crash: 160, pop: 107 };

/** 冰壶大作战 On rough ice his stone stops short, and the opponent is a sore winner. Ice can be rubbed smooth. */
export class map073 extends mapBase {
  nodeIceFriction = bind();
  nodeBroom = bind();
  nodeFlash = bind();
  nodeBingHu = bind();
  nodeBingHu2 = bind();
  nodeMonster = bind();

  slideState: 'normal' | 'slide' | 'binghu' | 'end' = 'normal';
  _bSmooth = false;
  _bCrash = false;
  private _gravityScale = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.controls.refuseWhile(() => this.slideState !== 'normal');
    onRub(this.nodeIceFriction, () => this._smooth(), {
      strokes: SWINGS,
      onStroke: (count) => this._sweep(count),
      onMiss: () => remark(this.nodeRole, '从中间擦起，\n两边都要擦！'),
    });
    registerTouchHandler(this.nodeIceFriction, (event) => this._onIceLeft(event));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.iceGroud]]: this.onMsgIceGroud,
      [GameMsgStrs[GameMsgIds.water]]: this.onMsgGameWater,
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.slideState === 'binghu') this.updateBingHu(dt);
  }

  // --- the ice

  private _sweep(count: number): void {
    this.nodeBroom.runAction(tweenTo(0.1, { x: count % 2 ? -60 : 60 }));
    this._crust.opacity = 255 * (1 - count / (SWINGS + 1));
  }

  /** It has to be smoothed in one go. */
  private _onIceLeft({ name }: EventTouchEx): void {
    const isLeft = name === 'ended' || name === 'cancelled';
    if (this._bSmooth || !isLeft || this._crust.opacity === 255) return;
    this._crust.opacity = 255;
    remark(this.nodeRole, '一停又糙了！');
  }

  private get _crust(): Node {
    return this.nodeIceFriction.getChildByName('crust')!;
  }

  private _smooth(): void {
    this._bSmooth = true;
    this.nodeIceFriction.active = false;
    this.nodeFlash.active = true;
  }

  override leftBegin(): void {
    super.leftBegin();
    this._step('left');
  }

  override rightBegin(): void {
    super.rightBegin();
    this._step('right');
  }

  private _step(side: 'left' | 'right'): void {
    const { x, width } = this.nodeRole;
    const room = width / 2 + MARGIN[side];
    this._role.slideDirection = side;
    const bOnIce = x - room >= RINK.ice.from && x + room <= RINK.ice.to;
    if (bOnIce && this._role.jumpCount === 0) this.onMsgIceGroud();
  }

  onMsgIceGroud(): void {
    if (this.slideState !== 'normal') return;
    this.slideState = 'slide';
    this._role.slide();
    mgrSound.play(SOUND.slide);
  }

  /** He is on snow again. */
  onMsgGameWater(): void {
    if (this.slideState === 'slide') this._stand('normal');
  }

  private _stand(state: typeof this.slideState): void {
    this.slideState = state;
    this._role.stand();
  }

  // --- the ride

  /** He has met his stone, and hops on. */
  onMsgGameMap1(): void {
    const { _role: hero, nodeRole } = this;
    this._stand('binghu');
    this._gravityScale = hero.weight;
    hero.weight = 0;
    hero.setSpeed({ x: 0, y: 0 });
    hero.face(1);
    hero.holdPose(['binghu03', 'binghu02']);
    nodeRole.setPosition(this.nodeBingHu.x, GROUND_Y + STONE.height);
    mgrSound.play(SOUND.slide);
  }

  updateBingHu(dt: number): void {
    const hero = this.nodeRole;
    const stop = this._bSmooth ? RINK.end : STUCK;
    hero.x = Math.min(stop, hero.x + dt * this._role.moveSpeed1 * this._paceAt(hero.x));
    this.nodeBingHu.x = hero.x;
    if (hero.x < stop) return;
    if (this._bSmooth) this._getOff();
    else this.playEndAction(false);
  }

  private _paceAt(x: number): number {
    const shareLeft = (goal: number) => (goal - x) / (goal - 50);
    if (!this._bSmooth) return RIDE.rough * Math.max(0.2, shareLeft(RINK.stone2));
    return RIDE.smooth * (this._bCrash ? Tools.clampf(4 * shareLeft(RINK.end), 0.1, 1) : 1);
  }

  private _getOff(): void {
    this._stand('normal');
    this._role.weight = this._gravityScale;
    this._role.dropPose();
    this.nodeBingHu.runAction(moveBy(0.3, -PUSHED_BACK, 0).ease(quadOut));
  }

  // --- the opponent

  /** He has met the other stone. */
  onMsgGameMap2(): void {
    if (this.slideState !== 'binghu') {
      this.playEndAction();
      return;
    }
    this._bCrash = true;
    cutScene(this, fling(this.nodeBingHu2, { to: { x: 2000, y: 200 }, sound: SOUND.crash }));
  }

  playEndAction(bOnFoot = true): void {
    const { nodeRole: hero, nodeMonster: monster } = this;
    if (this.slideState === 'end') return;
    this._stand('end');
    cutScene(
      this,
      lockHero(),
      meanwhile(
        say(monster, bOnFoot ? '犯规！冰壶\n不许用脚踢！' : '就差这么一点~', { open: 0.1 }),
      ),
      play(monster, 'jump02'),
      on(monster, jumpTo(0.2, hero.x, bOnFoot ? POUNCE.onFoot : POUNCE.onStone, 100)),
      hit(hero, { sound: SOUND.pop, y: hero.height / 2 }),
      fling(hero, { spin: -1200 }),
      meanwhile(
        on(monster, tweenTo(0.15, { y: GROUND_Y + (bOnFoot ? 0 : STONE.height) })),
        play(monster, 'dance'),
      ),
      lose(0.8),
    );
  }
}
