import {
  type Action,
  all,
  app,
  call,
  delay,
  later,
  moveBy,
  type Node,
  on,
  quadIn,
  seq,
  sineInOut,
  tweenFloat,
  tweenTo,
  until,
} from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, remark, type Saying, say, sound, wobble } from '@/level/kit';
import { bodyOf, LineLevel, letGo, placesOf, tune } from '@/stages/line/kit';

/** px/s */
const PACE = 180;
/** Seconds that are left when the load has hit him. */
const LYING = 3;
/** x at which he has left the load behind, though it may still catch up with him. */
const AHEAD = 300;
/** px/s at which a box is seen to roll, and below which it is as good as still. */
const ROLLS = 70;
const RESTS = 10;
/** The left edge of the second scaffold, and pixels to either side within which a stroke leans on it. */
const SCAFFOLD = { x: 64, reach: 16 };
/** Pixels by which he has taken his shelter along. */
const MOVED = 30;
/** Seconds in which he gets on by fewer pixels once he is stuck for good: longer than any box or pole holds him up. */
const STUCK = { seconds: 1.5, way: 4 };
/** px/s from which a box on the roof is on its way down. */
const STIRS = 4;
/** Below this y a box has come down from every roof. */
const ON_THE_ROAD = -80;
/** Above this y one lies on something, be it a board that slants down to the road. */
const ON_A_BOARD = -140;
/** Of a box that stands on the road, and doesn't give way to what he pushes against it. */
const BRAKED = { density: 30, friction: 1 };
/** Seconds in which the arm swings round, the hook comes down to the door, lifts it by so many pixels, and loses it. */
const LIFT = { turn: 0.5, lower: 0.45, raise: 0.9, height: 115, hold: 1.4, fall: 0.4 };
/** From the door's foot up to where the hook grips it. */
const GRIP = 128;
const SOUND = { grip: 242, thud: 134 };
/** What the driver says to whom his load has hit, in turn. */
const SORRY = ['你没事吧？重来吧', '怎么又是你？！重来吧', '头挺硬呀！重来吧'];
/** Under the cab, clear of the load. */
const OUT_OF_THE_CAB: Saying = { at: { x: 0, y: 0 }, below: true, toThe: 'left' };

/** A crane drops its load on the way to the door. Down a plain roof it rolls, to fall on the hero where he comes out. */
export class map3006 extends LineLevel {
  nodeBoxs = bind();
  nodeDriver = bind();
  nodeJib = bind();
  nodeTrolley = bind();
  nodeDoorEnd = bind();

  override advice = '那箱子怎么还带轮子？';
  override taunt = '楼上的，看着点！';
  override cheer = '坠物竟是我自己！';
  private _bLifted = false;
  private _roof: Node = null!;
  private _drawnAt = 0;
  /** The first stroke is a shelter, drawn around him. */
  private _bHoused = false;

  override init(): void {
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
    this.greet(1.2, say(this.nodeDriver, '放心，抓牢了！', { ...OUT_OF_THE_CAB, hold: 1.6 }));
  }

  override onFirstStroke(roof: Node): void {
    this._roof = roof;
    this._drawnAt = roof.x;
    letGo(...this.nodeBoxs.children);
    this._role.moveSpeed1 = PACE;
    this.setOff(0.5);
    cutScene(this, delay(1), this._pushOn());
    this._bHoused = this._isAroundHim();
    if (!this._bHoused) this._brakeBoxes();
    const { nodeDriver: driver, nodeRole: hero } = this;
    cutScene(
      this,
      say(driver, '哎呀，手滑了！', { ...OUT_OF_THE_CAB, hold: 1 }),
      until(() => this._bDead || hero.x > AHEAD || this._isLoadRolling() || this._bMovesHouse),
      call(() => {
        if (this._bDead || hero.x > AHEAD) return;
        const line = this._bSheltered ? '哟，搬家呢？' : '哟，还会滑滑梯！';
        remark(driver, line, 1.2, OUT_OF_THE_CAB);
      }),
      until(() => this._bDead || hero.x > AHEAD),
      call(() => {
        if (this._bDead) return;
        if (this._bCaught) remark(driver, '接得真稳！', 1.2, OUT_OF_THE_CAB);
        else if (this._bLost) remark(driver, '哎，我的货跑了！', 1.2, OUT_OF_THE_CAB);
      }),
      until(() => this._bDead),
      call(() => this.tellMiss(SORRY[this.tries % SORRY.length], driver, OUT_OF_THE_CAB)),
    );
  }

  /** Until he is stuck. Then he says so and pushes no more: nobody wins who was told to start over. */
  private _pushOn(): Action {
    const { nodeRole: hero } = this;
    let [farthest, since] = [hero.x, app.time];
    const isStuck = () => {
      if (hero.x > farthest + STUCK.way || this._isLoadComingDown() || this.bDrawing) {
        farthest = Math.max(farthest, hero.x);
        since = app.time;
      }
      return app.time - since > STUCK.seconds;
    };
    return seq(
      until(() => this.isDown || isStuck()),
      later(() => (this.isDown ? seq() : this.giveUp())),
    );
  }

  /** He tells it himself. */
  override isHopeless(): boolean {
    return false;
  }

