import {
  type Collider,
  Component,
  type Contact,
  Graphics,
  input,
  type Joint,
  type Node,
  NodeTouch,
  RigidBody,
  type Skeleton,
  Sprite,
  type TouchEvent,
} from '@/engine';

/** px/s */
const STEP = 200;
const JUMP = 550;

/** Walks and jumps with the arrow keys. */
export class Walker extends Component {
  figure: Skeleton | null = null;
  private _side = 0;
  private _stands = false;

  override update(dt: number): void {
    const side = Number(input.isKeyDown('right')) - Number(input.isKeyDown('left'));
    this.node.x += side * STEP * dt;
    if (side !== this._side) this._turn(side);
    if (this._stands && input.isKeyDown('up')) this._jump();
    this._stands = false;
  }

  override onPreSolve({ normal }: Contact): void {
    if (normal.y < -0.7) this._stands = true;
  }

  private _turn(side: number): void {
    this._side = side;
    this.figure?.setAnimation(side ? 'walk' : 'idle');
    if (side && this.figure) this.figure.node.scaleX = side;
  }

  private _jump(): void {
    const body = this.node.getComponent(RigidBody)!;
    body.linearVelocity = { x: body.linearVelocity.x, y: JUMP };
  }
}

/** Looks different once somebody who walks has touched it. */
export class Door extends Component {
  openPicture = '';

  override onBeginContact(_contact: Contact, _self: Collider, other: Collider): void {
    if (other.node.getComponent(Walker)) this.node.getComponent(Sprite)!.path = this.openPicture;
  }
}

/** Goes down under a thing of that name, and lets go what it held. */
export class Button extends Component {
  thing = '';
  pressedPicture = '';
  holds: Joint | null = null;

  override onBeginContact(_contact: Contact, _self: Collider, other: Collider): void {
    if (other.node.name !== this.thing) return;
    this.node.getComponent(Sprite)!.path = this.pressedPicture;
    this.holds?.destroy();
  }
}

/** Follows the finger from side to side. */
export class Draggable extends Component {
  from = 0;
  to = 0;

  override onEnable(): void {
    this.node.on(NodeTouch.move, this._follow, this);
  }

  override onDisable(): void {
    this.node.off(NodeTouch.move, this._follow, this);
  }

  private _follow(touch: TouchEvent): void {
    this.node.x = Math.min(Math.max(this.node.x + touch.getDeltaX(), this.from), this.to);
  }
}

/** Keeps a node in the middle of the picture; goes on its camera. */
export class Follower extends Component {
  target: Node | null = null;
  from = 0;
  to = 0;

  override lateUpdate(): void {
    if (this.target) this.node.x = Math.min(Math.max(this.target.x, this.from), this.to);
  }
}

/** Strings from the lower ends of some nodes to the upper end of another one. */
export class Strings extends Component {
  ends: Node[] = [];
  load: Node | null = null;

  override lateUpdate(): void {
    const strings = this.node.getComponent(Graphics)!;
    strings.clear();
    strings.lineWidth = 3;
    for (const { x, y, height } of this.ends) {
      strings.moveTo(x, y - height / 2);
      strings.lineTo(this.load!.x, this.load!.y + this.load!.height / 2);
    }
    strings.stroke();
  }
}
