import { type Action, call, type Node, Skeleton, seq } from '@/engine';
import { play } from '@/level/kit/actors/acting';
import { figureOf } from '@/level/kit/actors/actor';

export const GOD_SOUND = 142;

/** The old man of the river, his feet at `y`. He looks left, where the hero comes from. */
export const RiverGod = ({ name = 'CC_nodeRiverGodSpine', y = 0, scale = 1.4 }) => (
  <node name={name} y={y} scaleX={-scale} scaleY={scale} width={80} height={96} anchorY={0}>
    <Skeleton path="skeleton/rivergod" animation="idle02" />
  </node>
);

/**
 * A step: he throws up his arms, comes out of the river by `way`, and then holds them out. Meanwhile he, and whatever
 * rises with him, moves at this share of his pace.
 */
export function rise([god, ...others]: [Node, ...Node[]], pace: number, ...way: Action[]): Action {
  const setPace = (timeScale: number) =>
    call(() => {
      for (const figure of [god, ...others]) figureOf(figure)!.timeScale = timeScale;
    });
  return seq(play(god, 'idle01', 'idle02'), setPace(pace), ...way, setPace(1));
}
