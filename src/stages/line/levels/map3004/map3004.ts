import { type Action, call, delay, Label, type Node, until, type Vec2 } from '@/engine';
import { bind, bindSeries } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { appear, cutScene, play, sound } from '@/level/kit';
import { bodyOf, LineLevel, pointsOf, tune, type Word } from '@/stages/line/kit';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';

/** px/s */
const LEAP = { x: 300, y: 300 };
/** Too heavy for a crumb of ink to spoil its dive. */
const DOOR_DENSITY = 2;
const LEAP_SOUND = 130;
const BELOW_THE_SCORES = { at: { x: -40, y: 36 }, toThe: 'left' } as const;
/** Seconds that it is in the air at least, and that the judges then take to make up their minds. */
const ALOFT = 0.4;
const JUDGING = 0.2;
/** px/s below which it has landed, and pixels from its place within which it hasn't dived at all. */
const LANDED = 15;
const STAYED = 70;
/** x of the far bank, and what a stroke that doesn't reach it weighs for the door. */
const FAR_BANK = 320;
const TRIFLE = { density: 0.2, friction: 0 };

/** The door dives into the sea when the hero comes near, unless there is something to land on. */
export class map3004 extends LineLevel {
  nodeDoorEnd = bind();
  nodeTriggerPos = bind();
  nodeWaterRoot = bind();
  nodeJudge = bindSeries();

  override complaint = '我的门呢？重来吧';
  override advice = '门要跳水！谁去接住它？';
  override taunt = ['CC_nodeJudge1', '门十分，你零分！'] as const;
  override cheer: Word = ['CC_nodeJudge2', '没溅水花，满分！', BELOW_THE_SCORES];

  private _stand = 0;
  private _bJudged = false;

  override init(): void {
    this._stand = this.nodeDoorEnd.x;
    tune(this.nodeDoorEnd, { gravityScale: 2, density: DOOR_DENSITY });
    cutScene(
      this,
      until(() => this.nodeRole.x >= this.nodeTriggerPos.x),
      ...this._dive(),
    );
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: this.onMsgGameEnd });
  }

  override onFirstStroke(): void {
    this.setOff(0.5);
  }

  private _dive(): Action[] {
    const door = this.nodeDoorEnd;
    const hasLanded = () => {
      const { x, y } = bodyOf(door).linearVelocity;
      return door.y < this.nodeWaterRoot.y || Math.hypot(x, y) < LANDED;
    };
    return [
      play(door, 'jump01', 'jump02'),
      call(() => this._shakeOff()),
      call(() => (bodyOf(door).linearVelocity = LEAP)),
      sound(LEAP_SOUND),
      delay(ALOFT),
      until(hasLanded),
      delay(JUDGING),
      call(() => this._judge()),
    ];
  }

  /** Only a bridge spoils its dive. Whatever else lies on it or stands in its way is knocked aside. */
  private _shakeOff(): void {
    const reaches = (stroke: Node) =>
      pointsOf(stroke).some((point) => this._xOf(stroke, point) > FAR_BANK);
    for (const { node, bEnd } of this.context.gameSceneRef.getComponentsInChildren(PhysicLine)) {
      if (bEnd && !reaches(node)) tune(node, TRIFLE);
    }
  }

  private _xOf(stroke: Node, point: Vec2): number {
    return this.convertToNodeSpaceAR(stroke.convertToWorldSpaceAR(point)).x;
  }

  private _judge(): void {
    if (this._bJudged) return;
    this._bJudged = true;
    const bDived = Math.abs(this.nodeDoorEnd.x - this._stand) > STAYED;
    if (!bDived) this.cheer = ['CC_nodeJudge2', '没跳？零分！', BELOW_THE_SCORES];
    for (const judge of this.nodeJudge) {
      const score = judge.find('score')!;
      if (!bDived) score.getComponentInChildren(Label)!.text = '0';
      cutScene(this, play(judge, 'dafen', 'dafen_idle'), appear(score));
    }
  }

  onMsgGameEnd(): void {
    bodyOf(this.nodeDoorEnd).enabled = false;
    this._judge();
  }
}
