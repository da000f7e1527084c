import { instantiate, type Node, RigidBody, Sprite, type Vec2 } from '@/engine';
import { AnswersTry, GROUND_Y, overlaps, setBodily } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

const FLIGHT_SOUND = 125;
/** px/s, and degrees a second by which its tip sinks. */
const SPEED = 500;
const TURN = -80;

const prefab = (
  <node name="arrow">
    <Sprite path="2d/map069/arrow" />
    <RigidBody gravityScale={2} />
    <node name="box" x={30} width={24} height={16} />
    <AnswersTry />
  </node>
);

/** One of Cupid's arrows, from his bow until it sticks. */
export class Arrow {
  private readonly _node: Node;
  private readonly _tip: Node;

  constructor(layer: Node, from: Vec2) {
    this._node = layer.addChild(instantiate(prefab));
    this._node.worldPosition = from;
    this._tip = this._node.find('box')!;
    const body = this._node.getComponent(RigidBody)!;
    body.linearVelocity = { x: SPEED, y: 0 };
    body.angularVelocity = TURN;
    mgrSound.play(FLIGHT_SOUND);
  }

  hits(who: Node): boolean {
    return overlaps(this._tip, who);
  }

  /** Also beyond the edge of the screen, or Cupid would wait for it for ever. */
  get isDown(): boolean {
    return this._node.parent!.convertToNodeSpaceAR(this._tip.worldPosition).y <= GROUND_Y;
  }

  /** It stays where it is, or in somebody's back. */
  stick(who?: Node): void {
    mgrSound.stop(FLIGHT_SOUND);
    setBodily(this._node, false);
    if (!who) return;
    this._node.moveInto(who);
    this._node.zIndex = -1;
  }
}
