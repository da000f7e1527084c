/*
 * Lays out a coast scene in which a ufo, two beams and an egg lie on one side of an island and the
 * exit door stands on the shore at the other. The heights and the shark places are constants,
 * since several pieces have to line up on them. The hint stroke is listed from its tip at the
 * beam, round the far side and down, to its end under the island at the shore.
 */
import { CardView, ExitDoor, Ground, Plant, Platform, Retort, Sea } from '@/level/kit';
import { Gull } from '@/sets/sky';
import { Beam, Crag, curve, Egg, Hint, LineStage, Ufo } from '@/stages/line/kit';
import { Jury } from './map3010.aside';

/** The beam bends down to the island behind the egg: pushed that way it rolls by itself. */
const BEAM = 60;
/**
 * The sloping beam ends at this height, 8 below BEAM, and the platform lies on it. The rock on top
 * is measured from here too: its foot at 46 is sunk 6 below and its peak is at 106.
 */
const ISLAND = 52;
/**
 * Shared by the ground, the cat, the palm and the door, so that they stay on one level.
 */
const SHORE = -212;
/**
 * The jury and the sea get the same list, which keeps each judge at its shark.
 */
const SHARKS = [-445, -200, 110];

/** They know the way: x, y and heading of each. */
const GULLS = [
  [-394, 120, -112],
  [-408, 48, -88],
  [-390, -24, -62],
  [-340, -82, -38],
  [-268, -120, -20],
  [-186, -142, -10],
  [-100, -150, 0],
];

export const map3010 = (
  <LineStage name="map3010" title="完美弧线" place="coast" mirrored cat={[480, SHORE]}>
    {GULLS.map(([x, y, angle]) => (
      <node x={x} y={y} angle={angle} scale={0.6}>
        <Gull x={0} y={0} />
      </node>
    ))}
    <Crag
      points={[
        [-440, -400],
        [-404, -170],
        [-372, -140],
        [-330, -168],
        [-290, -400],
      ]}
    />
    <Crag
      points={[
        [-110, -400],
        [-84, -222],
        [-50, -204],
        [-14, -212],
        [20, -400],
      ]}
    />
    <Jury places={SHARKS} />
    <Sea y={-240} sharks={SHARKS} />
    <Ground name="CC_nodeGroud" from={200} y={SHORE} />
    <Beam from={[-232, BEAM]} to={[-130, ISLAND]} />
    <Beam from={[-326, BEAM]} to={[-222, BEAM]} />
    <Crag
      stone="brown"
      points={[
        [-152, 22],
        [52, 22],
        [24, -20],
        [-14, -36],
        [-50, -76],
        [-84, -30],
        [-124, -16],
      ]}
    />
    <Platform x={-50} y={ISLAND} width={220} />
    {/* No push gets the egg across the island. */}
    <Crag
      points={[
        [-4, ISLAND - 6],
        [4, ISLAND + 40],
        [22, ISLAND + 54],
        [42, ISLAND + 38],
        [50, ISLAND - 6],
      ]}
    />
    <Plant kind="palm" x={480} y={SHORE} />
    <ExitDoor x={350} y={SHORE}>
      <Retort line={['没锁，滚进来就行~', '我打满分，\n先让蛋过来！']} />
    </ExitDoor>
    <Ufo x={-240} />
    <Egg friction={0.05} />
    {/* The door, and half of the jury. */}
    <CardView width={770} />
    <Hint
      first={curve(
        [-202, 122],
        [-252, 184],
        [-346, 190],
        [-432, 124],
        [-456, 20],
        [-420, -56],
        [-340, -108],
        [-220, -140],
        [-50, -160],
        [100, -166],
        [250, -166],
      )}
    />
  </LineStage>
);
