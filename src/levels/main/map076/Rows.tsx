import { BoxCollider, color, RigidBody, ref, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { AnswersTry, GROUND_Y, Retort } from '@/level/kit';
import { Piece } from './Piece';

/** Pixels; four rows are just low enough to jump onto. */
export const CELL = 36;
const COLUMNS = 11;
/** From the middle of the well to either side of it. */
export const HALF = (COLUMNS * CELL) / 2;

/** The full rows from the top down: each cell bears the number of its piece, `I` being the long one. */
const ROWS = [
  '66664I58888', //
  '33444I55777',
  '03399I51227',
  '00099I11122',
];
const COLORS = [
  '#ffa23e',
  '#c58bff',
  '#ff6b6b',
  '#7ddb6f',
  '#5f9bff',
  '#ff8fc8',
  '#5fe0e6',
  '#ffa23e',
  '#7ddb6f',
  '#bfeaff',
];
const LONG_COLOR = '#ff4d5e';
/** Rows above its place at which each three of the pieces are stuck: the lowest clear the hero's head. */
const STUCK = [3, 4, 5];

const Cell = ({ row, column, tint }: { row: number; column: number; tint: string }) => (
  <node
    name={`CC_nodeBlock${row}${String(column).padStart(2, '0')}`}
    x={(column - (COLUMNS + 1) / 2) * CELL}
    y={(row - 0.5) * CELL}
    color={color(tint)}
    group={NodeGroup.platform}
  >
    <Sprite path="2d/map076/cell" />
    <RigidBody type="static" enabled={false} />
    <BoxCollider width={CELL} height={CELL} friction={0.6} />
    <AnswersTry />
    <Retort line={'卡住了，\n纹丝不动……'} by={ref('CC_nodeRole')} />
  </node>
);

const cellsOf = (piece: string, tint: string) =>
  ROWS.flatMap((line, i) =>
    [...line].flatMap((mark, j) =>
      mark === piece ? [<Cell row={ROWS.length - i} column={j + 1} tint={tint} />] : [],
    ),
  );

/** Eleven pieces that fill four rows when all are at y 0. The last of the ten lies there already, and is of glass. */
export const Rows = () => (
  <node name="CC_nodeRows" y={GROUND_Y}>
    {COLORS.map((tint, n) => (
      <node
        name={`CC_nodeBlocks${n}`}
        y={(STUCK[Math.floor(n / 3)] ?? 0) * CELL}
        opacity={n === 9 ? 110 : 255}
      >
        <Piece />
        {cellsOf(String(n), tint)}
      </node>
    ))}
    <node name="CC_nodeBlocksCenter" active={false}>
      <Piece />
      {cellsOf('I', LONG_COLOR)}
    </node>
  </node>
);