  /** A box that is still on the roof may hold it up for a moment. */
  private _isLoadComingDown(): boolean {
    return this.nodeBoxs.children.some((box) => {
      const { x, y } = bodyOf(box).linearVelocity;
      return box.y > ON_THE_ROAD && Math.hypot(x, y) > STIRS;
    });
  }

  /** No box will roll off its roof any more. */
  private get _bCaught(): boolean {
    return this.nodeBoxs.children.every((box) => {
      const { x, y } = bodyOf(box).linearVelocity;
      return box.y > ON_A_BOARD && Math.hypot(x, y) < RESTS;
    });
  }

  private get _bLost(): boolean {
    return this.nodeBoxs.children.some((box) => box.y < ON_A_BOARD);
  }

  private _isLoadRolling(): boolean {
    if (this._bSheltered || this._isUpright()) return false;
    const isRolling = (box: Node) => box.y > ON_THE_ROAD && bodyOf(box).linearVelocity.x > ROLLS;
    return this.nodeBoxs.children.some(isRolling);
  }

  /** What stands on the road is no cart that he could push along with a pole. */
  private _brakeBoxes(): void {
    const stands = (box: Node) => {
      const { x, y } = bodyOf(box).linearVelocity;
      return box.y < ON_THE_ROAD && Math.hypot(x, y) < ROLLS;
    };
    for (const box of this.nodeBoxs.children) {
      cutScene(
        this,
        until(() => stands(box)),
        call(() => tune(box, BRAKED)),
      );
    }
  }

  /** The stroke was drawn around him and still is, so that he has to take it along. */
  private get _bSheltered(): boolean {
    return this._bHoused && this._isAroundHim();
  }

  /** A pole, off which a box may bounce. */
  private _isUpright(): boolean {
    const span = (axis: 'x' | 'y') => {
      const places = placesOf(this._roof).map((it) => it[axis]);
      return Math.max(...places) - Math.min(...places);
    };
    return span('y') > span('x');
  }

  private _isAroundHim(): boolean {
    const places = placesOf(this._roof);
    const { x, y } = this.nodeRole.convertToWorldSpaceAR({ x: 0, y: this.nodeRole.height / 2 });
    const isAround = (axis: 'x' | 'y', middle: number) =>
      places.some((it) => it[axis] < middle) && places.some((it) => it[axis] > middle);
    return isAround('x', x) && isAround('y', y);
  }

  private get _bMovesHouse(): boolean {
    return this._roof.x - this._drawnAt > MOVED && this._bSheltered;
  }

  /** He has pushed it against the scaffold, which lets only him through. */
  private get _bJammed(): boolean {
    const xs = placesOf(this._roof).map((place) => this.convertToNodeSpaceAR(place).x);
    return Math.abs(Math.max(...xs) - SCAFFOLD.x) < SCAFFOLD.reach;
  }

  override tellMiss(words = this._hindrance, by?: Node, how?: Saying): void {
    super.tellMiss(words, by, how);
  }

  /** What has stopped him, if no box has. */
  private get _hindrance(): string {
    if (this._bSheltered) return '棚子太大，卡住了！重来吧';
    return this._bJammed ? '线卡在架子上了！重来吧' : '路堵死了，重来吧';
  }

  /** The driver makes up for it with a lift. What falls from on high in the end is the hero. */
  override applaud(): void {
    const { nodeDriver: driver, nodeDoorEnd: door, nodeJib: jib, nodeTrolley: trolley } = this;
    const { turn, lower, raise, height, hold, fall } = LIFT;
    const grip = door.y + GRIP;
    this._bLifted = true;
    cutScene(
      this,
      on(jib, tweenTo(turn, { scaleX: -1 }).ease(sineInOut)),
      call(() => remark(driver, '我送你！这回抓牢了！', 1.6, OUT_OF_THE_CAB)),
      all(
        on(trolley, tweenTo(lower, { x: jib.x - door.x }).ease(sineInOut)),
        this._reel(lower, this.nodeTrolley.find('hook')!.y, grip),
      ),
      sound(SOUND.grip),
      call(() => wobble(door, null)),
      all(
        on(door, moveBy(raise, 0, height).ease(sineInOut)),
        this._reel(raise, grip, grip + height),
      ),
      delay(hold),
      on(door, moveBy(fall, 0, -height).ease(quadIn)),
      sound(SOUND.thud),
      call(() => {
        wobble(door, null);
        // The card leaves room for his last words.
        this.bHushed = false;
        super.applaud();
      }),
    );
  }

  /** The hook goes up or down to this height. */
  private _reel(seconds: number, from: number, to: number): Action {
    const hook = this.nodeTrolley.find('hook')!;
    const rope = this.nodeTrolley.find('rope')!;
    return tweenFloat(seconds, from, to, (y) => {
      hook.y = y;
      rope.height = Math.max(0, rope.y - y - hook.height);
    }).ease(sineInOut);
  }

  override get winView(): WinView {
    return this._bLifted ? { at: this.nodeDriver, above: -221, width: 680 } : super.winView;
  }

  /** He lies there until the countdown ends, which nobody has to wait for. No box that he lies on carries him to a win. */
  onMsgGameMap1(): void {
    const { nodeRole: hero, nodeDoorEnd: door } = this;
    this.loseBy(
      call(() => {
        for (const it of [hero, door]) bodyOf(it).enabledContactListener = false;
      }),
      this.strikeDown(hero),
      call(() => this.shortenCountdown(LYING)),
    );
  }
}
