import { RigidBody } from '@/engine';
import { ComponentBase, type EventTouchEx, registerTouchHandler } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';

/** Lets the player carry its body: it weighs nothing and stays under the finger until he lets go. */
export class GameDragBody extends ComponentBase {
  /** For a body that hung weightless until it was first let go. */
  defaultGravityScale = 1;
  _bDraged = false;
  _tempGravityScale = 0;

  override onLoad(): void {
    super.onLoad();
    registerTouchHandler(this.node, this._onTouch, this);
  }

  override onDisable(): void {
    if (this._bDraged) this._letGo();
  }

  private _onTouch(event: EventTouchEx): void {
    if (event.name === 'began') this._take();
    else if (!this._bDraged) return;
    else if (event.name === 'moved') this._carry(event);
    else {
      this._letGo();
      this.sendMsg(GameMsgStrs[GameMsgIds.dragBodyEnd], { node: this.node });
    }
  }

  private _take(): void {
    const body = this._body;
    if (!body || this._bDraged) return;
    body.linearVelocity = { x: 0, y: 0 };
    this._tempGravityScale = body.gravityScale;
    body.gravityScale = 0;
    this._bDraged = true;
  }

  private _carry(event: EventTouchEx): void {
    const { x, y } = event.getDelta();
    this.node.setPosition(this.node.x + x, this.node.y + y);
  }

  private _letGo(): void {
    this._bDraged = false;
    if (this._body) this._body.gravityScale = this._tempGravityScale || this.defaultGravityScale;
  }

  private get _body(): RigidBody | null {
    return this.node.getComponent(RigidBody);
  }

  override update(): void {
    if (this._bDraged && this._body) this._body.linearVelocity = { x: 0, y: 0 };
  }
}
