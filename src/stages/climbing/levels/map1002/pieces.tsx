/*
 * Supplies the ledges, dangers and signs from which the stages of this mountain are put together.
 * A ledge here passes its span on to the kit and adds a look and, where it misbehaves, one child
 * that makes it slip, crumble or blink. The stages are thus left with little more than places and
 * rhythms.
 */
import { ref } from '@/engine';
import { Picture } from '@/level/kit';
import {
  Blink,
  CLOUD,
  Crumble,
  Forewarning,
  Gust,
  Hazard,
  Ledge,
  Local,
  Milestone,
  Patrol,
  Slippery,
  type Span,
} from '@/stages/climbing/kit';
import { Flutter } from './Flutter';

/**
 * Also handed to the course itself and to the shy ledge, so that these match the rocks.
 */
export const KEEL = '2d/map1002/keel';

export const Rock = (span: Span) => <Ledge {...span} keel={KEEL} />;

/** A safe place at the left wall, where a section ends and a goat knows about the next. */
export const Camp = ({
  number,
  to,
  y,
  says,
}: {
  /**
   * Makes both the name to which the scripts hop and the height on the milestone: 3 gives `camp3`
   * and 1500 metres.
   */
  number: number;
  /**
   * Right edge; the left one is fixed at -540. It has to stay to the right of the goat at -345.
   */
  to: number;
  y: number;
  says: string;
}) => (
  <>
    <Rock name={`camp${number}`} from={-540} to={to} y={y} />
    <Milestone course={2} metres={number * 500} x={-430} y={y} />
    <Local picture="2d/map1002/goat" size={78} x={-345} y={y} says={says} facesRight />
  </>
);

export const Ice = (span: Span) => (
  <Ledge {...span} look={{ picture: '2d/map1002/ice', height: 58 }}>
    <Slippery />
  </Ledge>
);

export const Crust = (span: Span) => (
  <Ledge {...span} look={{ picture: '2d/map1002/crust', height: 44 }}>
    <Crumble />
  </Ledge>
);

/** Pixels from a seat up to the wheel by which it hangs. */
export const HANGER = 119;

/**
 * Children become part of the ledge, which is how a caller adds the patrol that moves the seat,
 * hanger included.
 */
export const Seat = ({ children, ...span }: Span) => (
  <Ledge {...span} look={{ picture: '2d/map1002/seat', height: 40 }}>
    <Picture path="2d/map1002/hanger" y={-2} anchorY={0} zIndex={-1} />
    {children}
  </Ledge>
);

export const Penguin = ({ x, y, period }: { x: number; y: number; period: number }) => (
  <Hazard
    picture="2d/map1002/penguin"
    x={x}
    y={y + 24}
    width={36}
    height={48}
    lift={5}
    harm="bump"
    waddle={9}
  >
    <Patrol dx={130} period={period} turns />
  </Hazard>
);

/**
 * Looks up the gust by the name `wind`, even from a camp outside the windy section, so that name
 * must stay. The sock is anchored at its right end and streams to the left, as the wind blows.
 */
export const Windsock = ({ x, y }: { x: number; y: number }) => (
  <node x={x} y={y - 3}>
    <Picture path="2d/map1002/windsock" y={132} anchorX={1}>
      <Flutter gust={ref('wind', Gust)} />
    </Picture>
    <Picture path="2d/map1002/mast" anchorY={0} />
  </node>
);

/**
 * Gone for 5.4 - 3.8 = 1.6 s in each round; `startsAt` sets neighbours out of step.
 */
export const Mist = ({ startsAt, ...span }: Span & { startsAt: number }) => (
  <Ledge {...span} look={CLOUD}>
    <Blink period={5.4} on={3.8} startsAt={startsAt} />
  </Ledge>
);

/**
 * `y` is where it starts: from 940 it falls to 420, and then begins again at the top.
 */
export const Snowball = ({ x, y, period }: { x: number; y: number; period: number }) => (
  <Hazard picture="2d/map1002/snowball" x={x} y={y} width={32} harm="bump" spin={200}>
    <Patrol way="oneWay" dy={-520} period={period} />
    <Forewarning />
  </Hazard>
);
