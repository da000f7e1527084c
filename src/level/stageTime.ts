import { Component, type Node } from '@/engine';
import { SceneBase } from '@/framework';

/** Counts the seconds that a scene lives through. */
class StageClock extends Component {
  time = 0;

  override update(dt: number): void {
    this.time += dt;
  }
}

/**
 * The clock by which whatever stands in a stage measures its spans, in seconds. It rests with the stage, and has nothing
 * to do with that of the phone. It begins when somebody first looks at it: what has never been was at `-Infinity`.
 */
export function stageTime(node: Node): number {
  let scene = node;
  while (scene.parent && !(scene instanceof SceneBase)) scene = scene.parent;
  return (scene.getComponent(StageClock) ?? scene.addComponent(StageClock)).time;
}
