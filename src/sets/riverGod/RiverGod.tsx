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

/** Figures move at this share of their pace for as long as the steps take. */
export function slowly(figures: Node[], pace: number, ...steps: Action[]): Action {
  const setPace = (timeScale: number) =>
    call(() => {
      for (const figure of figures) figureOf(figure)!.timeScale = timeScale;
    });
  return seq(setPace(pace), ...steps, setPace(1));
}

/** He throws up his arms, and then holds them out. */
export const emerge = (god: Node): Action => play(god, 'idle01', 'idle02');
