import { ComponentBase, type EventTouchEx, registerTouchHandler } from '@/framework';
import type { Move } from '@/level/bases/Controls';
import { popIn } from '@/level/scene/hudEntrance';
import { KeepsToCorner } from '@/level/scene/KeepsToCorner';
import { sceneOf } from '@/level/scene/sceneOf';
import { squeeze } from '@/level/scene/squeeze';

/** Seconds after which each pops in, as the scene's do. */
const ENTRANCE = { left: 0.6, right: 0.7, jump: 0.8, down: 0.8 };

/**
 * Makes its node one of the pads: it takes the place of the scene's, and its key works for as long as it is shown.
 * While its move is locked it still gives way under the thumb.
 */
export class PadCopy extends ComponentBase {
  move: Move = 'jump';

  override onLoad(): void {
    super.onLoad();
    const { node, move } = this;
    const scene = sceneOf(node);
    const original = scene.pads.of(move);
    node.worldPosition = original.worldPosition;
    scene.pads.replace(move, node);
    popIn([node], ENTRANCE[move]);
    registerTouchHandler(node, this._onTouch, this);
    node.addComponent(KeepsToCorner, { original, scene });
  }

  private _onTouch(event: EventTouchEx): void {
    const { node, move } = this;
    const scene = sceneOf(node);
    squeeze(node, event);
    const isTakenAway = event.name === 'began' && !scene.pads.isHeard(move);
    if (!isTakenAway) scene.pads.tell(move, event);
  }
}
