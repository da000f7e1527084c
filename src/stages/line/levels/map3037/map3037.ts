import { app, Collider, call, delay, later, physics, seq, until } from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, hush, remark, say, sound, win } from '@/level/kit';
import { bodyOf, UfoLevel } from '@/stages/line/kit';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';
import type { Standstill } from '@/stages/line/kit/Standstill';
import { Bounce } from './Bounce';

const SWISH = 120;
/** An egg below this y has missed the hoop. */
const MISSED = -180;
/** The middle of the hoop, and the pixels from there to its rim. */
const HOOP = { x: 190, y: -110, rim: 62 };
/** What is said of who has flown past it, or hasn't come so far: at first, and the next times. */
const MISSES = {
  beyond: ['弹过头啦！重来吧', '又过头了，篮筐后面缺块板！重来吧'],
  beneath: ['从底下钻，不算！重来吧', '又钻篮底，上面才是口！重来吧'],
  shutIn: ['关得太严，蛋出不来啦！重来吧', '又关死了，留个口子通篮筐！重来吧'],
  covered: ['篮筐被线盖住啦！重来吧', '又盖住了，篮筐上面别画线！重来吧'],
  pinned: ['棚顶压住蛋啦！重来吧', '又压住了，棚顶画高点！重来吧'],
  tired: ['弹累啦，躺平了！重来吧', '又躺平了，趁它还弹，快画！重来吧'],
  short: ['蛋呢？弹回去了！重来吧', '又往回弹，背后也得挡一挡！重来吧'],
};
/** Of an egg that has scored: the net takes spring and spin out of it, and it falls at so many px/s. */
const CAUGHT = { restitution: 0.2, spin: 8, velocity: { x: 0, y: -160 } };
/** Who is beyond this x so many seconds from now can't be stopped any more, or hardly. */
const GONE = { x: 512, within: 0.8, soon: 2 };
/** Seconds for which the others watch it hop about before one of them feels dizzy. */
const DIZZY_AFTER = 5;
/** Seconds after a stroke from which on hopping is no longer getting anywhere, and the countdown waits for nothing. */
const IDLE_AFTER = 5;
/** px/s that make one dizzy. */
const WILDLY = 150;
/** Degrees in which a box has walls. */
const DIRECTIONS = [0, 45, 90, 135, 180];
/** Pixels to them: for who may be shut in, and for who has been given up there. */
const CELL = { found: 160, kept: 300 };
/** Seconds after which who is in one stays there, and who lies on the ground or in a dip. */
const FOR_GOOD = 4;
/** An egg that gets no higher than this y lies on the ground for good, and one that still hops will soon. */
const LIES = -175;
const TIRES = -150;
const UP = 90;
/** Pixels from his middle to floor and roof where he has no room to hop, though the way to the hoop may be open. */
const PINNED = 40;
/** Her bubble keeps clear of the slope that is usually above the others. */
const JEERING = { hold: 2.5, at: { x: -30, y: 75 }, toThe: 'left' } as const;
/** Above his head: the egg may roll by in front of him. */
const ON_THE_CARD = { hold: 2.4, at: { x: 4, y: 88 }, toThe: 'right' } as const;

/** The egg bounces like mad, and must go through the hoop from above. Only a cage leaves it no other way. */
export class map3037 extends UfoLevel {
  nodeFan = bind();

  override advice = '给我个坡，篮筐后面再挡一挡';
  /** The whole slope, from the hoop to the platform. */
  override inkling = [0, 0.36] as const;
  override taunt = ['CC_nodeFan', '蛋呢？弹哪儿去了？'] as const;
  override cheer = ['CC_nodeFan', '进啦！给我签个名！'] as const;
  override drop = { velocity: { x: 0, y: -500 } };

  private _bCrossUp = false;
  /** It has been in the net the wrong way. */
  private _bFromBelow = false;
  private _drawnAt = 0;
  private _bounce: Bounce = null!;
  /** Seconds for which he has been walled in. */
  private _walledFor = 0;
  /** Seconds for which he has lain there. */
  private _lainFor = 0;
  /** What went wrong in the attempts before. */
  private _missesBefore: readonly unknown[] = [];

