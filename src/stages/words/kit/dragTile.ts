import type { Node } from '@/engine';
import { type Draggable, type DragRules, dragAndDrop } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

const LIFT_SOUND = 101;
/** A tile can't be lost under the buttons or beyond the page. */
const ON_THE_PICTURE = { left: -460, right: 460, bottom: -245, top: 170 };

/** Lets the player carry a character, or a part of one. Where no target takes it, it stays. */
export const dragTile = (tile: Node, rules: DragRules = {}): Draggable =>
  dragAndDrop(tile, {
    miss: 'stay',
    bounds: ON_THE_PICTURE,
    ...rules,
    onStart() {
      mgrSound.play(LIFT_SOUND);
      rules.onStart?.();
    },
  });
