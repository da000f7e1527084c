import { jumpTo, meanwhile, moveBy, on, put, quadOut, screenToWorld, tweenTo } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  boxOf,
  cutScene,
  fling,
  GROUND_Y,
  hit,
  knockDown,
  lastWord,
  lockHero,
  lose,
  onRub,
  play,
  Remarks,
  relax,
  remark,
  say,
  walkTo,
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

/** From where the champion comes to the exit, for the ceremony. */
const CEREMONY = { from: 560, to: 950, speed: 260, line: '恭喜我，亚军！\n……一共两个人' };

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
  /** Of the touch that is on the rough ice. */
  private _strokes = 0;
  private readonly _rough = new Remarks(['糙得能磨刀！', '扫帚都插在这儿了，\n总得扫扫吧']);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.controls.refuseWhile(() => this.slideState !== 'normal');
    onRub(this.nodeIceFriction, () => this._smooth(), {
      strokes: SWINGS,
      onStroke: (count) => this._sweep(count),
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

  /** It has to be smoothed in one go. */
  private _onIceLeft(event: EventTouchEx): void {
    if (this._bSmooth) return;
    if (event.isClick()) this._rough.by(this.nodeRole);
    if (!event.isPull()) return;
    const at = screenToWorld(this.nodeMonster, event.getLocation());
    if (boxOf(this.nodeMonster).contains(at)) remark(this.nodeMonster, '扫我干嘛？\n扫你的冰去！');
    else if (this._strokes > 0) remark(this.nodeRole, '一停又糙了！\n得一口气扫完');
    this._strokes = 0;
    this.nodeIceFriction.getChildByName('crust')!.opacity = 255;
  }

  private _sweep(count: number): void {
    this._strokes = count;
    this.nodeBroom.runAction(tweenTo(0.1, { x: count % 2 ? -60 : 60 }));
    this.nodeIceFriction.getChildByName('crust')!.opacity = 255 * (1 - count / (SWINGS + 1));
  }

  private _smooth(): void {
    this._bSmooth = true;
    this.nodeIceFriction.active = false;
    this.nodeFlash.active = true;
    remark(this.nodeRole, '滑得能照镜子！');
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
    cutScene(
      this,
      fling(this.nodeBingHu2, { to: { x: 2000, y: 200 }, sound: SOUND.crash }),
      knockDown(this.nodeMonster, { pop: false }),
      say(this.nodeMonster, '我的壶！！'),
    );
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

  override celebrateWin(): void {
    super.celebrateWin();
    const { from, to, speed, line } = CEREMONY;
    const monster = this.nodeMonster;
    cutScene(
      this,
      on(monster, put({ x: from })),
      relax(monster),
      walkTo(monster, to, { speed }),
      lastWord(monster, line, { at: { x: -40, y: 60 }, toThe: 'left' }),
    );
  }

  /** With what the champion says. */
  override get winView(): WinView {
    return { at: this.nodeRole, above: 85, width: 600 };
  }
}
