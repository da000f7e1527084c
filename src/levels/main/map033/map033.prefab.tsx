import { ref, Sprite } from '@/engine';
import { GameDragVertical } from '@/level/components/GameDragVertical';
import {
  Advice,
  BESIDE_EXIT,
  Cloud,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  Plant,
  Platform,
  Retort,
  Sea,
  SpeechBubble,
  Title,
} from '@/level/kit';

const SHORE_X = -170;
/** Higher than the hero jumps, and a short leap from the cloud. */
const ISLAND = { x: 190, y: 75, width: 320 };

/** Floats, and can be pulled down by its rock: into reach, or into the sea. */
const Island = () => (
  <node name="CC_nodeIsland" {...ISLAND} height={170} anchorY={1}>
    <GameDragVertical from={-300} to={ISLAND.y + 40} />
    <node>
      <Lively bob={5} period={3} />
      <node y={-26} anchorY={1}>
        <Sprite path="2d/game/ground/islandRock" />
      </node>
      <Platform y={0} width={ISLAND.width} />
      <Plant kind="little05" x={120} y={0} />
      <ExitDoor x={30} y={0}>
        <Retort line={['上来呀~', '你上不来，\n我倒是下得去~']} />
        <Advice lines={['上来呀~', '云可托不住你~', '别打石头的主意，\n我恐高！']} />
      </ExitDoor>
    </node>
  </node>
);

export const map033 = (
  <Level name="map033" place="coast">
    <Title name="soar" text="飞跃" x={-290} y={165} />
    <Title name="or" text="还是" x={-190} y={165} />
    <Title name="fall" text="坠落" x={-90} y={165} />
    <Island />
    <Cloud name="CC_nodeLift" x={SHORE_X + 85} y={GROUND_Y} width={200}>
      <SpeechBubble x={90} y={-6} cornered />
      <Retort line={['我可飞不高~', '懒得动，\n只会往下沉~']} by={ref('CC_nodeBubble')} />
    </Cloud>
    <Sea y={-215} />
    <Ground to={SHORE_X} />
    <Plant kind="bush" x={-235} scale={0.8} retort={'我这辈子\n没离过地'} />
    <Hero x={-370} />
    <LastWord
      line={'飞跃的是你，\n坠落的是我！'}
      by={ref('CC_nodeDoorEnd')}
      how={BESIDE_EXIT.left}
    />
  </Level>
);
