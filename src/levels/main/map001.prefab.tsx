/*
 * Builds the scene as one constant node tree, with the hero at -280 and the door 600 to his right,
 * at 320. Tree and flower have anchorY 0, so their y is that of their lower edge.
 */
import { Sprite } from '@/engine';
import { ExitDoor } from '@/level/kit/ExitDoor';
import { Ground } from '@/level/kit/Ground';
import { Hero } from '@/level/kit/Hero';
import { Title } from '@/level/kit/Title';

export const map001 = (
  <node name="map001">
    <Ground />
    <Title text="进门就过关了！" />
    <node name="tree" x={100} y={-120} anchorY={0}>
      <Sprite path="2d/game/common/tree" />
    </node>
    <node name="flower" x={-420} y={-122} anchorY={0}>
      <Sprite path="2d/game/common/sunflower" />
    </node>
    <ExitDoor x={320} />
    <Hero x={-280} />
  </node>
);
