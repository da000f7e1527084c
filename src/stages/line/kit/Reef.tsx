import { Crag } from './Crag';

/** Below the edge of the tallest screen. */
const SEA_BED = -400;

interface ReefProps {
  x: number;
  /** Of its flat top. */
  y: number;
  width?: number;
  stone?: Parameters<typeof Crag>[0]['stone'];
}

/** A rock that stands in the sea. It goes before the `Sea`. */
export const Reef = ({ x, y, width = 60, stone }: ReefProps) => {
  const half = width / 2;
  const height = y - SEA_BED;
  return (
    <Crag
      stone={stone}
      points={[
        [x - half - 22 - height * 0.06, SEA_BED],
        [x - half - 10, y - height * 0.3],
        [x - half - 10, y - 16],
        [x - half, y],
        [x + half, y],
        [x + half + 12, y - 24],
        [x + half + 12, y - height * 0.4],
        [x + half + 24 + height * 0.06, SEA_BED],
      ]}
    />
  );
};
