import { BoxCollider, RigidBody, Skeleton } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { Lively } from '@/level/motion/Lively';
import { Footprint } from './Footprint';

/** The heroes of the last three attempts, still in the middle of their jumps. Each sends `map1` at the first touch. */
export const Forebears = ({ sensor = false }) => (
  <>
    {[0, 1, 2].map((index) => (
      <node
        name={`CC_node${index + 1}`}
        y={1000}
        width={66}
        height={84}
        anchorY={0}
        group={NodeGroup.platform}
      >
        <Footprint index={index} />
        <RigidBody type="static" gravityScale={3} fixedRotation />
        <BoxCollider width={64} height={78} offsetY={39} friction={0.8} sensor={sensor} />
        <GameBodyMsg msgId={GameMsgIds.map1} count={1} />
        <node opacity={150}>
          <Skeleton path="skeleton/quibbet" animation="jump02" timeScale={0.3} />
          <Lively bob={3} />
        </node>
      </node>
    ))}
  </>
);
