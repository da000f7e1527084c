import { Hero, Level, Plant } from '@/level/kit';
import { Camp, FrozenPond } from '@/sets/ice';

export const map048 = (
  <Level name="map048" title="小心地滑2" place="night" mirrored entry={false} cat={false}>
    <Plant kind="fir" x={-570} />
    <FrozenPond doorSunk />
    <Camp />
    <Hero x={-392} />
  </Level>
);
