import type { Node, Vec2 } from '@/engine';
import { ComponentBase, type EventTouchEx, registerTouchHandler } from '@/framework';
import type { Move } from '@/level/bases/Controls';
import { sceneOf } from '@/level/bases/levelOf';
import { popIn } from '@/level/scene/hudEntrance';
import { squeeze } from '@/level/scene/squeeze';

/** Seconds after which each pops in, as the scene's do. */
const ENTRANCE = { left: 0.6, right: 0.7, jump: 0.8, down: 0.8 };

/**
 * Makes its node one of the pads: it takes the place of the scene's, and its key works for as long as it is shown.
 * While its move is locked it still gives way under the thumb. The pad for `down` lies where the jump pad does.
 */
export class PadCopy extends ComponentBase {
  move: Move = 'jump';

  /** The scene's pad, and where in the scene it was seen last. */
  private _original: Node = null!;
  private _place: Vec2 = { x: 0, y: 0 };

  override onLoad(): void {
    super.onLoad();
    const { node, move } = this;
    const scene = sceneOf(node);
    this._original = scene.padOf(move === 'down' ? 'jump' : move);
    this._place = scene.convertToNodeSpaceAR(this._original.worldPosition);
    node.worldPosition = this._original.worldPosition;
    if (move !== 'down') scene.replacePad(move, node);
    popIn([node], ENTRANCE[move]);
    registerTouchHandler(node, this._onTouch, this);
    this.registerListeners({ MSG_VIEW_RESIZE: this._keepToCorner });
  }

  /** It goes as far as the scene's pad has gone, so that what the level did to it stays. */
  private _keepToCorner(): void {
    const { node, _place: before } = this;
    const now = sceneOf(node).convertToNodeSpaceAR(this._original.worldPosition);
    node.setPosition(node.x + now.x - before.x, node.y + now.y - before.y);
    this._place = now;
  }

  private _onTouch(event: EventTouchEx): void {
    const { node, move } = this;
    const scene = sceneOf(node);
    squeeze(node, event);
    const isTakenAway =
      event.name === 'began' && !scene.isPadHeard(move === 'down' ? 'jump' : move);
    if (!isTakenAway) scene.passOn(move, event);
  }
}
