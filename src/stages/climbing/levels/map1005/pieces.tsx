/*
 * Builds the ledges, fields and dangers of the space course from the climbing kit. Most pieces
 * take a span, put a picture on it and nest the behaviour that makes it special: a belt, a blink
 * or a patrol. Field differs in that it bears nobody and just changes the weight of whoever is
 * inside.
 */
import { Mask, Sprite } from '@/engine';
import { Waves } from '@/level/kit';
import {
  Belt,
  Blink,
  Forewarning,
  GravityField,
  Hazard,
  Ledge,
  Local,
  Milestone,
  Patrol,
  type Span,
} from '@/stages/climbing/kit';

export const KEEL = '2d/map1005/keel';

export const Rock = (span: Span) => <Ledge {...span} keel={KEEL} />;

/** A safe place at one of the towers, where a section ends and a robot knows about the next. */
export const Camp = ({
  number,
  from = -540,
  to = 540,
  y,
  says,
}: {
  number: number;
  from?: number;
  to?: number;
  y: number;
  says: string;
}) => {
  // The side of the tower follows from the span: -540 to -280 gives -1, 240 to 540 gives 1. One
  // end has to be given, for with both defaults the sum is 0 and everything would stand in the
  // middle.
  const side = Math.sign(from + to);
  return (
    <>
      <Rock name={`camp${number}`} from={from} to={to} y={y} />
      <Milestone course={5} metres={number * 1000} x={side * 445} y={y} />
      <Local
        picture="2d/map1005/robot"
        size={76}
        x={side * 370}
        y={y}
        says={says}
        speaksTo={side > 0 ? 'left' : 'right'}
      />
    </>
  );
};

/** px/s; its arrows run as fast. */
const BELT_SPEED = 53;

/**
 * One sign drives both the belt and its mirrored arrows, so they can't disagree. The mask is 52 px
 * narrower than the ledge, 148 on a belt of 200.
 */
export const Conveyor = ({ runs, ...span }: Span & { runs: 1 | -1 }) => (
  <Ledge {...span} look={{ picture: '2d/map1005/belt', height: 40 }}>
    <Belt speed={runs * BELT_SPEED} />
    <node y={-15} width={span.to - span.from - 52} height={16} scaleX={runs}>
      <Mask />
      <node width={320} height={16}>
        <Sprite path="2d/map1005/chevrons" type="tiled" />
        <Waves />
      </node>
    </node>
  </Ledge>
);

/**
 * Lit for 5.5 s, then dark for 2.
 */
export const Hologram = ({ startsAt, ...span }: Span & { startsAt: number }) => (
  <Ledge {...span} look={{ picture: '2d/map1005/hologram', height: 40 }}>
    <Blink period={7.5} on={5.5} startsAt={startsAt} />
  </Ledge>
);

interface FieldProps extends Span {
  picture: string;
  height: number;
  /**
   * Multiplies his weight. The height of a jump goes with its inverse: 0.5 doubles it, 5/3 leaves
   * three fifths.
   */
  factor: number;
}

/** `y` is its lower edge. */
export const Field = ({ picture, from, to, y, height, factor }: FieldProps) => (
  <node
    name="field"
    x={(from + to) / 2}
    y={y}
    width={to - from}
    height={height}
    anchorY={0}
    zIndex={-60}
  >
    <Sprite path={picture} type="tiled" />
    <GravityField factor={factor} />
  </node>
);

/** Circles around the point 70 px above it. */
export const Asteroid = ({ ahead, ...span }: Span & { ahead: number }) => (
  <Ledge {...span} look={{ picture: '2d/map1005/asteroid', height: 66 }}>
    <Patrol way="circle" dy={70} period={10} ahead={ahead} />
  </Ledge>
);

/**
 * Starts at `y` and falls 900 px, so a comet at 1050 ends at 150.
 */
export const Comet = ({ x, y, period }: { x: number; y: number; period: number }) => (
  <Hazard picture="2d/map1005/comet" x={x} y={y} width={34} lift={29} harm="bump">
    <Patrol way="oneWay" dy={-900} period={period} />
    <Forewarning />
  </Hazard>
);
