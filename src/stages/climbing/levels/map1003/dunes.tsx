/*
 * Builds the first three sections of the desert, which teach the second jump: up a mesa, over two
 * cacti and across sinking pillars. Heights and widths are tuned to that jump, and some gaps only
 * arise between sections, such as the one from the dune's end at 530 to the cactus field at 840.
 * Names are looked up by the scripted runs.
 */
import { AnimationClip, Mask, Sprite } from '@/engine';
import { Deadly, FAR, GROUND_Y, Plant, Prop, Waves } from '@/level/kit';
import {
  Hazard,
  Land,
  Ledge,
  Local,
  OVERHEAD,
  SavePoint,
  Sinking,
  Trap,
} from '@/stages/climbing/kit';

/** Too high for one jump, and then too far for one. The gap begins below, since two jumps from above leave the screen. */
export const Mesa = () => (
  <>
    <Land name="dune" from={-FAR} to={530} />
    <Land name="mesa" from={50} to={220} y={55} />
    <Plant kind="palm" x={-215} scale={0.85} />
    <Local picture="2d/map1003/camel" size={110} x={-70} says="在空中再按一次跳" />
    <Prop picture="2d/map1003/bone" x={105} y={51} />
    <Plant kind="little01" x={185} y={55} />
  </>
);

/**
 * It is placed by its middle, so 73, half the height, is what sets its foot on the ground.
 */
const CACTUS = {
  picture: '2d/map1003/cactus',
  width: 36,
  height: 146,
  lift: 15,
  harm: 'sting',
} as const;
/** Pixels of the second cactus that are under the sand at first. */
const HIDDEN = 110;

/**
 * Buried by 110 px, the cactus shows only 146 - 110 = 36 of its height. The clip raises it by
 * exactly the hidden part, so both follow `HIDDEN`.
 */
const SHOOT_UP = new AnimationClip('shootUp', {
  tracks: {
    '': {
      y: [
        [0, 0, 'backOut'],
        [0.3, HIDDEN],
      ],
    },
  },
  events: [[0.02, '113']],
});

/** The second one looks as if a single jump would do. */
export const Cacti = () => (
  <>
    <Land name="cactusField" from={0} to={1220} />
    <SavePoint id={1} x={80} />
    <Hazard {...CACTUS} name="cactus1" x={400} y={GROUND_Y + 73} />
    <Prop picture="little03" x={600} />
    <Trap
      name="shoot"
      x={900}
      y={GROUND_Y}
      wire={{ from: -260, to: -40, ...OVERHEAD }}
      clip={SHOOT_UP}
      buried
    >
      <Hazard {...CACTUS} name="cactus2" y={73 - HIDDEN} />
    </Trap>
    <Prop picture="2d/map1003/bone" x={1020} y={GROUND_Y - 4} />
  </>
);

/**
 * Shared by the land and by what stands on it.
 */
const SHORE = -90;
/**
 * Hung by its top edge, it spans 760 ± 560, that is 200 to 1320. That tucks it 40 px under the
 * shore, and 20 under the temple's porch, which begins at 1300 in this count.
 */
const SAND = { x: 760, y: GROUND_Y - 30, width: 1120, height: 400, anchorY: 1 };

/**
 * `x` is the middle of a top 100 px wide. The gaps to be jumped are thus 130, 240 and 150, and 240
 * again to the porch.
 */
const Pillar = ({ name, x, y }: { name: string; x: number; y: number }) => (
  <Ledge
    name={name}
    from={x - 50}
    to={x + 50}
    y={y}
    thickness={396}
    look={{ picture: '2d/map1003/pillar', height: 400 }}
  >
    <Sinking />
  </Ledge>
);

/**
 * The tiled sand is 128 px wider than its mask, 64 to each side, so that it can sway without
 * baring an edge. The deadly strip has its top 40 px below the surface, so he sinks in a little
 * before he drowns.
 */
export const Quicksand = () => (
  <>
    <Pillar name="pillar1" x={420} y={-80} />
    <Pillar name="pillar2" x={760} y={-70} />
    <Pillar name="pillar3" x={1010} y={-80} />
    <node name="quicksand" {...SAND}>
      <Mask />
      <node width={SAND.width + 128} height={SAND.height} anchorY={1}>
        <Sprite path="2d/map1003/quicksand" type="tiled" />
        <Waves />
      </node>
    </node>
    <Deadly x={SAND.x} y={SAND.y - 70} width={SAND.width - 60} height={60} harm="drown" />
    <Land name="shore" from={-20} to={240} y={SHORE} />
    <SavePoint id={2} x={80} y={SHORE} />
    <Local picture="2d/game/climbing/lizard" size={70} x={195} y={SHORE} says="柱子会往下沉" />
  </>
);
