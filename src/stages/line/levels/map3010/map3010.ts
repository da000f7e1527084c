import {
  backOut,
  call,
  delay,
  Label,
  moveTo,
  type Node,
  on,
  sineInOut,
  tweenTo,
  until,
} from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import {
  cutScene,
  hush,
  nearestShark,
  Retort,
  remark,
  type Saying,
  say,
  sharksOf,
} from '@/level/kit';
import { bodyOf, DOWN, placesOf, strokeCrosses, UfoLevel, type Word } from '@/stages/line/kit';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';
import { BearsStrokes } from './BearsStrokes';

/** Above this y, on the beam or on the island, another push can still help. */
const UP_THERE = 40;
/** Left of this x it has left the beam, and below this y the sharks have it. */
const OFF_THE_BEAM = -340;
const SNAPPED = -225;
/** Of a line under the island: x that it must reach to both sides, so that it takes the egg from there to the shore. */
const SLIDE = { from: 60, to: 190 };
/** px/s at which it is seen to roll towards the island's far end, and below which it no longer does. */
const ROLLS = { on: 25, stopped: 2 };
/** Of the sharks' boards: y when they are held up, and seconds. */
const HELD_UP = { y: -250, seconds: 0.25, every: 0.12 };

/** Of the countdown: x at which no push is drawn under it. */
const CLOCK = 200;
/** To a finger: on its flat beam it lies still until a stroke pushes it. */
const LAZY = ['我圆归圆，懒着呢~', '不推不滚，\n躺着多好~'];
const PROPPED = '线让礁石顶住了，重来吧';
/** Over the shore, clear of every slide. */
const ABOVE_THE_DOOR = { toThe: 'right' } as const;
const ABOVE_THE_BOARD = { at: { x: 0, y: 130 } };
const TASTE = '圆的好，一口一个';
/** x of each judge when they crowd round the door for the picture, and seconds. */
const HUDDLE = { at: [-150, -20, 110], after: 0.5, seconds: 1 };
/** Of the card: seconds until the mean judge gives his reason. */
const REASON = 0.5;

/**
 * One arc does it all: its tip nudges the egg off the beam, and its belly takes it under the island to the door. The
 * sharks are the jury.
 */
export class map3010 extends UfoLevel {
  nodeJury = bind();
  nodeSharks = bind();
  nodeSky = bind();
  nodeDoorEnd = bind();

  override complaint = '没人推我，重来吧';
  override pushedComplaint = '推是推了，没接住我，重来吧';
  override advice = ['推我一下，再把我接住！', '岛底下不是空着吗？', '从我头顶绕到岛底下！'];
  override taunt: Word = ['shark', TASTE];
  override cheer = '完美！就是有点晕';
  /** From his left down under the island, and on to the shore. */
  override inkling = [0.25, 1] as const;
  override drop = { onArrival: true, velocity: DOWN, leavesTo: 700 };

  override init(): void {
    if (this._labelTime) this._labelTime.node.x = CLOCK;
    this.nodeRole.getComponent(Retort)!.line = LAZY;
    this.greet(2.2, say(this.find('shark')!, '评委到齐，请画！', { hold: 1.8 }));
  }

  override invite(): string {
    if (this.nodeRole.y <= UP_THERE || this._bPropped) return '';
    return this._hasSlide ? '滑梯有了，可蛋没脚！再来一笔？' : '蛋还没到呢，再来一笔？';
  }

  /** The door asks for another stroke: the egg's own words would cover the place for it. */
  override tellMiss(words?: string, by?: Node, how?: Saying): void {
    if (!words && this._bPropped) super.tellMiss(PROPPED, this.nodeDoorEnd, ABOVE_THE_DOOR);
    else if (words || !this.invite()) super.tellMiss(words, by, how);
    else super.tellMiss(words, this.nodeDoorEnd, ABOVE_THE_DOOR);
  }

