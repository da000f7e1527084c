/*
 * Lays out a pool between two banks, with the door at the bottom of a narrow shaft and the egg
 * dropped in from a ufo. Two trigger layers tell the level where the egg is: the deep one says
 * that it has gone under, the one at the surface that it has come up again. The first hint stroke
 * slopes towards the shaft, and the second is a ring above it.
 */
import { color, Sprite } from '@/engine';
import { LetPenPass } from '@/level/components/LetPenPass';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  ExitDoor,
  FAR,
  Ground,
  Lively,
  Plant,
  Retort,
  Sea,
  Trigger,
} from '@/level/kit';
import { Crag, circle, EGG_RADIUS, Egg, Hint, LineStage, Ufo } from '@/stages/line/kit';

const WATER = 14;
const BANK = 96;
/**
 * The ground at this height runs 20 into both banks, from -330 where the left one ends at -310,
 * and to 284 where the right one begins at 264, so no gap opens at the corners.
 */
const BED = -262;
/** The shaft in which the door stands. */
const WELL = { from: 130, to: 264, x: 197 };

/** A layer of the water from `top` downwards, which tells the level of the egg. */
const Layer = ({
  top,
  height,
  ...trigger
}: {
  name: string;
  /**
   * The node is placed by its centre, hence the half height. CC_nodeTop has its upper edge at 34 +
   * EGG_RADIUS and is 20 high, so its lower edge is at 14 + EGG_RADIUS, where a rising egg touches
   * it as its centre reaches WATER.
   */
  top: number;
  height: number;
  /**
   * The level listens for map1 from the deep layer and for map2 from the surface layer.
   */
  msgId: GameMsgIds;
}) => (
  <Trigger {...trigger} y={top - height / 2} width={2 * FAR} height={height}>
    <LetPenPass />
  </Trigger>
);

const Swimmer = ({ picture, ...at }: { picture: string; x: number; y: number }) => (
  <node name={picture} {...at}>
    <Sprite path={`2d/map3011/${picture}`} />
    <Lively bob={5} sway={4} />
  </node>
);

/**
 * The outer node keeps its place and its size of 50 by 50, while the Swimmer inside it bobs and
 * sways.
 */
const Fish = ({ line, ...at }: { line: string | string[]; x: number; y: number }) => (
  <node name="fish" {...at} width={50} height={50}>
    <Swimmer picture="fish" x={0} y={0} />
    <AnswersTry />
    <Retort line={line} />
  </node>
);

/**
 * The ring has radius 46 around the middle of the shaft, so it spans 151 to 243 and fits between
 * the walls at 130 and 264.
 */
export const map3011 = (
  <LineStage name="map3011" title="浮力太大" place="sea" cat={[380, BANK]}>
    <Sea y={WATER} safe />
    <Fish x={-30} y={-150} line={['咕噜噜~', '别戳，我会鼓起来！']} />
    <Fish x={-90} y={-110} line="门？天天从那儿路过~" />
    <Swimmer picture="weed" x={-262} y={BED + 44} />
    <Swimmer picture="weed" x={-40} y={BED + 36} />
    <Crag
      points={[
        [0, -280],
        [34, -120],
        [52, 10],
        [76, 34],
        [WELL.from - 16, 32],
        [WELL.from, 14],
        [WELL.from, -280],
      ]}
    />
    <Ground y={BED} from={-330} to={WELL.to + 20} flush />
    <ExitDoor x={WELL.x} y={BED} />
    <Ufo x={-215} y={140} />
    <Egg />
    <node
      name="veil"
      y={WATER}
      width={2 * FAR}
      height={560}
      anchorY={1}
      color={color('#3595cf')}
      opacity={40}
    >
      <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
    </node>
    <Ground to={-310} y={BANK} depth={600} />
    <Ground from={WELL.to} y={BANK} depth={600} />
    <Plant kind="bush" x={-450} y={BANK} />
    <Plant kind="hibiscus" x={450} y={BANK} />
    <Layer name="deep" top={WATER - EGG_RADIUS - 14} height={400} msgId={GameMsgIds.map1} />
    <Layer name="CC_nodeTop" top={WATER + EGG_RADIUS + 20} height={20} msgId={GameMsgIds.map2} />
    <Hint
      first={[
        [-350, 124],
        [108, 54],
      ]}
      second={circle([WELL.x, 136], 46)}
    />
  </LineStage>
);
