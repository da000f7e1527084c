import { BoxCollider, type PrefabChild, RigidBody, Skeleton } from '@/engine';
import { LetHeroPass } from '@/level/hero/LetHeroPass';
import { Picture } from '@/level/kit/things/Picture';
import { GROUND_Y } from '@/level/measures';

/** The tank on the tower, as a place for what takes the touch there. */
export const TANK = { x: -435, y: 84, width: 130, height: 120, anchorY: 0 };

/** Leads water from the tower to the `DesertBed`; the hero walks under it. Its children lie behind the gate. */
export const Aqueduct = ({ children }: { children?: PrefabChild }) => (
  <node name="flume">
    <Picture path="2d/game/garden/aqueduct" x={-505} y={GROUND_Y - 6} anchorX={0} anchorY={0} />
    <node name="trough" x={-215} y={62} width={470} height={20} angle={-3}>
      <RigidBody type="static" />
      <BoxCollider friction={0} />
      <LetHeroPass />
    </node>
    {children}
    <node name="CC_nodeMenWater" x={-425} y={84} scale={0.72}>
      <Skeleton path="skeleton/gate" animation="idle" />
    </node>
  </node>
);
