/*
 * Lays out one square as a stack of tiles, one for each state, framed by four strips that start
 * hidden. The class `vGrid` switches them through fields named like these nodes without `CC_`, so
 * both must change together.
 */
import { color, Sprite } from '@/engine';

const PICTURES = '2d/ui/stagePuzzle';

interface TileProps {
  state: number;
  tint: string;
  opacity?: number;
  /**
   * In a box of 64, the default 60 leaves 2 pixels free on each side.
   */
  size?: number;
}

/**
 * Only state 0 starts active, matching the initial `state` in `vGrid`: `setState` hides just the
 * previous tile, so another active one would stay visible.
 */
const Tile = ({ state, tint, opacity = 255, size = 60 }: TileProps) => (
  <node
    name={`CC_nodeState${state}`}
    active={state === 0}
    width={size}
    height={size}
    color={color(tint)}
    opacity={opacity}
  >
    <Sprite path={`${PICTURES}/tile`} />
  </node>
);

/** The seam of the lining; the strips of neighbours meet, also round a corner. */
const Strip = ({ side, x = 0, y = 0 }: { side: string; x?: number; y?: number }) => (
  <node
    name={`CC_nodePadding${side}`}
    active={false}
    x={x}
    y={y}
    width={x ? 3 : 71}
    height={x ? 71 : 3}
    color={color('#27405f')}
  >
    <Sprite path="2d/ui/common/singleColor" />
  </node>
);

export const vGrid = (
  <node name="vGrid" width={64} height={64}>
    <Tile state={0} tint="#fff6df" />
    <Tile state={1} tint="#5fb365" />
    <Tile state={2} tint="#4fe066" size={62} />
    <Tile state={3} tint="#5f7da3" size={56} />
    <Tile state={4} tint="#ffffff" opacity={130} size={50} />
    <Tile state={5} tint="#ffffff" opacity={50} size={50} />
    <node name="CC_nodeState6" active={false}>
      <Sprite path={`${PICTURES}/quilt`} />
    </node>
    <Strip side="Top" y={34} />
    <Strip side="Bottom" y={-34} />
    <Strip side="Left" x={-34} />
    <Strip side="Right" x={34} />
  </node>
);
