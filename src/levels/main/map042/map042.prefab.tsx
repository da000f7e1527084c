import { BoxCollider, color, Label, RigidBody, ref, Skeleton, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Plant,
  Sign,
  WarningMark,
} from '@/level/kit';
import { Copycat } from './Copycat';

/** Greyer than the exit, and what it is good for is written on it. */
const FakeDoor = ({ x }: { x: number }) => (
  <node name="CC_nodeDoorFalse" x={x} y={GROUND_Y} width={120} height={180} anchorY={0}>
    <node name="CC_nodeMenSpine" color={color('#b9c2f0')}>
      <Skeleton path="skeleton/men" animation="idle" />
      <GameDoor />
    </node>
    <node y={152} angle={4}>
      <Sprite path="2d/map042/plate" />
      <node y={2} color={color('#2b2340')}>
        <Label text="只进不出" fontSize={25} />
      </node>
    </node>
    <AnswersTry />
  </node>
);

/** He waits beyond the edge of the widest screen, and is too tall to jump over. */
const Monster = () => (
  <node name="CC_nodeMonster" x={780} y={GROUND_Y} width={130} height={140} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider width={84} height={136} offsetY={68} sensor />
    <GameBodyMsg msgId={GameMsgIds.map1} count={1} />
    <Figure name="CC_nodeMonsterSpine" who="monsterBig" y={0} animation="walk" facesLeft />
    <Copycat hero={ref('CC_nodeRole')} />
  </node>
);

export const map042 = (
  <Level name="map042" title="直面危险" place="desert" entry={false}>
    <Ground name="CC_nodeGroud" />
    <Plant kind="cactus" x={490} scale={0.6} />
    <Sign x={230} look="signDanger" />
    <ExitDoor x={390} />
    <FakeDoor x={-425} />
    <WarningMark x={430} y={35} />
    <Monster />
    <Hero x={-300} aniNode={ref('CC_nodeRole')} />
  </Level>
);
