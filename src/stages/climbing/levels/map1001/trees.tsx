import { AnimationClip } from '@/engine';
import { GROUND_Y, Plant } from '@/level/kit';
import { Hazard, Trap } from '@/stages/climbing/kit';

/** Pixels from the ground to the apples. */
const BOUGH = 175;
/** Seconds for which an apple rocks before it lets go. */
const ROCK = 0.3;
const ROCKING = [
  [0, 0],
  [0.07, 18],
  [0.15, -18],
  [0.23, 18],
  [ROCK, 0],
] as const;

const DROP = new AnimationClip('drop', {
  tracks: {
    apple: {
      y: [
        [ROCK, BOUGH, 'quadIn'],
        [0.8, 20, 'quadOut'],
        [0.92, 40],
      ],
      opacity: [
        [0.8, 255],
        [0.92, 0],
      ],
      active: [
        [0, true],
        [0.92, false],
      ],
    },
    'apple/look': { angle: ROCKING },
  },
  events: [
    [0.02, '310'],
    [0.8, '134'],
  ],
});

/** Its apple drops when the hero is within `notice` pixels. */
export const AppleTree = ({ name, x, notice }: { name: string; x: number; notice: number }) => (
  <>
    <Plant kind="treeBig" x={x - 30} />
    <Trap name={name} x={x} y={GROUND_Y} wire={{ from: -notice, to: 0 }} clip={DROP}>
      <Hazard name="apple" picture="2d/map1001/apple" y={BOUGH} width={34} harm="crush" />
    </Trap>
  </>
);

const ROLL = new AnimationClip('roll', {
  tracks: {
    apple: {
      y: [
        [ROCK, BOUGH, 'bounceOut'],
        [1.1, 38],
      ],
      x: [
        [0.8, 0],
        [3.6, -600],
      ],
      opacity: [
        [3.3, 255],
        [3.6, 0],
      ],
      active: [
        [0, true],
        [3.5, false],
      ],
    },
    'apple/look': { angle: [...ROCKING, [0.8, 0], [3.6, 860]] },
  },
  events: [
    [0.02, '310'],
    [0.6, '252'],
  ],
});

/** Who has learnt to stop and wait is rolled over by this one. */
export const PrizeTree = ({ name, x }: { name: string; x: number }) => (
  <>
    <Plant kind="treeBig" x={x + 10} scale={1.2} />
    <Trap name={name} x={x} y={GROUND_Y} wire={{ from: -360, to: 0 }} clip={ROLL}>
      <Hazard name="apple" picture="2d/map1001/appleBig" y={BOUGH} width={54} harm="crush" />
    </Trap>
  </>
);
