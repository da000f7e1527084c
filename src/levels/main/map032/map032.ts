import { type Node, RigidBody, scaleTo } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import type { PadKey } from '@/level/scene/Pads';
import type { vGameScene } from '@/level/scene/vGameScene';

interface Pad {
  node: Node;
  move: PadKey;
  isCarried: boolean;
}

/**
 * 寸步难行 The pads crowd around the hero, who can't take a step. They work wherever they are, can be carried away,
 * and one of them makes a fine step up to the door.
 */
export class map032 extends mapBase<vGameScene> {
  nodeLeft = bind();
  nodeRight = bind();
  nodeJump = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._mind('left', this.nodeLeft);
    this._mind('right', this.nodeRight);
    this._mind('jump', this.nodeJump);
  }

  private _mind(move: PadKey, node: Node): void {
    const pad: Pad = { move, node, isCarried: false };
    this.context.gameSceneRef.pads.replace(move, node);
    registerTouchHandler(node, (event) => {
      if (event.name === 'began') this._press(pad);
      else if (event.name === 'moved') this._move(pad, event);
      else if (pad.isCarried) this._carry(pad, false);
      else this._release(pad);
    });
  }

  private _press({ node, move }: Pad): void {
    node.runAction(scaleTo(0.1, 0.9));
    this.controls.press(move);
  }

  private _release({ node, move }: Pad): void {
    node.runAction(scaleTo(0.1, 1));
    this.controls.release(move);
  }

  private _move(pad: Pad, event: EventTouchEx): void {
    if (!pad.isCarried && !event.isInClickRange()) this._carry(pad, true);
    if (!pad.isCarried) return;
    const { x, y } = event.getDelta();
    pad.node.setPosition(pad.node.x + x, pad.node.y + y);
  }

  /** In the player's hand it is no obstacle. */
  private _carry(pad: Pad, isCarried: boolean): void {
    this._release(pad);
    pad.isCarried = isCarried;
    pad.node.opacity = isCarried ? 190 : 255;
    pad.node.getComponent(RigidBody)!.enabled = !isCarried;
  }
}
