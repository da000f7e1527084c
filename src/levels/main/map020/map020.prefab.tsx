import { BoxCollider, RigidBody, ref, Skeleton } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBodyMsgBottom } from '@/level/components/GameBodyMsgBottom';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  CardView,
  EntryDoor,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Plant,
  Retort,
  SpeechBubble,
  Title,
} from '@/level/kit';
import { DoorIsFlat } from './map020.aside';

const DOOR_X = 210;

/** The sky itself, fallen down as far as the hero's head. */
const Sky = () => (
  <node name="CC_groudTop" y={-18} width={2080} height={620} anchorY={0} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider />
    <GameBodyMsgBottom msgId={GameMsgIds.map1} />
    <AnswersTry />
    <Retort line="天太重了，用手托不动……" by={ref('CC_nodeRole')} />
    <Picture path="2d/game/sky/fallenSky" y={-6} anchorY={0} />
    <Title text="顶天立地" x={-110} y={125} />
  </node>
);

export const map020 = (
  <Level name="map020" entry={false} place="autumn">
    <Ground />
    <node x={-390} y={GROUND_Y} scale={0.86}>
      <EntryDoor y={0} />
    </node>
    <Plant kind="little02" x={-60} />
    <node name="CC_nodeDoorEnd" x={DOOR_X} y={GROUND_Y} width={104} height={138} anchorY={0}>
      <RigidBody type="static" />
      <BoxCollider width={60} height={110} offsetY={56} sensor enabled={false} />
      <GameBodyMsg />
      <node name="CC_nodeMenSpine">
        <Skeleton path="skeleton/men" animation="idle2" />
        <GameDoorEnd />
      </node>
    </node>
    <Sky />
    <SpeechBubble x={DOOR_X + 20} y={-20} text="好重啊……" after={1} side="right" />
    <Hero x={-300} bJumpOne={false} />
    <DoorIsFlat />
    <LastWord
      line={'天塌下来，\n有矮个子顶着！'}
      by={ref('CC_nodeDoorEnd')}
      how={{ at: { x: -115, y: 50 }, toThe: 'left' }}
    />
    <CardView above={130} width={800} />
  </Level>
);
