import { ref } from '@/engine';
import { GameDragVertical } from '@/level/components/GameDragVertical';
import {
  BESIDE_EXIT,
  Cloud,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  Picture,
  Plant,
  Platform,
  Retort,
  Sea,
  SpeechBubble,
  Title,
} from '@/level/kit';
import { Plunge } from './map033.aside';

const SHORE_X = -170;
/** Higher than the hero jumps, and a short leap from the cloud. */
const ISLAND = { x: 190, y: 75, width: 320 };

/** Floats, and can be pulled down by its rock: into reach, or into the sea. */
const Island = () => (
  <node name="island" {...ISLAND} height={170} anchorY={1}>
    <GameDragVertical from={-300} to={ISLAND.y + 40} />
    <node>
      <Lively bob={5} period={3} />
      <Picture path="2d/game/ground/islandRock" y={-26} anchorY={1} />
      <Platform y={0} width={ISLAND.width} />
      <Plant kind="little05" x={120} y={0} />
      <ExitDoor x={30} y={0} />
    </node>
  </node>
);

export const map033 = (
  <Level name="map033" place="coast">
    <Title text="飞跃还是坠落" x={-190} y={165} />
    <Island />
    <Cloud name="CC_nodeLift" x={SHORE_X + 85} y={GROUND_Y} width={200}>
      <SpeechBubble x={90} y={-6} cornered />
      <Retort line="我可飞不高~" by={ref('CC_nodeBubble')} />
    </Cloud>
    <Sea y={-215} />
    <Ground to={SHORE_X} />
    <Plant kind="bush" x={-235} scale={0.8} retort={'我这辈子\n没离过地'} />
    <Hero x={-370} />
    <Plunge />
    <LastWord
      line={'飞跃的是你，\n坠落的是门！'}
      by={ref('CC_nodeDoorEnd')}
      how={BESIDE_EXIT.left}
    />
  </Level>
);
