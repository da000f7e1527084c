/*
 * Builds the volcano's ledges and dangers by nesting a behaviour in a ledge, a hazard or a plain
 * node. Lava takes three layers: a masked picture, wider than the trough so that its waves show no
 * gap, a thin zone that tosses the hero, and a bare ledge that bears him in between. Spans are
 * passed on whole, so children given to a piece such as Float reach its ledge.
 */
import { Mask, Sprite } from '@/engine';
import { Picture, Waves } from '@/level/kit';
import {
  Crumble,
  Forewarning,
  Hazard,
  Ledge,
  Local,
  Milestone,
  Patrol,
  type Span,
  Tiled,
} from '@/stages/climbing/kit';
import { Eruption } from './Eruption';
import { Scalding } from './Scalding';

/**
 * Also handed to the course itself, so that rocks and course share one picture.
 */
export const KEEL = '2d/map1004/keel';

export const Rock = (span: Span) => <Ledge {...span} keel={KEEL} />;

/** A safe place where a section ends, and a lizard knows about the next. Most lie at the left wall. */
export const Camp = ({
  number,
  from = -540,
  to,
  y,
  says,
}: {
  number: number;
  from?: number;
  to: number;
  y: number;
  says: string;
}) => {
  // Milestone and lizard stand near the left end, but no further left than -440. The usual -540
  // would give -490 and becomes -440; camp 2 starts at -30 and gets 20.
  const x = Math.max(from + 50, -440);
  return (
    <>
      <Rock name={`camp${number}`} from={from} to={to} y={y} />
      <Milestone course={4} metres={number * 300} x={x} y={y} />
      <Local picture="2d/game/climbing/lizard" size={70} x={x + 70} y={y} says={says} facesRight />
    </>
  );
};

/**
 * It spreads the span first, so the crust's own look wins over one in the span.
 */
export const Crust = (span: Span) => (
  <Ledge {...span} look={{ picture: '2d/map1004/crust', height: 44 }}>
    <Crumble holds={2.4} />
  </Ledge>
);

export const Float = (span: Span) => (
  <Ledge {...span} look={{ picture: '2d/map1004/pumice', height: 78 }} />
);

/** A trough of lava; `y` is its floor. */
export const Lava = ({ from, to, y }: Span) => (
  <>
    <node
      name="lava"
      x={(from + to) / 2}
      y={y - 4}
      width={to - from}
      height={26}
      anchorY={0}
      zIndex={-1}
    >
      <Mask />
      <node y={34} width={to - from + 128} height={120} anchorY={1}>
        <Sprite path="2d/game/ground/lava128" type="tiled" />
        <Waves />
      </node>
    </node>
    <node x={(from + to) / 2} y={y - 4} width={to - from} height={12} anchorY={0}>
      <Scalding />
    </node>
    <Ledge name="trough" from={from - 20} to={to + 20} y={y} bare />
  </>
);

/** Throws whoever is above it when it blows 420 px high. */
export const Vent = ({ name, x, y }: { name: string; x: number; y: number }) => (
  <node name={name} x={x} y={y - 4} width={84} height={60} anchorY={0}>
    <Picture name="steam" path="2d/map1004/steam" y={22} anchorY={0} scale={0} />
    <Picture path="2d/map1004/vent" anchorY={0} />
    <Eruption period={3.2} on={0.7} />
  </node>
);

/**
 * `y` is where it starts; it falls 680 px, from 880 to 200 in Fireballs, and begins again at the
 * top.
 */
export const Fireball = ({ x, y, period }: { x: number; y: number; period: number }) => (
  <Hazard
    picture="2d/game/climbing/fireball"
    x={x}
    y={y}
    width={36}
    lift={20}
    harm="bump"
    waddle={4}
  >
    <Patrol way="oneWay" dy={-680} period={period} />
    <Forewarning />
  </Hazard>
);

/** Runs down the far wall, from one ledge to behind another. */
export const LavaFall = ({ x, y, height }: { x: number; y: number; height: number }) => (
  <Tiled picture="2d/map1004/fall" from={x - 30} to={x + 30} y={y} height={height} zIndex={-70} />
);
