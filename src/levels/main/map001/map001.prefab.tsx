import { ExitDoor, Ground, Hero, Level, Plant } from '@/level/kit';

export const map001 = (
  <Level name="map001" title="进门就过关了！">
    <Ground />
    <Plant kind="tree" x={100} />
    <Plant kind="sunflower" x={-450} />
    <ExitDoor x={320} />
    <Hero x={-280} />
  </Level>
);
