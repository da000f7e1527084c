import {
  all,
  CircleCollider,
  delay,
  destroySelf,
  instantiate,
  moveBy,
  type Node,
  type PrefabElement,
  RigidBody,
  Sprite,
  scaleTo,
  seq,
  type Vec2,
} from '@/engine';
import { GameWater } from './GameWater';

/** A drop that falls by itself. `target` is the name of the node that it is meant for. */
export const WaterDrop = ({ target }: { target: string }) => (
  <node name="nodeWater">
    <RigidBody bullet fixedRotation />
    <CircleCollider radius={8} restitution={0.1} friction={0} density={0.1} />
    <Sprite path="2d/ui/map/b20" />
    <GameWater targetNodeName={target} />
  </node>
);

/** A drop forms below a tap, sinks a little and dries up on its way. */
export function drip(tap: Node, prefab: PrefabElement, from: Vec2, depth: number): Node {
  const drop = instantiate(prefab);
  drop.setPosition(from.x, from.y - drop.height / 2);
  const sink = all(moveBy(0.6, 0, -depth), seq(delay(0.2), scaleTo(0.4, 0)));
  drop.runAction(seq(sink, destroySelf()));
  return tap.addChild(drop);
}
