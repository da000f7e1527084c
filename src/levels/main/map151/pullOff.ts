import { type Action, fadeOut, meanwhile, type Node, on, quadIn, tweenTo } from '@/engine';
import { cutScene, dragAndDrop, GROUND_Y, remark, sound, stageOf } from '@/level/kit';

/** Pixels by which it has to be pulled down. */
const PULL = 100;
const SNAP_SOUND = 203;

/** What hangs by a thread gives way under the finger, until the thread snaps. Its `landing` follows the fall. */
export function pullOff(thing: Node, onSnap: () => void, ...landing: Action[]): void {
  const snap = () => {
    const stage = stageOf(thing);
    pull.destroy();
    thing.moveInto(stage);
    onSnap();
    cutScene(
      stage,
      sound(SNAP_SOUND),
      meanwhile(on(thing.children[0], fadeOut(0.5))),
      on(thing, tweenTo(0.6, { y: GROUND_Y }).ease(quadIn)),
      ...landing,
    );
  };
  const pull = dragAndDrop(thing, {
    axis: 'y',
    onTap: () => remark(thing, '轻点！\n我的线可不结实'),
    bounds: { top: 0, bottom: -PULL },
    onMove: () => thing.y <= -PULL && snap(),
  });
}
