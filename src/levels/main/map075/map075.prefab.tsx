import { Skeleton } from '@/engine';
import {
  CameraFollow,
  ExitDoor,
  Figure,
  Ground,
  Hero,
  Level,
  Plant,
  Prop,
  Sign,
  Walls,
} from '@/level/kit';
import { ShakenCloud } from './ShakenCloud';

const DOOR = 2546;

const WAYSIDE = [
  ['tree', -190],
  ['bush', 110],
  ['treeBig', 640],
  ['little05', 820],
  ['bushBerries', 1010],
  ['tree', 1480],
  ['little02', 1600],
  ['bush', 1830],
  ['treeBig', 2130],
  ['sunflower', 2400],
] as const;

export const map075 = (
  <Level name="map075" title="天降正义" place="rain" scrolls={3} open>
    <Walls start={-512} end={DOOR + 100} />
    <CameraFollow end={DOOR + 100} />
    {WAYSIDE.map(([kind, x]) => (
      <Plant kind={kind} x={x} />
    ))}
    {[1170, 1298].map((x) => (
      <Prop picture="fence" x={x} />
    ))}
    <Sign name="CC_nodeStartPos" x={0} look="signRight" />
    <Ground to={DOOR + 700} />
    <ExitDoor x={DOOR} />
    <node name="CC_nodeItems" />
    <node name="CC_nodeCloud" x={310} y={70}>
      <node name="CC_spriteCloud" width={210} height={180} anchorY={0.3}>
        <Figure name="CC_nodeRoleTempSpine1" who="imp" y={28} facesLeft />
        <node name="CC_nodeCloudSpine" scaleX={-1.5} scaleY={1.5}>
          <Skeleton path="skeleton/cloud" animation="idle" />
        </node>
        <ShakenCloud />
      </node>
    </node>
    <Hero x={-340} />
  </Level>
);
