import {
  BoxCollider,
  type Collider,
  Component,
  type Contact,
  destroySelf,
  instantiate,
  moveBy,
  type Node,
  type PrefabChild,
  type PrefabElement,
  RigidBody,
  seq,
  type Vec2,
} from '@/engine';
import { setBodily } from '@/level/kit/actors/actor';
import { Picture } from '@/level/kit/things/Picture';
import { mgrSound } from '@/shell/sound/mgrSound';

export const STRIKE_SOUND = 182;
const SHOT = 'shot';

/** Tells whatever it touches, until it is spent. */
class Flying extends Component {
  override onBeginContact(_contact: Contact, _self: Collider, other: Collider): void {
    if (this.enabled && this.isValid) other.node.emit(SHOT, this.node);
  }
}

/** What is shot, pointing right: a plunger, unless its children show something else. */
export const Shot = ({ children }: { children?: PrefabChild }) => (
  <node name="shot" width={60} height={28}>
    <RigidBody type="kinematic" />
    <BoxCollider sensor width={56} height={20} />
    <Flying />
    {children ?? <Picture path="2d/game/guns/plunger" scale={0.8} />}
  </node>
);

export interface Flight {
  /** px/s, and the pixels after which it is gone. */
  speed: number;
  reach: number;
  /** It flies level to that side, or at so many degrees from the right. */
  side?: 1 | -1;
  angle?: number;
  shot?: PrefabElement;
}

/** A shot sets off from a point of the world, and flies straight. */
export function launch(layer: Node, from: Vec2, flight: Flight): Node {
  const { speed, reach, side = 1, angle = 0 } = flight;
  const shot = instantiate(flight.shot ?? <Shot />);
  shot.position = layer.convertToNodeSpaceAR(from);
  shot.scaleX = side;
  shot.angle = angle;
  layer.addChild(shot);
  const radians = (angle * Math.PI) / 180;
  const way = moveBy(reach / speed, side * reach * Math.cos(radians), reach * Math.sin(radians));
  shot.runAction(seq(way, destroySelf()));
  return shot;
}

/** Hears each shot that touches the node's body. It flies on unless the listener ends it. */
export function onShot(target: Node, hit: (shot: Node) => void): void {
  target.on(SHOT, hit);
}

/** The shot has hit, and is gone. */
export function strike(shot: Node): void {
  mgrSound.play(STRIKE_SOUND);
  shot.destroy();
}

/** The shot stays where it is, and hits nothing more. */
export function stick(shot: Node): void {
  shot.stopAllActions();
  shot.getComponent(Flying)!.enabled = false;
  setBodily(shot, false);
}