  override init(): void {
    this._bounce = this.nodeRole.addComponent(Bounce);
    if (Array.isArray(this.kept)) this._missesBefore = this.kept;
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  override invite(): string {
    return '太弹了！再画一笔治治他？';
  }

  /** Hardly a stroke gets him out of a box or a dip, or up from the ground. */
  override mayStillDraw(): boolean {
    return super.mayStillDraw() && !this._bShutIn && !this._bTired;
  }

  /** He has been asked for another stroke before it was certain that he doesn't get out. */
  override holdSecond(bShown: boolean): boolean {
    if (!this.bDrawing) {
      this._walledFor = this._bWalled ? this._walledFor + 1 : 0;
      this._lainFor = this._bLies ? this._lainFor + 1 : 0;
    }
    const bCertain = this._walledFor === FOR_GOOD || this._lainFor === FOR_GOOD;
    if (bCertain && this.secondsLost === 0) this.tellMissAnew(true);
    return super.holdSecond(bShown);
  }

  /** There are strokes all around him. */
  private get _bWalled(): boolean {
    const within = this._bShutIn ? CELL.kept : CELL.found;
    return DIRECTIONS.every((angle) => this._isStroke(angle, within));
  }

  private get _bShutIn(): boolean {
    return this._walledFor >= FOR_GOOD;
  }

  /** Who has been given up is in play again once he gets away from his place, and higher than a tired hop. */
  private get _bLies(): boolean {
    return !this._bounce.bHops || this._bounce.top < (this._bTired ? TIRES : LIES);
  }

  private get _bTired(): boolean {
    return this._lainFor >= FOR_GOOD;
  }

  /** One is so near him in that direction, in degrees from the right. */
  private _isStroke(angle: number, within: number): boolean {
    const { x, y } = this.nodeRole.worldPosition;
    const [dx, dy] = [Math.cos((angle * Math.PI) / 180), Math.sin((angle * Math.PI) / 180)];
    const hits = physics.rayCast({ x, y }, { x: x + within * dx, y: y + within * dy });
    return hits.some(({ node }) => node.getComponent(PhysicLine));
  }

  override onStroke(): void {
    this._drawnAt = app.time;
  }

  /** A cage has him in the net by then. */
  override isUnderway(): boolean {
    return this.bDrawing || (app.time - this._drawnAt < IDLE_AFTER && super.isUnderway());
  }

  override onTimeOverCallback(): void {
    const bHops = this._isHopping && this._bounce.bHops;
    super.onTimeOverCallback();
    if (bHops) cutScene(this, this.utter(['worker', '嘟——\n24秒违例！']));
  }

  override onFirstStroke(): void {
    cutScene(
      this,
      until(() => this.nodeRole.y < MISSED),
      call(() => this.tellMiss()),
    );
    cutScene(
      this,
      delay(DIZZY_AFTER),
      later(() =>
        this._isHopping && !this._isGone(GONE.within) && this._bounce.speed > WILDLY
          ? this.utter(['monster', '跳得我眼都花了……\n谁来管管他？'])
          : seq(),
      ),
    );
  }

  /** The egg itself is too busy. When the same goes wrong again she knows what was missing there. */
  override tellMiss(): void {
    if (this.bMissTold) return;
    const bAsks = this.mayStillDraw();
    // Nobody asks for another stroke that will be in vain in a moment.
    const bTires = this._bLies || this._bounce.top < TIRES;
    if (bAsks && (this._bWalled || bTires || this._isGone(GONE.soon))) return;
    const miss = this._miss;
    const [first, again] = miss;
    if (!bAsks) this.kept = [...this._missesBefore, miss];
    super.tellMiss(this._missesBefore.includes(miss) ? again : first, this.nodeFan, JEERING);
  }

  private get _miss(): readonly string[] {
    if (this._bShutIn) return this._bPinned ? MISSES.pinned : MISSES.shutIn;
    const { x, y } = this.nodeRole;
    if (this._bTired && y > HOOP.y && Math.abs(x - HOOP.x) < HOOP.rim) return MISSES.covered;
    if (x <= HOOP.x) return this._bTired ? MISSES.tired : MISSES.short;
    return this._bFromBelow ? MISSES.beneath : MISSES.beyond;
  }

  private get _bPinned(): boolean {
    const { x, y } = this.nodeRole.worldPosition;
    const below = physics.rayCast({ x, y }, { x, y: y - PINNED });
    return below.some(({ node }) => node !== this.nodeRole) && this._isStroke(UP, PINNED);
  }

  override isWithinReach(watch: Standstill): boolean {
    return !this._isGone(GONE.within) && super.isWithinReach(watch);
  }

  private _isGone(within: number): boolean {
    const { x } = bodyOf(this.nodeRole).linearVelocity;
    return Math.abs(this.nodeRole.x + x * within) > GONE.x;
  }

  private get _isHopping(): boolean {
    return !this._bEnd && Math.abs(this.nodeRole.x) < GONE.x;
  }

  /** It is above the hoop. */
  onMsgGameMap1(): void {
    this._bCrossUp = true;
  }

  /** It is in the net. */
  onMsgGameMap2(): void {
    if (this._bEnd) return;
    if (!this._bCrossUp) {
      this._bFromBelow = true;
      remark(this.find('hoop')!, '从上面进，才算~');
      return;
    }
    this._bEnd = true;
    const { nodeRole: egg } = this;
    bodyOf(egg).linearVelocity = CAUGHT.velocity;
    bodyOf(egg).angularDamping = CAUGHT.spin;
    for (const part of egg.components) {
      if (part instanceof Collider)
        Object.assign(part, { restitution: CAUGHT.restitution }).apply();
    }
    // Nobody feels dizzy any more.
    cutScene(this, hush(this.find('monster')!), sound(SWISH), win());
  }

  /** Fans and hoop, wherever the ball rolls. */
  override get winView(): WinView {
    return { at: this.find('monster')!, above: 60, width: 640 };
  }

  /** He has bet on the rim. */
  override celebrateWin(): void {
    super.celebrateWin();
    this.speakOnCard(say(this.find('monster')!, '进筐也算进门？裁判！', ON_THE_CARD));
  }
}
