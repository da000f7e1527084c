import { ref } from '@/engine';
import {
  CardView,
  ExitDoor,
  Ground,
  Hero,
  LastWord,
  Level,
  Plant,
  Prop,
  SpeechBubble,
} from '@/level/kit';
import { Forebears } from '@/sets/gorge';
import { GORGE } from './map025';

/** World height at which a fall ends: deep enough to think of the restart button on the way. */
const DEPTH = -1000;

export const map025 = (
  <Level name="map025" title="斑羚飞渡" place="sunset">
    <Ground to={-GORGE} />
    <Ground name="farSide" from={GORGE} />
    <Plant kind="little01" x={-250} />
    <Prop picture="antelope" x={430} />
    <SpeechBubble x={430} y={-28} text={'我是踩着前辈\n过来的~'} after={1} side="right" />
    <ExitDoor x={295} />
    <Forebears />
    <Hero x={-360} bottomLimit={DEPTH} />
    <LastWord
      line={'我只踩前辈，\n你连自己都踩！'}
      by={ref('antelope')}
      how={{ at: { x: -20, y: 112 }, toThe: 'left' }}
    />
    <CardView above={130} width={760} />
  </Level>
);
