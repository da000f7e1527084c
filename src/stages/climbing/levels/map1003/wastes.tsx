/*
 * Lays out four stretches of a desert course, each with its own x axis, a save point (ids 5 to 8)
 * and an obstacle of its own. Three of them rest on a trap: a wire is set beside or on a node, and
 * touching it starts a clip. The clips animate the trap's own node through the track with the
 * empty name, so whatever is nested inside, be it snake, picture or carpet, goes along.
 */
import { AnimationClip } from '@/engine';
import { ExitDoor, GROUND_Y, Lively, Picture, Pit, Plant, Prop } from '@/level/kit';
import {
  Blink,
  Hazard,
  Land,
  Ledge,
  Local,
  Patrol,
  SavePoint,
  type Span,
  Trap,
  Wind,
} from '@/stages/climbing/kit';

/**
 * The pair in Scorpions gets 0 and 1.2 for `ahead`; 1.2 is half the period of 2.4, so the two stay
 * half a cycle apart. A new period needs a new offset.
 */
const Scorpion = ({ x, ahead }: { x: number; ahead: number }) => (
  <Hazard
    picture="2d/map1003/scorpion"
    x={x}
    y={GROUND_Y + 20}
    width={40}
    lift={8}
    harm="sting"
    waddle={5}
  >
    <Patrol dx={90} period={2.4} ahead={ahead} turns />
  </Hazard>
);

/** Pixels by which the cobra comes out of its jar. */
const REAR = 190;

/**
 * The snake waits at -130 in its trap, so at full height it stands at 60. It is up after 0.25 s,
 * stays until 1.4, is down at 1.9, and the loop leaves 2.1 s of rest before 4 s are over.
 */
const REAR_UP = new AnimationClip('rearUp', {
  wrap: 'loop',
  duration: 4,
  tracks: {
    '': {
      y: [
        [0, 0, 'backOut'],
        [0.25, REAR],
        [1.4, REAR, 'sineIn'],
        [1.9, 0],
      ],
    },
  },
});

/** Two scorpions side by side, and a jar that isn't empty. */
export const Scorpions = () => (
  <>
    <Land name="flats" from={0} to={1220} />
    <SavePoint id={5} x={80} />
    <Prop name="nest" picture="rock" x={420} scale={0.8} />
    <Scorpion x={310} ahead={0} />
    <Scorpion x={440} ahead={1.2} />
    <Plant kind="palm" x={700} />
    <Trap name="cobra" x={920} y={GROUND_Y} wire={{ from: -130, to: 0 }} clip={REAR_UP} buried>
      <Hazard picture="2d/map1003/snake" y={-130} width={36} height={190} lift={65} harm="sting" />
    </Trap>
    <Prop picture="2d/map1003/jar" x={920} y={GROUND_Y - 2} />
  </>
);

/**
 * Height of the near bank, shared with its save point and the camel. The gap runs from 260 to 880,
 * and the wind from 180 to 960, so it reaches 80 px over both banks. It blows for 3.8 s of 6.
 */
const BRINK = -90;

/** No jump is long enough, but for one with the wind behind it. The palm tells from afar that there is another bank. */
export const Storm = () => (
  <>
    <Wind name="storm" from={180} to={960} y={-300} height={720} speed={200} period={6} on={3.8} />
    <Land name="brink" from={-20} to={260} y={BRINK} />
    <Land name="island" from={880} to={1260} />
    <SavePoint id={6} x={70} y={BRINK} />
    <Local
      picture="2d/map1003/camel"
      size={110}
      x={180}
      y={BRINK}
      says="对岸很远，等风来再跳两下"
      facesRight
    />
    <Prop picture="2d/map1003/palmLeaning" x={752} />
    <Plant kind="palm" x={1050} />
  </>
);

/**
 * Shared by real ledges and the mirage, which therefore look the same.
 */
const SLAB = { picture: '2d/map1003/slab', height: 40 };

/**
 * Solid for 4.2 s and gone for 1.8. Both slabs have the same period, so the 1.6 s between their
 * starts in Mirage never drifts.
 */
const Haze = ({ startsAt, ...span }: Span & { startsAt: number }) => (
  <Ledge {...span} look={SLAB}>
    <Blink period={6} on={4.2} startsAt={startsAt} />
  </Ledge>
);

