import type { Node } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import { type Draggable, type DragRules, dragAndDrop, overlaps, Retort, TRIED } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

const LIFT_SOUND = 101;
/** A tile can't be lost under the buttons or beyond the page. */
const ON_THE_PICTURE = { left: -460, right: 460, bottom: -245, top: 170 };

/**
 * Lets the player carry a character, or a part of one. Where no target takes it, it stays, and who has a `Retort` there
 * answers as if he had been poked.
 */
export function dragTile(tile: Node, rules: DragRules = {}): Draggable {
  const drag = dragAndDrop(tile, {
    miss: 'stay',
    bounds: ON_THE_PICTURE,
    ...rules,
    onStart() {
      mgrSound.play(LIFT_SOUND);
      rules.onStart?.();
    },
    onMiss() {
      rules.onMiss?.();
      // It may have been used up.
      if (drag.isValid) retortAt(tile)?.node.emit(TRIED);
    },
  });
  return drag;
}

const retortAt = (tile: Node): Retort | undefined =>
  levelOf(tile)
    .getComponentsInChildren(Retort)
    .findLast(
      ({ node }) => node.activeInScene && !node.isDescendantOf(tile) && overlaps(tile, node),
    );