  /** The line above him rests on a rock: it can't push him, and hardly another one gets past it. */
  private get _bPropped(): boolean {
    const { nodeRole: hero } = this;
    const reachesOver = (stroke: Node) =>
      placesOf(stroke).some((place) => this.convertToNodeSpaceAR(place).y > hero.y);
    // A mere slide rests there as well, whatever else lies on him.
    const bOnRock = this.getComponentsInChildren(BearsStrokes).some(({ strokes }) =>
      strokes.some(reachesOver),
    );
    return hero.y > UP_THERE && bOnRock && strokeCrosses(hero, this.nodeSky);
  }

  private get _hasSlide(): boolean {
    const strokes = this.context.gameSceneRef.getComponentsInChildren(PhysicLine);
    return strokes.some(({ node }) => {
      const xs = placesOf(node)
        .map((place) => this.convertToNodeSpaceAR(place))
        .filter(({ y }) => y < UP_THERE && y > SNAPPED)
        .map(({ x }) => x);
      return Math.min(...xs) < SLIDE.from && Math.max(...xs) > SLIDE.to;
    });
  }

  override onFirstStroke(): void {
    const { nodeRole: hero } = this;
    cutScene(
      this,
      until(() => hero.x < OFF_THE_BEAM && hero.y < UP_THERE),
      call(() => remark(hero, '呜——呼！', 0.8)),
    );
    cutScene(
      this,
      until(() => hero.y < SNAPPED),
      hush(hero),
      call(() => this._judgeTheTaste()),
    );
    this._judgeTheBump();
  }

  /** The end of a line has stopped it on the island, where it lies or rolls to and fro for long. */
  private _judgeTheBump(): void {
    const { nodeRole: hero } = this;
    const pace = () => bodyOf(hero).linearVelocity.x;
    cutScene(
      this,
      until(() => pace() > ROLLS.on),
      until(() => pace() < ROLLS.stopped),
      call(() => {
        if (hero.y > UP_THERE) remark(this.find('shark')!, '磕线头上了，扣分！', 1.8);
      }),
    );
  }

  private _judgeTheTaste(): void {
    const sharks = sharksOf(this.nodeSharks);
    const eater = nearestShark(sharks, this.nodeRole);
    this._holdUp(...sharks.map((shark) => (shark === eater ? '好吃' : '0')));
  }

  /** Whoever has eaten holds up his mark as well. */
  override serveUp(dinner: Node): void {
    this.taunt = ['shark', TASTE, ABOVE_THE_BOARD];
    super.serveUp(dinner);
  }

  override applaud(): void {
    super.applaud();
    this._holdUp('10', '10', '9.9');
    for (const [i, x] of HUDDLE.at.entries()) {
      const swim = () => tweenTo(HUDDLE.seconds, { x }).ease(sineInOut);
      for (const row of [this.nodeSharks, this.nodeJury]) {
        cutScene(this, delay(HUDDLE.after), on(row.children[i], swim()));
      }
    }
  }

  /** The card shows the whole jury, and has room for what it didn't like. */
  override celebrateWin(): void {
    super.celebrateWin();
    this.wipeStrokes();
    cutScene(
      this,
      hush(this.nodeRole),
      delay(REASON),
      call(() => {
        this.bHushed = false;
        remark(sharksOf(this.nodeSharks).at(-1)!, '扣0.1分：没掉下来', 2.4, ABOVE_THE_BOARD);
      }),
    );
  }

  override get winView(): WinView {
    return { ...super.winView, width: 740 };
  }

  private _holdUp(...marks: string[]): void {
    for (const [i, board] of this.nodeJury.children.entries()) {
      board.getComponentInChildren(Label)!.text = marks[i];
      const rise = moveTo(HELD_UP.seconds, board.x, HELD_UP.y).ease(backOut);
      cutScene(this, delay(i * HELD_UP.every), on(board, rise));
    }
  }
}
