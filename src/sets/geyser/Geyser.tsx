import { type PrefabChild, ref, Skeleton } from '@/engine';
import { Board } from '@/level/kit/ground/Board';
import { FromAbove } from '@/level/kit/ground/FromAbove';
import { GROUND_Y } from '@/level/measures';
import { Fountain } from './Fountain';

/** Pixels: how tall the low column is drawn, and how far below the board's surface its foam boils. */
const COLUMN = 110;
const UNDER_BOARD = 34;

interface WaterColumnProps {
  name: string;
  x?: number;
  /** Of its foot. */
  y?: number;
  /** Of its low form. */
  height?: number;
  active?: boolean;
}

/** A jet of water with foam on top. */
export const WaterColumn = ({ height = COLUMN, ...node }: WaterColumnProps) => (
  <node {...node} scale={height / COLUMN}>
    <Skeleton path="skeleton/geyser" animation="pq01" />
  </node>
);

interface GeyserProps {
  /** Ends the names `CC_nodeFountain`, `CC_nodeFountainSpine` and `CC_nodeMovePlatform`. */
  number?: number;
  x: number;
  /** Of the board's surface at rest. */
  y?: number;
  /** Pixels by which a low eruption lifts the board; a high one lifts it twice as far. */
  lift?: number;
  width?: number;
  /** Go on the mouth, which lies below the board and is large enough for a finger. */
  children?: PrefabChild;
}

/** A spring under a board. Nobody is crushed by it: the board carries only who is on top. */
export const Geyser = ({
  number = 1,
  x,
  y = GROUND_Y,
  lift = COLUMN,
  width = 130,
  children,
}: GeyserProps) => {
  const column = `CC_nodeFountainSpine${number}`;
  const platform = `CC_nodeMovePlatform${number}`;
  return (
    <>
      <node name={`CC_nodeFountain${number}`} x={x} y={y - UNDER_BOARD} width={width} height={150}>
        <Fountain column={ref(column)} platform={ref(platform)} rest={y} lift={lift} />
        {children}
      </node>
      <WaterColumn name={column} x={x} y={y - UNDER_BOARD} height={lift} active={false} />
      <Board name={platform} x={x} y={y} width={width}>
        <FromAbove />
      </Board>
    </>
  );
};
