import { call, designView, type Joint, RigidBody, type Vec2 } from '@/engine';
import { ComponentBase, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { wobble } from '../motion/wobble';
import { CONNECT, type GameRope1 } from './GameRope1';

declare module '@/framework' {
  interface Messages {
    /** The player has torn a balloon off whatever it was tied to. */
    GAME_JOINTREF_DISABLE: Joint | null;
  }
}

/** Pixels by which a finger must pull before the balloon comes off. */
const TEAR = 10;

/** A tied balloon that the player can tear off; its loose rope ties it to the next thing it catches. */
export class GameClickBalloon1 extends ComponentBase {
  /** Its rope. */
  jointRef: Joint | null = null;
  ropeRef: GameRope1 | null = null;
  _bDraged = false;
  _tempGravityScale = 0;
  /** Its cargo is gone. */
  _bTaked = false;

  override onLoad(): void {
    super.onLoad();
    registerTouchHandler(this.node, this.onTouch, this);
    this.node.on(CONNECT, this.connect, this);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.keyTaked]]: this.onMsgGameKeyTaked });
  }

  private get _body(): RigidBody {
    return this.node.getComponent(RigidBody)!;
  }

  /** Ties the balloon to a body. */
  connect(body: RigidBody): void {
    if (!this.jointRef) return;
    this.jointRef.connectedBody = body;
    this.jointRef.enabled = true;
  }

  /** It hangs from the finger, whatever lifts it or weighs on it. */
  override lateUpdate(): void {
    if (!this._bDraged) return;
    this._body.gravityScale = 0;
    this._body.linearVelocity = { x: 0, y: 0 };
  }

  onTouch(event: EventTouchEx): void {
    if (event.name === 'began') return;
    if (event.name === 'moved') {
      if (!this._bDraged && hasPulled(event)) this._tearOff();
      const { x, y } = wayOnScreen(event);
      this.node.setPosition(this.node.x + x, this.node.y + y);
    } else if (this._bDraged) {
      this._bDraged = false;
      this._body.gravityScale = this._tempGravityScale;
    } else wobble(this.node);
  }

  private _tearOff(): void {
    const body = this._body;
    this._bDraged = true;
    body.linearVelocity = { x: 0, y: 0 };
    body.angularVelocity = 0;
    this.node.angle = 0;
    this._tempGravityScale = body.gravityScale;
    body.gravityScale = 0;
    if (this.jointRef) this.jointRef.enabled = false;
    if (this.ropeRef) this.ropeRef.bFindingTarget = true;
    this.sendMsg('GAME_JOINTREF_DISABLE', this.jointRef);
  }

  /** The key that it carried was taken: it rises alone. */
  onMsgGameKeyTaked(): void {
    const cargo = this.jointRef?.connectedBody?.node.name;
    if (!cargo || cargo !== this.ropeRef?.targetNames[0]) return;
    const body = this._body;
    this.jointRef!.enabled = false;
    body.linearVelocity = { x: 0, y: body.linearVelocity.y };
    body.angularVelocity = 0;
    this.node.runAction(call((node) => void (node.angle = 0)));
    this._bTaked = true;
  }
}

/** A mouse can leave the window. The balloon doesn't, or it would haul its cargo over the level's walls. */
function wayOnScreen(event: EventTouchEx): Vec2 {
  const [at, delta] = [event.getLocation(), event.getDelta()];
  const along = (axis: 'x' | 'y', end: number) =>
    Tools.clampf(at[axis], 0, end) - Tools.clampf(at[axis] - delta[axis], 0, end);
  return { x: along('x', designView.width), y: along('y', designView.height) };
}

function hasPulled(event: EventTouchEx): boolean {
  const from = event.getStartLocation();
  const to = event.getLocation();
  return Math.hypot(to.x - from.x, to.y - from.y) >= TEAR;
}
