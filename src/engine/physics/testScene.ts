/*
 * Sets up scenes for the motion tests and lets time pass in them. `emptyScene` comes first, then
 * boxes are added to the running scene, and `run` ticks the app with a fixed frame length.
 * `rangeOf` builds on `run` to watch a value.
 */
import {
  app,
  type BodyType,
  BoxCollider,
  Component,
  Node,
  physics,
  RigidBody,
  setHost,
  TestHost,
} from '..';

/** An empty scene with physics on. */
export function emptyScene(): TestHost {
  const host = new TestHost();
  setHost(host);
  app.reset();
  physics.enabled = true;
  return host;
}

export interface Box {
  name?: string;
  type?: BodyType;
  body?: Partial<RigidBody>;
  collider?: Partial<BoxCollider>;
}

export function addBox(x: number, y: number, width: number, height: number, box: Box = {}): Node {
  const node = new Node(box.name ?? 'box');
  node.setPosition(x, y);
  // What the caller gives is spread last and so wins over the values before it.
  node.addComponent(RigidBody, { type: box.type ?? 'static', ...box.body });
  node.addComponent(BoxCollider, { width, height, ...box.collider });
  return app.scene.addChild(node);
}

/** Stands on y = 0 when put there. */
export function addHero(x = 0, y = 0): Node {
  const body = { gravityScale: 3, fixedRotation: true, bullet: true };
  // Half the height of 70, so that the node's origin lies at the feet.
  const collider = { offsetY: 35 };
  return addBox(x, y, 40, 70, { name: 'hero', type: 'dynamic', body, collider });
}

/** Ground whose top is y = 0, laid of pieces without a gap. */
export function addGround(pieces = 40): void {
  for (let i = 0; i < pieces; i++) addBox((i - pieces / 2) * 64, -32, 64, 64, { name: 'ground' });
}

export const bodyOf = (node: Node) => node.getComponent(RigidBody)!;

export class Walker extends Component {
  speed = 200;

  override update(dt: number): void {
    this.node.x += this.speed * dt;
  }
}

export function run(seconds: number, eachFrame?: () => void, rate = 60): void {
  // Rounded to whole frames: 0.1 seconds at 75 Hz are 7.5 and become 8.
  for (let i = 0; i < Math.round(seconds * rate); i++) {
    app.tick(1 / rate);
    eachFrame?.();
  }
}

/** Smallest and largest value of something over a while. */
export function rangeOf(seconds: number, read: () => number, rate = 60): [number, number] {
  let low = Number.POSITIVE_INFINITY;
  let high = Number.NEGATIVE_INFINITY;
  // Calls `read` twice a frame, which matters if it keeps state. Without any frame the range stays
  // Infinity to -Infinity.
  const note = () => {
    low = Math.min(low, read());
    high = Math.max(high, read());
  };
  run(seconds, note, rate);
  return [low, high];
}
