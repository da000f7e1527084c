import { CircleCollider, type PrefabChild, RigidBody, ref, Sprite } from '@/engine';
import { GameKey } from '@/level/components/GameKey';
import { GROUND_Y } from '@/level/measures';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';

/** Names of the keyhole, of the door that stands there now, and of the one that takes its place. */
const EXIT = { lock: 'posEnd', locked: 'nodeDoorFalse', open: 'CC_nodeDoorEnd' };

/** Flies to the locked exit when the hero touches it, and opens it; or to another door that it `fits`. */
export const Key = ({
  name = 'CC_nodeKey',
  x = 0,
  y = GROUND_Y + 50,
  active = true,
  picture = '2d/game/common/key',
  height = 38,
  reach = 26,
  fits = EXIT,
  children = null as PrefabChild,
}) => (
  <node name={name} x={x} y={y} width={72} height={height} active={active}>
    <RigidBody type="static" />
    <CircleCollider radius={reach} sensor />
    <node>
      <Sprite path={picture} />
      <Lively bob={5} sway={4} />
    </node>
    <AnswersTry />
    <GameKey
      nodePosEnd={ref(fits.lock)}
      nodeDoorFalse={ref(fits.locked)}
      nodeDoorEnd={ref(fits.open)}
    />
    {children}
  </node>
);
