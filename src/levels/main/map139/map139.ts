import {
  type Action,
  all,
  call,
  delay,
  fadeOut,
  forever,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  put,
  quadOut,
  scaleTo,
  seq,
  tweenBy,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  appear,
  type CutScene,
  cutScene,
  type Draggable,
  dragAndDrop,
  face,
  figureOf,
  freeHero,
  GROUND_Y,
  getUp,
  hit,
  knockDown,
  lockHero,
  lose,
  onTap,
  overlaps,
  play,
  pose,
  remark,
  say,
  sound,
  standsAt,
  vanish,
  walkTo,
  win,
  wobble,
} from '@/level/kit';
import { Mimics } from './Mimics';
import { dropAtTap, makeRollable, openAtTap, smash } from './props';

/** Pixels: from the bed at which she notices him, within which the ball trips, and within which she has him. */
const REACH = { bed: 120, ball: 32, hug: 20 };
/** Where both run, and in how many seconds: she starts behind him, so she is the faster. */
const FLIGHT = { to: -640, seconds: 5 };
/** Where the quilt rubs her, from her feet, how often it takes, and how much colour is left then. */
const RUB = { aside: 20, up: 70, times: 10, leaves: 95 };
const SOUND = { trip: 107, rub: 180, magic: 140 };

type GameEvent = 'none' | 'girlGoMan' | 'tripped' | 'over';

/** 找到小花 There is only a lovesick furball in her bed. But its colour comes off. */
export class map139 extends mapBase {
  nodeGirlRole = bind();
  nodeZhui = bind();
  nodeXin = bind();
  nodeBed = bind();
  nodeBeiZi = bind();
  nodeBall = bind();
  nodeShu = bind();
  nodeBangQiu = bind();
  nodeGuiZi = bind();
  nodeBiHua = bind();
  nodeFlash = bind();