/**
 * Runs once, without a loop. Nothing in that trap is a ledge, so there is no footing between
 * slab1, which ends at 290, and slab2, which begins at 590.
 */
const DISSOLVE = new AnimationClip('dissolve', {
  tracks: {
    '': {
      opacity: [
        [0, 255],
        [0.7, 0],
      ],
      scaleX: [
        [0, 1],
        [0.7, 1.3],
      ],
    },
  },
  events: [[0.02, '122']],
});

/** The slab with the door wavers in the heat, and isn't there. */
export const Mirage = () => (
  <>
    <Pit from={60} to={1480} />
    <SavePoint id={7} x={-90} />
    <Local picture="2d/game/climbing/lizard" size={70} x={20} says="会晃的，都是海市蜃楼" />
    <Ledge name="slab1" from={170} to={290} y={-70} look={SLAB} />
    <Trap name="mirage" x={450} y={-70} wire={{ from: -130, to: 0, y: -100 }} clip={DISSOLVE}>
      <node opacity={200}>
        <Lively sway={2.5} breathe={0.04} period={1.1} />
        <Picture path={SLAB.picture} y={4} anchorY={1} />
        <Prop picture="doorWood" x={0} y={-3} />
      </node>
    </Trap>
    <Ledge name="slab2" from={590} to={730} y={-80} look={SLAB} />
    <Haze name="haze1" from={870} to={1000} y={-50} startsAt={0} />
    <Haze name="haze2" from={1160} to={1290} y={-70} startsAt={1.6} />
  </>
);

/** Pixels and seconds of the carpet's flight. */
const FLIGHT = { way: 1000, time: 10 };

/**
 * Out at 100 px/s from 0.6 to 10.6 s, a stop until 13, back by 16, and a rest until the loop ends
 * at 17. The keys follow from FLIGHT, so a new time shifts them together. The carpet is 230 wide
 * around x 410, which leaves 75 px to the oasis at the start and 75 px to peakFoot at the far end.
 */
const FLY = new AnimationClip('fly', {
  wrap: 'loop',
  duration: FLIGHT.time + 7,
  tracks: {
    '': {
      x: [
        [0.6, 0],
        [0.6 + FLIGHT.time, FLIGHT.way],
        [FLIGHT.time + 3, FLIGHT.way, 'sineInOut'],
        [FLIGHT.time + 6, 0],
      ],
    },
  },
});

/**
 * Hangs in one place, 33 px above the carpet's height of -95. The carpet's middle reaches the
 * first at 4.1 s (350 px after the start at 0.6) and the second at 8.3 s.
 */
const Eagle = ({ name, x }: { name: string; x: number }) => (
  <Hazard
    name={name}
    picture="2d/map1003/eagle"
    x={x}
    y={-62}
    width={40}
    height={36}
    harm="sting"
    waddle={8}
  />
);

/**
 * Height of the peak, its flagpole and the door, 180 px above the foot at -90.
 */
const PEAK = 90;

/** The carpet leaves when the hero is on it. It passes under the eagles; he has to go over them. */
export const CarpetRide = () => (
  <>
    <Pit from={220} to={1600} />
    <Land name="oasis" from={0} to={220} />
    <Plant kind="palm" x={30} />
    <SavePoint id={8} x={90} />
    <Local picture="2d/game/climbing/lizard" size={70} x={180} says="遇到老鹰，就往前跳两下" />
    <Trap name="flight" x={410} y={-95} wire={{ from: -90, to: 90, height: 8 }} clip={FLY}>
      <Ledge
        name="carpet"
        from={-115}
        to={115}
        y={0}
        look={{ picture: '2d/map1003/carpet', height: 40 }}
      />
    </Trap>
    <Eagle name="eagle1" x={760} />
    <Eagle name="eagle2" x={1180} />
    <Land name="peakFoot" from={1600} to={3200} y={-90} />
    <Land name="peak" from={1900} to={2380} y={PEAK} />
    <Plant kind="palm" x={2520} y={-90} />
    <Prop picture="flagpole" x={2290} y={PEAK} scale={0.8} />
    <ExitDoor x={2160} y={PEAK} />
  </>
);
