import { moveTo, type Node, RigidBody, scaleTo } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import type { vGameScene } from '@/level/scene/vGameScene';
import { mgrSound } from '@/shell/sound/mgrSound';

interface Pad {
  node: Node;
  socket: Node;
  press: () => void;
  release?: () => void;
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
    const { nodeTouchLeft, nodeTouchRight, nodeTouchJump } = this.context.gameSceneRef;
    const [left, right, jump] = [nodeTouchLeft, nodeTouchRight, nodeTouchJump].map((pad, i) => {
      const socket = this.nodeSockets.children[i];
      socket.worldPosition = pad.worldPosition;
      pad.active = false;
      return { socket, state: 'loose' as const };
    });
    this._mind({ ...left, node: this.nodeLeft, press: this.leftBegin, release: this.leftEnd });
    this._mind({ ...right, node: this.nodeRight, press: this.rightBegin, release: this.rightEnd });
    this._mind({ ...jump, node: this.nodeJump, press: this.jump });
  }

  private _mind(pad: Pad): void {
    registerTouchHandler(pad.node, (event) => {
      if (event.name === 'began') this._press(pad);
      else if (event.name === 'moved') this._move(pad, event);
      else if (pad.state === 'carried') this._putDown(pad);
      else this._release(pad);
    });
  }

  private _press({ node, press }: Pad): void {
    node.runAction(scaleTo(0.1, 0.9));
    press.call(this);
  }

  private _release({ node, release }: Pad): void {
    node.runAction(scaleTo(0.1, 1));
    release?.call(this);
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
