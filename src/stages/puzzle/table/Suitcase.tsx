import { type Action, bounceOut, type Node, on, put, Sprite, scaleTo, show } from '@/engine';
import { Picture } from '@/level/kit/things/Picture';
import { edges } from '@/shell/kit/pieces';
import type { Board } from './Board';

/** Pixels of leather around the board. */
const RIM = 26;

/** An open suitcase from above. It lies behind a board and takes its size from it: `fitSuitcase`. */
export const Suitcase = ({ name }: { name: string }) => (
  <node name={name}>
    <Picture name="handle" path="2d/ui/stagePuzzle/handle" anchorY={0} />
    <node name="case" width={200} height={200}>
      <Sprite path="2d/ui/stagePuzzle/suitcase" type="sliced" insets={edges(56)} />
    </node>
  </node>
);

/** It lies above the pieces, with its origin on the hinge, and is not seen until it shuts. */
export const Lid = ({ name }: { name: string }) => (
  <node name={name} active={false} anchorY={0}>
    <Sprite path="2d/ui/stagePuzzle/lid" type="sliced" insets={edges(56)} />
    <Picture name="sticker" path="2d/ui/stagePuzzle/sticker" angle={-10} />
  </node>
);

export function shutLid(lid: Node, suitcase: Node, seconds: number): Action {
  const shell = suitcase.find('case')!;
  const { width, height } = shell;
  lid.setContentSize(width, height);
  lid.worldPosition = shell.convertToWorldSpaceAR({ x: 0, y: -height / 2 });
  lid.find('sticker')!.y = height / 2;
  return on(lid, put({ scaleY: 0 }), show(), scaleTo(seconds, 1).ease(bounceOut));
}

export function fitSuitcase(suitcase: Node, { columns, rows, cellSize }: Board): void {
  const height = rows * cellSize + 2 * RIM;
  suitcase.find('case')!.setContentSize(columns * cellSize + 2 * RIM, height);
  suitcase.find('handle')!.y = height / 2 - 8;
}
