/*
 * Sets out the level as one constant tree. The tree with legs starts at -70, between hero and
 * door, so he passes it on his way.
 */
import { ExitDoor, Ground, Hero, Level, Plant, Retort } from '@/level/kit';
import { TreeWithLegs } from './map001.aside';

export const map001 = (
  <Level name="map001" title="进门就过关了！">
    <Ground />
    <TreeWithLegs x={-70} />
    <Plant kind="sunflower" x={-450} retort={'太阳请假了，\n我只好看门~'} />
    <ExitDoor x={320}>
      <Retort line="……叮咚！" />
    </ExitDoor>
    <Hero x={-280} />
  </Level>
);
