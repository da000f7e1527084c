import { Figure, GROUND_Y, Hero, Level } from '@/level/kit';
import { BarredWood, LooseWord } from '@/sets/unity';
import { Crowd } from './map026.aside';

export const map026 = (
  <Level name="map026" entry={false} place="forest">
    <BarredWood />
    <node name="CC_node1" x={-320} y={GROUND_Y} active={false}>
      <Figure who="quibbet" y={0} />
    </node>
    <LooseWord />
    <Hero x={-230} />
    <Crowd />
  </Level>
);
