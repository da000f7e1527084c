import { BoxCollider, Component, instantiate, type Node, RigidBody, ref, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, Figure, GROUND_Y, Picture, Retort } from '@/level/kit';
import { FLOOR_WIDTH, floorNumber, PRIZE_FLOOR } from './floors';

export const STAGE_X = 0;
/** x of the floor in the clamp, where the platform loads and where it turns. */
export const START_X = 270;
const TURN_X = STAGE_X + 40;
/** Who stands further right than this has left the tower. */
export const BEYOND_TOWER = STAGE_X + 110;
/** Height to which it rises in the end. */
export const SUMMIT = 4130;
/** Seconds that it waits before the first floor, before it brings the dynamite, and when he has got the key. */
const PAUSE = 2;
/** px/s sideways and upwards. */
const SPEED = 140;
const CLIMB = 400;
export const DECK = { from: FLOOR_WIDTH / 2 + 14, width: 300, height: 56 };

/** The platform that brings floor after floor. Its node stands under the middle of the floor that it holds. */
export class Feeder extends Component {
  clamp: Node = null!;

  /** The floor in the clamp. */
  currProp: Node | null = null;
  /** -1 towards the stage, 1 back. */
  hDir: -1 | 1 = -1;
  /** Seconds before it moves. */
  private intervalTime = PAUSE;
  private _delivered = 0;
  /** Height of the tower's top. */
  private _top = GROUND_Y;

  /** Moves it on; it stands still for as long as nobody calls this. */
  run(dt: number): void {
    const { node } = this;
    this.intervalTime -= dt;
    if (this.intervalTime > 0) return;
    if (this.hDir < 0 && !this.currProp) {
      node.y = Math.min(this._top, node.y + CLIMB * dt);
      if (node.y === this._top) this.refreshProp();
      return;
    }
    node.x = Math.min(START_X, node.x + this.hDir * SPEED * dt);
    if (node.x <= TURN_X) this.hDir = 1;
    else if (node.x === START_X && this.hDir > 0) this._turnBack();
  }

  private _turnBack(): void {
    this.hDir = -1;
    if (this._delivered === PRIZE_FLOOR) this.intervalTime = PAUSE;
  }

  /** The clamp leaves its floor in the tower, and the platform goes for the next. */
  deliver(tower: Node): void {
    const floor = this.currProp!;
    floor.moveInto(tower);
    this._top += floor.height;
    this._delivered++;
    this.currProp = null;
    this.hDir = 1;
    this.clamp.getComponent(Sprite)!.path = '2d/map143/clampOpen';
  }

  private refreshProp(): void {
    this.currProp = this.node.addChild(instantiate(floorNumber(this._delivered + 1)), -1);
    this.clamp.getComponent(Sprite)!.path = '2d/map143/clampShut';
    if (this.currProp.name === 'tnt') this.intervalTime = PAUSE;
  }
}

export const FeederPlatform = () => (
  <node name="CC_nodePlatform" x={START_X} y={GROUND_Y}>
    <Feeder clamp={ref('CC_nodeJiaZi')} />
    <Picture name="CC_nodeJiaZi" path="2d/map143/clampOpen" x={DECK.from - 22} y={29}>
      <AnswersTry />
    </Picture>
    <Picture name="deck" path="2d/map143/deck" x={DECK.from} anchorX={0} anchorY={0}>
      <RigidBody type="static" />
      <BoxCollider
        width={DECK.width}
        height={DECK.height + 40}
        offsetX={DECK.width / 2}
        offsetY={DECK.height / 2 - 20}
        sensor
      />
      <GameBodyMsg msgId={GameMsgIds.map2} count={1} />
      <AnswersTry />
    </Picture>
    <node name="CC_nodeUFO" x={DECK.from + 170} y={DECK.height}>
      <node name="CC_nodeSeat" y={26} />
      <Picture path="2d/map143/ufo" anchorY={0}>
        <AnswersTry />
        <Retort line={'限量版！\n冠军才能坐'} by={ref('CC_nodeRoleHei')} />
      </Picture>
    </node>
    <Figure name="CC_nodeRoleHei" who="blackFigure" x={DECK.from + 55} y={DECK.height} facesLeft>
      <Retort line="有本事上来啊！" />
    </Figure>
  </node>
);
