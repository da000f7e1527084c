import { type Node, Sprite } from '@/engine';
import { edges } from '@/shell/kit/pieces';
import type { Board } from './Board';

/** Pixels of leather around the board. */
const RIM = 26;

/** An open suitcase from above. It lies behind a board and takes its size from it: `fitSuitcase`. */
export const Suitcase = ({ name }: { name: string }) => (
  <node name={name}>
    <node name="handle" anchorY={0}>
      <Sprite path="2d/ui/stagePuzzle/handle" />
    </node>
    <node name="case" width={200} height={200}>
      <Sprite path="2d/ui/stagePuzzle/suitcase" type="sliced" insets={edges(56)} />
    </node>
  </node>
);

export function fitSuitcase(suitcase: Node, { columns, rows, cellSize }: Board): void {
  const height = rows * cellSize + 2 * RIM;
  suitcase.find('case')!.setContentSize(columns * cellSize + 2 * RIM, height);
  suitcase.find('handle')!.y = height / 2 - 8;
}
