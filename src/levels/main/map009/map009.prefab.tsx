import { ref, Sprite } from '@/engine';
import {
  AnswersTry,
  Balloon,
  BESIDE_EXIT,
  ExitDoor,
  Ground,
  Hero,
  LastWord,
  Level,
  PauseMark,
  Plant,
  Retort,
  Sea,
  Sign,
  SpeechBubble,
  Title,
} from '@/level/kit';
import { DoorProtests } from './map009.aside';

const SHORE_X = 10;
const DOOR = { x: 200, y: -30 };
const FLIGHT = { carries: 'CC_nodeDoorEnd', height: 225, lift: 2.9 };

/** Nobody forbids what does no harm. */
const NoPausing = () => (
  <Sign x={-70} text="禁止">
    <Retort line="为什么偏偏不让暂停？" by={ref('CC_nodeRole')} />
    <node y={132}>
      <Sprite path="2d/map009/noPause" />
      <AnswersTry />
      <Retort line="越不让按，手越痒……" by={ref('CC_nodeRole')} />
    </node>
  </Sign>
);

export const map009 = (
  <Level name="map009" place="sea">
    <Title text="门又飞起来了！" x={-190} />
    <Sea />
    <Ground to={SHORE_X} />
    <Plant kind="palm" x={-200} />
    <NoPausing />
    <ExitDoor {...DOOR} loose>
      <SpeechBubble x={-46} y={104} side="right" />
      <PauseMark x={84} y={110} />
    </ExitDoor>
    <Balloon name="CC_node1" x={130} y={150} at={{ x: -52, y: 16 }} rope={95} {...FLIGHT} />
    <Balloon
      name="CC_node2"
      x={200}
      y={210}
      at={{ x: 0, y: 136 }}
      rope={30}
      color="Yellow"
      {...FLIGHT}
    />
    <Balloon name="CC_node3" x={270} y={150} at={{ x: 52, y: 16 }} rope={95} {...FLIGHT} />
    <Hero x={-330} />
    <DoorProtests />
    <LastWord line={'快按“继续”！\n我还悬着呢'} by={ref('CC_nodeDoorEnd')} how={BESIDE_EXIT.left} />
  </Level>
);
