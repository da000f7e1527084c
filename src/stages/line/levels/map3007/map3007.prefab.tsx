/*
 * Lays out a stage where three balloons, tied to one knot on a door's roof, can carry it off, and
 * hints at a long zigzag above that roof. The roof's measures drive the rest: its collider, its
 * picture, the knot and the hint's height all derive from them, so a change there moves them
 * together.
 */
import { BoxCollider } from '@/engine';
import { Balloon, EntryDoor, Ground, Picture, Plant, Prop, Retort, Walls } from '@/level/kit';
import { FLOOR, Hint, LineStage, LooseExit, type Point, StopsPen, Walker } from '@/stages/line/kit';

const DOOR_X = 230;
/** Of the flat roof that the door wears. */
const ROOF = { y: 150, width: 156, thickness: 14 };
/**
 * In the door's own coordinates: the middle of its roof's top edge.
 */
const KNOT = { x: 0, y: ROOF.y };

/**
 * The first entry is the one that speaks when any of them is tapped.
 */
const BALLOONS = [
  { name: 'red', color: 'Red', x: DOOR_X - 62, y: 118 },
  { name: 'yellow', color: 'Yellow', x: DOOR_X, y: 134 },
  { name: 'blue', color: 'Blue', x: DOOR_X + 62, y: 118 },
] as const;

/** To and fro above the door: a single line is so light that it flies along. */
const SCRIBBLE = [0, 1, 2, 3, 4, 5, 6].flatMap((layer): Point[] => {
  const y = FLOOR + ROOF.y + 25 + 15 * layer;
  const row: Point[] = [
    [DOOR_X - 70, y],
    [DOOR_X + 70, y],
  ];
  // Odd rows run backwards, so that each starts right above the end of the last and all seven make
  // one stroke: row 0 ends at x 300, and row 1 begins there.
  return layer % 2 ? row.reverse() : row;
});

const Fence = ({ x }: { x: number }) => (
  <Prop picture="fence" x={x} y={FLOOR}>
    <Retort line={['别晃，钉子要松啦', '我拦得住羊，\n拦不住气球~']} />
  </Prop>
);

/**
 * The roof's collider is centred at 150 - 14 / 2 = 143, which puts its top at 150, level with the
 * picture's.
 */
export const map3007 = (
  <LineStage name="map3007" title="门要飞走了" place="spring" cat={[-440, FLOOR + 112]}>
    <Fence x={-150} />
    <Fence x={-22} />
    <Ground name="CC_nodeGroud" y={FLOOR} />
    <Plant
      kind="treeBlossom"
      x={460}
      y={FLOOR}
      scale={2.3}
      retort={['别摇，花要掉光啦！', '门想上天，\n我可舍不得根~']}
    />
    <StopsPen x={460} y={FLOOR} height={310} />
    <Plant kind="tulip" x={80} y={FLOOR} retort={['别摘！', '我这么轻都不飞，\n它飞什么？']} />
    <Walls />
    <EntryDoor x={-440} y={FLOOR}>
      <Retort line={['别敲，我退休啦', '钉了木板，沉，\n想飞也飞不动~']} />
    </EntryDoor>
    <node name="CC_nodeQiQiu">
      {BALLOONS.map((balloon) => (
        <Balloon {...balloon} carries="CC_nodeDoorEnd" at={KNOT} rope={148} lift={11} />
      ))}
    </node>
    <LooseExit x={DOOR_X}>
      <BoxCollider
        width={ROOF.width}
        height={ROOF.thickness}
        offsetY={ROOF.y - ROOF.thickness / 2}
        density={0}
        friction={0.8}
      />
      <Retort line={['别拉我，\n我急着上天！', '一根手指头，\n压不住我~']} />
      <Picture path="2d/map3007/porch" y={ROOF.y} anchorY={1} />
    </LooseExit>
    <Walker x={-368} />
    <Hint first={SCRIBBLE} />
  </LineStage>
);
