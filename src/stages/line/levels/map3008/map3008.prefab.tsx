/*
 * Sets out a snow stage with a ridge on the left, sea in the gap and the door on lower ground to
 * the right. The hero and two monsters each start above a small cloud, and the hint is one stroke
 * that gives the monsters a shelf and the hero a slope.
 */
import { BoxCollider, RigidBody } from '@/engine';
import { ExitDoor, Ground, Lively, Picture, Plant, Sea } from '@/level/kit';
import { curve, Hint, LineStage, Monster, SnowWood, Walker } from '@/stages/line/kit';
import { Queue } from './map3008.aside';

const RIDGE = -90;
const VALLEY = -220;
const HERO = { x: -300, y: -20 };
/**
 * Both start 26 above the hint's shelf at y 76, so they drop onto it.
 */
const MONSTERS = [
  { x: -130, y: 102 },
  { x: 40, y: 102 },
];

/** All that holds somebody up until the first stroke. */
const Wisp = ({ x, y }: { x: number; y: number }) => (
  <Picture path="2d/game/common/cloudPlatform" x={x} y={y - 8} scale={0.6}>
    <Lively breathe={0.04} />
  </Picture>
);

/**
 * The hint runs left beneath the monsters, turns round over the hero's head and comes back under
 * his feet, down to the valley's edge.
 */
export const map3008 = (
  <LineStage name="map3008" title="进门就过关了！" place="snow" pits={false} cat={[470, VALLEY]}>
    <SnowWood y={-60} />
    <Sea y={VALLEY - 24} />
    <Ground to={-330} y={RIDGE} />
    <Ground name="CC_nodeGroud" from={170} y={VALLEY} />
    <Plant kind="fir" x={-470} y={RIDGE} />
    <node name="trunk" x={-470} y={RIDGE}>
      <RigidBody type="static" />
      <BoxCollider width={24} height={90} offsetY={45} />
    </node>
    <Plant kind="fir" x={480} y={VALLEY} scale={1.2} />
    <ExitDoor x={370} y={VALLEY} />
    <node name="CC_nodeClouds">{[HERO, ...MONSTERS].map(Wisp)}</node>
    <Monster name="CC_nodeMonster1" {...MONSTERS[0]} facesLeft />
    <Monster name="CC_nodeMonster2" {...MONSTERS[1]} facesLeft />
    <Walker {...HERO} friction={0} />
    <Queue />
    <Hint
      first={[
        [120, 76],
        ...curve([-190, 76], [-290, 102], [-370, 70], [-394, 0], [-360, -58], [-300, -76]),
        [230, -196],
      ]}
    />
  </LineStage>
);
