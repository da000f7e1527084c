/*
 * Three obstacles that stand on the ground of a section. The molehill and the rail wrap spikes in
 * a trap, whose clip shifts them from their resting place once the wire is tripped. The hedgehog
 * has no wire and simply walks its beat.
 */
import { AnimationClip } from '@/engine';
import { Prop, Spikes } from '@/level/kit';
import { Hazard, OVERHEAD, Patrol, Trap } from '@/stages/climbing/kit';

interface Spot {
  name: string;
  x: number;
  y: number;
}

/**
 * The spikes wait at -44, so a rise of 48 px leaves them 4 above the given `y`.
 */
const POP_UP = new AnimationClip('popUp', {
  tracks: {
    '': {
      y: [
        [0, 0, 'backOut'],
        [0.18, 48],
      ],
    },
  },
  events: [[0.02, '360']],
});

/** Spikes shoot out of it just in front of the hero. */
export const Molehill = ({ name, x, y }: Spot) => (
  <>
    <Trap name={name} x={x} y={y} wire={{ from: -125, to: 0 }} clip={POP_UP} buried>
      <Spikes x={0} y={-44} width={64} />
    </Trap>
    <Prop picture="soil" x={x} y={y} />
  </>
);

/**
 * The rail is centred at `x + 55`, half of these 110 px, so a longer slide needs a shifted rail.
 */
const SLIDE = new AnimationClip('slide', {
  tracks: {
    '': {
      x: [
        [0, 0, 'sineInOut'],
        [0.5, 110],
      ],
    },
  },
  events: [[0.02, '125']],
});

/** When he jumps, they slide along their rail to where he is going to land. */
export const RestlessSpikes = ({ name, x, y }: Spot) => (
  <>
    <Prop picture="2d/map1001/rail" x={x + 55} y={y - 6} />
    <Trap name={name} x={x} y={y} wire={{ from: -150, to: -50, ...OVERHEAD }} clip={SLIDE}>
      <Spikes name={`${name}Spikes`} x={0} y={0} width={64} />
    </Trap>
  </>
);

/**
 * `y + 20` is half the height of 40, so that callers can pass the ground under its feet.
 */
export const Hedgehog = ({
  name,
  x,
  y,
  reach,
  period,
}: Spot & { reach: number; period: number }) => (
  <Hazard
    name={name}
    picture="2d/map1001/hedgehog"
    x={x}
    y={y + 20}
    width={46}
    height={40}
    lift={10}
    harm="sting"
    waddle={4}
  >
    <Patrol dx={reach} period={period} turns />
  </Hazard>
);
