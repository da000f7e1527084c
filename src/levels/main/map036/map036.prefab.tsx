import { Hero, Level, Plant, Title } from '@/level/kit';
import { BalloonPot, DanglingKey, SpikePit } from '@/sets/danglingKey';

const PIT = { from: -70, to: 100 };

export const map036 = (
  <Level name="map036" place="forest">
    <Title text="富贵险中求" x={-250} y={165} />
    <SpikePit {...PIT} />
    <Plant kind="mushroom" x={-130} />
    <Plant kind="tree" x={230} />
    <DanglingKey x={(PIT.from + PIT.to) / 2} doorX={385} />
    <BalloonPot x={-240} catches={['CC_nodeKey']} />
    <Hero x={-370} />
  </Level>
);