  gameEvent: GameEvent = 'none';
  _bRoleShuaiDao = false;
  numCount = RUB.times;
  /** On which side of her the quilt was at its last move; 0 on her, null above or below. */
  private _side: number | null = null;
  private _rolling: Draggable = null!;
  private _rubbing: Draggable = null!;
  private _pursuit: CutScene | null = null;
  private _flight: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeGirlRole: girl, nodeBiHua: painting } = this;
    this.nodeZhui.addComponent(Mimics, { model: figureOf(girl)! });
    this.nodeXin.children[0].runAction(forever(seq(scaleTo(0.2, 0.8), scaleTo(0.2, 1))));
    this._rolling = makeRollable(this.nodeBall);
    dropAtTap(this.nodeShu, this.nodeBangQiu);
    openAtTap(this.nodeGuiZi);
    onTap(painting, () => cutScene(this, lockHero(), ...smash(painting, this.nodeRole)));
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    const { nodeRole: hero, nodeGirlRole: girl, nodeBall: ball } = this;
    if (this.gameEvent === 'none' && hero.x > this.nodeBed.x - REACH.bed) this._startChase();
    if (this.gameEvent !== 'girlGoMan') return;
    if (!this._bRoleShuaiDao && standsAt(hero, ball, REACH.ball)) this._heTrips();
    if (standsAt(girl, ball, REACH.ball)) this._sheTrips();
    else if (standsAt(girl, hero, REACH.hug)) this._sheHasHim();
  }

  // --- the chase

  private _startChase(): void {
    const { nodeRole: hero, nodeGirlRole: girl, nodeXin: heart } = this;
    const run = (gait: string) => ({ gait, seconds: FLIGHT.seconds });
    this.gameEvent = 'girlGoMan';
    this._rolling.destroy();
    this.disableRoleMove();
    this._rubbing = dragAndDrop(this.nodeBeiZi, {
      // Taken up beside her, it hasn't passed her. Taken up on her, it hasn't come back.
      onStart: () => void (this._side &&= null),
      onMove: () => this.onTouchBeiZi(),
      onMiss: () => {
        const bTried = this.gameEvent === 'tripped' && overlaps(this.nodeBeiZi, girl);
        if (bTried) remark(hero, '搓得还不够！');
      },
    });
    this._flight = cutScene(
      this,
      delay(1.6),
      pose(hero, 'jingxia'),
      delay(0.5),
      walkTo(hero, FLIGHT.to, run('taopao')),
    );
    this._pursuit = cutScene(
      this,
      on(girl, moveBy(0.3, 15, 100), moveTo(0.3, girl.x + 30, GROUND_Y)),
      delay(0.5),
      call(() => heart.moveInto(girl)),
      on(heart, put({ scaleX: 1 }), all(moveTo(0.5, 40, 80), scaleTo(0.5, 0.5))),
      delay(0.5),
      walkTo(girl, FLIGHT.to, run('walk')),
    );
  }

  private _stopChase(event: GameEvent): void {
    this.gameEvent = event;
    for (const run of [this._flight, this._pursuit]) if (run?.isPlaying) run.stop();
  }

  private _stumble(who: Node): Action {
    return seq(
      hit(this.nodeBall, { x: 32, y: 32, sound: SOUND.trip }),
      knockDown(who, { falls: 'forward', pop: false }),
    );
  }

  private _heTrips(): void {
    this._bRoleShuaiDao = true;
    this._flight!.stop();
    cutScene(this, this._stumble(this.nodeRole), say(this.nodeRole, '谁把球放这儿的？！'));
  }

  private _sheTrips(): void {
    const { nodeRole: hero, nodeGirlRole: girl } = this;
    this._stopChase('tripped');
    cutScene(
      this,
      vanish(this.nodeXin),
      this._stumble(girl),
      getUp(hero),
      face(hero, girl),
      freeHero(),
      meanwhile(on(this.nodeBall, tweenBy(0.6, { x: 120, angle: -216 }).ease(quadOut))),
    );
  }

  private _sheHasHim(): void {
    const { nodeGirlRole: girl, nodeXin: heart } = this;
    this._stopChase('over');
    heart.moveInto(this);
    heart.scaleX = heart.scaleY;
    cutScene(
      this,
      play(girl, 'walk'),
      on(heart, moveTo(0.5, girl.x - 20, girl.y + 35), scaleTo(0.5, 3)),
      lose(0.5),
    );
  }

  // --- the quilt

  /** A quick stroke that jumps from one side of her to the other has passed her, too. */
  onTouchBeiZi(): void {
    const { nodeBeiZi: quilt, nodeGirlRole: girl } = this;
    const [aside, up] = [quilt.x - girl.x, quilt.y - girl.y];
    const before = this._side;
    const side = Math.abs(aside) < RUB.aside ? 0 : Math.sign(aside);
    this._side = up > 0 && up < RUB.up ? side : null;
    const bEntered = this._side === 0 ? before !== 0 : !!before && this._side === -before;
    if (!bEntered || this.gameEvent === 'over') return;
    const share = --this.numCount / RUB.times;
    wobble(girl, SOUND.rub);
    this.nodeZhui.opacity = RUB.leaves + (255 - RUB.leaves) * share;
    if (this.numCount === 0) this._unmask();
  }

  private _unmask(): void {
    const { nodeRole: hero, nodeGirlRole: girl, nodeFlash: flash } = this;
    this._stopChase('over');
    cutScene(
      this,
      lockHero(),
      call(() => this._rubbing.release()),
      on(girl, put({ y: GROUND_Y })),
      on(flash, put({ x: girl.x, y: GROUND_Y + 45 })),
      appear(flash),
      sound(SOUND.magic),
      meanwhile(on(this.nodeZhui, fadeOut(0.5))),
      delay(1),
      vanish(flash),
      getUp(girl),
      getUp(hero),
      face(hero, girl),
      meanwhile(say(girl, '你找到我了！', { stays: true })),
      win(1.3),
    );
  }
}
