import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { GROUND_Y } from '../ground/Ground';
import { Drowning } from './Drowning';
import { Waves } from './Waves';

/** Water with running waves. Put it before the ground, in whose gap it then lies. Who falls in has lost, unless it is `safe`. */
export const Sea = ({ name = 'sea', x = 0, y = GROUND_Y - 40, safe = false }) => (
  <node name={name} x={x} y={y}>
    <node name="nodeWave" anchorY={1} y={12}>
      <Sprite path="2d/game/ground/water1280" />
      <Waves />
    </node>
    {!safe && (
      <node name="depth" width={1400} height={60} y={-70}>
        <RigidBody type="static" />
        <BoxCollider sensor />
        <Drowning />
      </node>
    )}
  </node>
);
