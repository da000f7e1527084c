import { moveTo, type Node, RigidBody, scaleTo } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import type { PadKey, vGameScene } from '@/level/scene/vGameScene';
import { mgrSound } from '@/shell/sound/mgrSound';

interface Pad {
  node: Node;
  socket: Node;
  move: PadKey;
  state: 'loose' | 'carried' | 'home';
}

/** Pixels from its socket within which a pad falls into it. */
const NEAR = 90;
const CLICK_SOUND = 190;

/**
 * 寸步难行 The pads have left their sockets and crowd around the hero, who can't take a step. They still work where
 * they are; carried away they let him go, and back in their sockets they stay.
 */
export class map032 extends mapBase<vGameScene> {
  nodeLeft = bind();
  nodeRight = bind();
  nodeJump = bind();
  nodeSockets = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const [left, right, jump] = this.nodeSockets.children;
    this._mind({ move: 'left', node: this.nodeLeft, socket: left, state: 'loose' });
    this._mind({ move: 'right', node: this.nodeRight, socket: right, state: 'loose' });
    this._mind({ move: 'jump', node: this.nodeJump, socket: jump, state: 'loose' });
  }

  private _mind(pad: Pad): void {
    const scene = this.context.gameSceneRef;
    pad.socket.worldPosition = scene.padOf(pad.move).worldPosition;
    scene.replacePad(pad.move, pad.node);
    registerTouchHandler(pad.node, (event) => {
      if (event.name === 'began') this._press(pad);
      else if (event.name === 'moved') this._move(pad, event);
      else if (pad.state === 'carried') this._putDown(pad);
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
    if (pad.state === 'loose' && !event.isInClickRange()) this._pickUp(pad);
    if (pad.state !== 'carried') return;
    const { x, y } = event.getDelta();
    pad.node.setPosition(pad.node.x + x, pad.node.y + y);
  }

  /** In the player's hand it is no obstacle. */
  private _pickUp(pad: Pad): void {
    this._release(pad);
    pad.state = 'carried';
    pad.node.opacity = 190;
    pad.node.getComponent(RigidBody)!.enabled = false;
  }

  private _putDown(pad: Pad): void {
    const { node, socket } = pad;
    const isHome = Tools.pDistance(node.position, socket.position) < NEAR;
    pad.state = isHome ? 'home' : 'loose';
    node.opacity = 255;
    node.getComponent(RigidBody)!.enabled = !isHome;
    if (!isHome) return;
    node.runAction(moveTo(0.1, socket.x, socket.y));
    mgrSound.play(CLICK_SOUND);
  }
}
