import { BoxCollider, RigidBody, ref } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { Retort } from '@/level/kit/speech/Retort';
import { Figure } from '@/level/kit/things/Figure';
import { GROUND_Y } from '@/level/measures';
import { Copycat } from './Copycat';

/** He waits beyond the edge of the widest screen, and is too tall to jump over. */
export const CopycatMonster = () => (
  <node name="CC_nodeMonster" x={780} y={GROUND_Y} width={130} height={140} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider width={84} height={136} offsetY={68} sensor />
    <GameBodyMsg msgId={GameMsgIds.map1} count={1} />
    <Figure name="CC_nodeMonsterSpine" who="monsterBig" y={0} animation="walk" facesLeft>
      <Retort line={'闪开！\n我刹不住！'} by={ref('CC_nodeMonster')} />
    </Figure>
    <Copycat hero={ref('CC_nodeRole')} />
  </node>
);
