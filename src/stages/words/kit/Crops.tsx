import { Lively } from '@/level/kit';
import { Drawing } from './writing';

const KINDS = ['rice', 'cabbage', 'carrot', 'corn', 'tomato'];
/** Pixels between two plants and two rows, and by which a row sticks out over the one behind it. */
const STEP = { x: 62, y: 42, wider: 6 };

interface CropsProps {
  x: number;
  /** Of the backmost row. */
  y: number;
  columns: number;
}

/** What grows on a field once it is saved; for `popIn`. */
export const Crops = ({ x, y, columns }: CropsProps) => (
  <node name="CC_nodeTian" x={x} y={y} active={false}>
    {[0, 1, 2].flatMap((row) =>
      Array.from({ length: columns }, (_, column) => (
        <node x={(column - (columns - 1) / 2) * (STEP.x + row * STEP.wider)} y={-row * STEP.y}>
          <Drawing
            picture={`2d/game/words/${KINDS[(column + 2 * row) % KINDS.length]}`}
            anchorY={0}
          >
            <Lively sway={4} />
          </Drawing>
        </node>
      )),
    )}
  </node>
);
