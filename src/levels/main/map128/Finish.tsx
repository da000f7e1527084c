import {
  type Action,
  all,
  call,
  delay,
  fadeOut,
  jumpBy,
  jumpTo,
  Label,
  meanwhile,
  moveTo,
  type Node,
  on,
  put,
  quadIn,
  ref,
  repeat,
  rotateTo,
  scaleTo,
  seq,
  until,
} from '@/engine';
import {
  AnswersTry,
  appear,
  Figure,
  middleOf,
  Picture,
  play,
  puff,
  Retort,
  StaysInSight,
  say,
  sound,
  stageOf,
} from '@/level/kit';
import { FAR_BANK, RIVER } from './layout';
import type { map128 } from './map128';

const CRASH_SOUND = 107;

interface ArchProps {
  text: string;
  x: number;
  y: number;
  scale: number;
  /** His, to who pokes it. */
  retort: string[];
}

/** One stands at either end of the race. */
export const Arch = ({ text, retort, ...at }: ArchProps) => (
  <Picture path="2d/map128/finish" {...at} anchorY={0}>
    {/* Banner and lanterns. */}
    <node y={162} width={290} height={130}>
      <AnswersTry />
      <Retort line={retort} by={ref('CC_nodeRole')} />
      <node y={23}>
        <Label text={text} fontSize={36} />
        <StaysInSight />
      </node>
    </node>
  </Picture>
);

/** The end of the race, with those who wait there. */
export const Finish = () => (
  <node x={RIVER.to} y={FAR_BANK}>
    <Arch text="龙舟赛终点" x={300} y={-3} scale={1.18} retort={['游泳到的\n算不算？']} />
    <Figure
      name="CC_nodeFan"
      who="customer"
      skin="normal2"
      x={285}
      y={0}
      animation="dance"
      facesLeft
    />
    <Figure name="CC_nodeBoatman" who="merchant" x={385} y={0} animation="dance" facesLeft />
  </node>
);

/** When it reaches the bank it is knocked off the boat, and comes down so many pixels inland. */
const breakOff = (part: Node, inland: number, angle: number): Action =>
  seq(
    until(() => stageOf(part).convertToNodeSpaceAR(part.worldPosition).x > RIVER.to - 20),
    call(() => puff(part, middleOf(part), CRASH_SOUND, 1.3)),
    call(() => part.moveInto(stageOf(part))),
    on(part, all(jumpTo(0.8, RIVER.to + inland, FAR_BANK + 22, 220), rotateTo(0.8, angle))),
  );

/** Pixels from the drum's foot to its skin, and how high it throws him how often. */
const DRUMMED = { skin: 76, height: 85, times: 6 };

/** Where its sound is written, seen from the edge of the bank. */
const BOOM = { x: 475, y: 110 };

/** 鼓响，人飞！ It comes down under who has to pay for the boat, until he likes it. */
export function drumHimUp(level: map128): Action {
  const { nodeBoatman: man, nodeDrum: drum, nodeBoom: boom } = level;
  return seq(
    delay(0.8),
    call(() => {
      for (const part of [drum, boom]) part.moveInto(man.parent!);
    }),
    appear(drum, boom),
    on(boom, put({ ...BOOM, opacity: 0 })),
    on(drum, put({ x: man.x, y: 420, angle: 0, opacity: 255 }), moveTo(0.5, man.x, 0).ease(quadIn)),
    on(man, put({ y: DRUMMED.skin })),
    play(man, 'jingxia'),
    repeat(DRUMMED.times / 2, bounce(level)),
    play(man, 'dance'),
    repeat(DRUMMED.times / 2, bounce(level)),
  );
}

const bounce = ({ nodeBoatman: man, nodeDrum: drum, nodeBoom: boom }: map128): Action =>
  seq(
    sound(CRASH_SOUND),
    meanwhile(on(drum, scaleTo(0.08, 1.1, 0.8), scaleTo(0.15, 1, 1))),
    meanwhile(on(boom, put({ scale: 0.3, opacity: 255 }), scaleTo(0.12, 0.8), fadeOut(0.5))),
    on(man, jumpBy(0.8, 0, 0, DRUMMED.height)),
  );

/** The boat wins the race, in pieces. */
export const shipwreck = ({ nodeFigurehead, nodeStern, nodeFan, nodeBoatman }: map128): Action =>
  all(
    breakOff(nodeStern, 60, -460),
    seq(
      breakOff(nodeFigurehead, 500, -440),
      play(nodeFan, 'jingxia'),
      play(nodeBoatman, 'angry'),
      delay(0.2),
      say(nodeBoatman, '第一名！赔船！', { stays: true }),
    ),
  );
