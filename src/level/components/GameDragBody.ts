import { type Collider, physics, RigidBody, type Vec2 } from '@/engine';
import {
  ComponentBase,
  type EventTouchEx,
  NodeGroup,
  registerTouchHandler,
  Tools,
} from '@/framework';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { wobble } from '../motion/wobble';

/** Pixels that the body may dip into the ground, as it does where it stands. */
const DIP = 4;

/**
 * Lets the player carry its body: it weighs nothing and stays under the finger until he lets go. Only ground holds it
 * back: whatever was let go in there would never come out again.
 */
export class GameDragBody extends ComponentBase {
  /** For a body that hung weightless until it was first let go. */
  defaultGravityScale = 1;
  _bDraged = false;
  _tempGravityScale = 0;
  /** Way that the finger is ahead. */
  private _ahead: Vec2 = { x: 0, y: 0 };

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
      if (event.isClick()) wobble(this.node);
      this.sendMsg(GameMsgStrs[GameMsgIds.dragBodyEnd], { node: this.node });
    }
  }

  private _take(): void {
    const body = this._body;
    if (!this.enabled || !body || this._bDraged) return;
    body.linearVelocity = { x: 0, y: 0 };
    this._tempGravityScale = body.gravityScale;
    body.gravityScale = 0;
    this._ahead = { x: 0, y: 0 };
    this._bDraged = true;
  }

  /** The whole way to the finger, or along the ground that is in between. */
  private _carry(event: EventTouchEx): void {
    const { node } = this;
    const delta = event.getDelta();
    const x = this._ahead.x + delta.x;
    const y = this._ahead.y + delta.y;
    const ways = [
      { x, y },
      { x, y: 0 },
      { x: 0, y },
    ];
    const way = ways.find((each) => this._hasRoom(each)) ?? { x: 0, y: 0 };
    node.setPosition(node.x + way.x, node.y + way.y);
    this._ahead = { x: x - way.x, y: y - way.y };
  }

  private _hasRoom(way: Vec2): boolean {
    const { x, y, width, height } = Tools.calcNodeBoundingBoxToWorld(this.node, -DIP);
    const corners = [0, 1].flatMap((right) => [0, 1].map((up) => [right * width, up * height]));
    return !corners.some(([right, up]) =>
      physics
        .testPoint({ x: x + right + way.x, y: y + up + way.y })
        .some((other) => other.node !== this.node && isGround(other)),
    );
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

const isGround = ({ sensor, node }: Collider) =>
  !sensor && node.group === NodeGroup.platform && node.getComponent(RigidBody)?.type === 'static';
