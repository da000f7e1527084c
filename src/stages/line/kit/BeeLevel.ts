import {
  app,
  call,
  delay,
  later,
  type Node,
  physics,
  seq,
  TOUCH_MISSED,
  until,
  type Vec2,
} from '@/engine';
import { bind, bindOptional, Tools } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, lose, pose, remark, say, sound, strikePose } from '@/level/kit';
import { somethingAnswers } from '@/level/touch/AnswersTry';
import { bodyOf, tune } from './bodies';
import { GameBeeMaker } from './GameBeeMaker';
import { pointsOf } from './grip';
import { LineLevel, type Word } from './LineLevel';
import { middleOf } from './points';

/** Seconds from the stroke to the first bee, and from a sting to the loss. */
const HEAD_START = 0.5;
const SWELLING = 3;
const BUZZ = 266;
/** px/s at which the stroke returns for each pixel by which something has pushed it aside. */
const COMES_BACK = 10;
/** px/s that it reaches at most: whatever holds it up would else fling it off the screen. */
const RETURNS = 200;
/** Seconds from the first bee to the first word of a siege, between two, and for which each is read. */
const SIEGE = { after: 2.2, pause: 0.6, hold: 1.5 };
/** Degrees by which bees have lifted a lid that has no floor. */
const LIFTED = 6;
const ABOVE_THE_HIVE = { at: { x: 0, y: 70 } };
/** Pixels from the hole down to a line under the hive, and the weight of a line on which a hive stands. */
const UNDERNEATH = 45;
const HIVE_DENSITY = 2;
/** What he says of it in the first attempt, and in the next ones. */
const OUCH = ['哎哟！哎哟喂！', '怎么又是脸！', '我都肿成猪头了……'];

/**
 * Base of the levels in which one light, slippery stroke must keep bees off the hero until the countdown ends.
 * That stroke falls and tips, but doesn't drift sideways.
 */
export class BeeLevel extends LineLevel {
  nodeBeeMaker = bind();
  nodeBeeMaker1 = bindOptional();

  override canDrawCount = 1;
  override bHoldsOut = true;
  strokeDensity = 0.1;
  /** What is said, one word after the other, while the bees are kept off him. */
  siege: readonly Word[] = [];
  /** What is said once to who would draw a second stroke. */
  onlyOne: Word = '墨水就够画一笔呀！';
  /** Of the stroke, as it was drawn. */
  private _middle: Vec2 | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override onStroke(stroke: Node): void {
    this._middle = middleOf(pointsOf(stroke));
    app.events.on(TOUCH_MISSED, this._onNoInk, this);
    tune(stroke, { gravityScale: 1, density: this.strokeDensity, friction: 0 });
    cutScene(
      this,
      delay(HEAD_START),
      sound(BUZZ),
      call(() => this.releaseBees()),
    );
  }

  override onDestroy(): void {
    app.events.off(TOUCH_MISSED, this._onNoInk, this);
    super.onDestroy();
  }

  /**
   * The stroke is held by its middle: its node's place lies far from its ink, which would be flung about when it tips.
   * And by its speed: moved back in every frame, it would keep that, tremble where it leans, and leap when it gets free.
   */
  protected override carryAlong(surface: Node): void {
    if (!this._middle) {
      super.carryAlong(surface);
      return;
    }
    const body = bodyOf(surface);
    const middle = surface.convertToWorldSpaceAR(this._middle);
    const astray =
      surface.parent!.convertToNodeSpaceAR(middle).x - this._middle.x - this.context.camera.x;
    const x = Tools.clampf(-COMES_BACK * astray, -RETURNS, RETURNS);
    body.linearVelocity = { x, y: body.linearVelocity.y };
  }

  private _onNoInk(at: Vec2): void {
    if (this.isDown || this._bEnd || somethingAnswers(at)) return;
    const [by, line, how] = typeof this.onlyOne === 'string' ? ['', this.onlyOne] : this.onlyOne;
    if (!remark((by && this.find(by)) || this.nodeRole, line, 1.6, how)) return;
    app.events.off(TOUCH_MISSED, this._onNoInk, this);
  }

  private get _makers(): GameBeeMaker[] {
    return [this.nodeBeeMaker, this.nodeBeeMaker1].flatMap(
      (node) => node?.getComponent(GameBeeMaker) ?? [],
    );
  }

  releaseBees(): void {
    for (const maker of this._makers) {
      maker.tryStartMaker();
      this._grumble(maker);
    }
    this._besiege();
  }

  /** Whether the stroke may still keep them off: else nobody speaks of a siege. */
  get bShielded(): boolean {
    return true;
  }

  /** Bees that are shut in have words of their own. */
  private _besiege(): void {
    const isOn = () =>
      this.bShielded && !this.isDown && !this._bEnd && !this._makers.some(({ lid }) => lid);
    const words = this.siege.map((word) =>
      later(() =>
        isOn() ? seq(this.utter(word, { hold: SIEGE.hold }), delay(SIEGE.pause)) : seq(),
      ),
    );
    cutScene(this, delay(SIEGE.after), ...words);
  }

  /** Bees say what they think of a lid on their hive, and how they get from under it. */
  private _grumble(maker: GameBeeMaker): void {
    const grumble = (line: string) =>
      call(() => void (this._bDead || remark(maker.node, line, 1.6, ABOVE_THE_HIVE)));
    cutScene(
      this,
      until(() => maker.lid !== null),
      call(() => weighDown(maker)),
      grumble('嗡？谁关的门？'),
      until(() => Math.abs(maker.lid!.angle) > LIFTED),
      grumble('一、二，掀！'),
    );
  }

  /** Whoever is still shut in has the last word. */
  override applaud(): void {
    const cell = this._makers.find(({ bShutIn }) => bShutIn);
    if (cell) cutScene(this, say(cell.node, '放我们出去嘛……', { hold: 2, ...ABOVE_THE_HIVE }));
    else super.applaud();
  }

  override onTimeOverCallback(): void {
    super.onTimeOverCallback();
    if (this._bEnd) strikePose(this.nodeRole, 'dance');
  }

  /** He is stung. */
  onMsgGameMap1(): void {
    if (!this._bDead && !this._bEnd)
      remark(this.nodeRole, OUCH[Math.min(this.tries, OUCH.length - 1)], 1.8);
    this.loseBy(pose(this.nodeRole, 'doudou01', 'doudou02'), lose(SWELLING));
  }
}

/** A closed line runs under the hive, too, which stands on it: the bees can't lift that. */
function weighDown({ node, lid }: GameBeeMaker): void {
  const { x, y } = node.worldPosition;
  const below = physics.rayCast({ x, y }, { x, y: y - UNDERNEATH });
  if (below.some((hit) => hit.node === lid)) tune(lid!, { density: HIVE_DENSITY });
}
