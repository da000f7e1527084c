import { AnimationClip } from '@/engine';
import { GROUND_Y, Prop, Sign } from '@/level/kit';
import { Hazard, Trap } from '@/stages/climbing/kit';

const TOPPLE = new AnimationClip('topple', {
  tracks: {
    '': {
      scaleY: [
        [0, 1, 'bounceOut'],
        [0.6, 0.07],
      ],
    },
  },
  events: [
    [0.02, '164'],
    [0.25, '134'],
  ],
});

/** It falls flat when he gets there, and shows what stands behind it. */
export const PaintedDoor = ({ x }: { x: number }) => (
  <>
    <Sign x={x} text="假的" />
    <Trap name="paintedDoor" x={x} y={GROUND_Y} wire={{ from: -30, to: 30 }} clip={TOPPLE}>
      <Prop picture="doorWood" x={0} y={-4} />
    </Trap>
  </>
);

/** px/s: a little slower than the hero walks. */
const ROLL_SPEED = 160;
const RADIUS = 74;
/** Seconds that it takes to come down, and the height from which it does. */
const FALL = 0.9;
const SKY = 650;

function chase(way: number): AnimationClip {
  const end = FALL + way / ROLL_SPEED;
  const turn = (-way / RADIUS) * (180 / Math.PI);
  return new AnimationClip('chase', {
    tracks: {
      '': {
        x: [
          [FALL, 0],
          [end, way],
        ],
      },
      boulder: {
        y: [
          [0, SKY, 'bounceOut'],
          [FALL, RADIUS],
          [end - 0.3, RADIUS, 'quadIn'],
          [end + 0.7, -SKY],
        ],
      },
      'boulder/look': {
        angle: [
          [FALL, 0],
          [end, turn],
        ],
      },
    },
    events: [
      [0.35, '252'],
      [end + 0.6, '250'],
    ],
  });
}

/** Comes down behind the hero and rolls after him. `wakesAt` and `gapAt` are counted from its own place. */
export const Boulder = ({ x, wakesAt, gapAt }: { x: number; wakesAt: number; gapAt: number }) => (
  <Trap
    name="chase"
    x={x}
    y={GROUND_Y}
    wire={{ from: wakesAt, to: wakesAt + 60 }}
    clip={chase(gapAt)}
  >
    <Hazard name="boulder" picture="2d/map1001/boulder" y={SKY} width={104} harm="crush" />
  </Trap>
);
