/*
 * Plays a jump and a walk along tiles into a wall, and prints what it measures: height and
 * duration, the shortest and longest stride, the place of rest. Both scenes are built with `box`
 * and driven frame by frame at 60 Hz.
 */
import { beforeEach, expect, test } from 'vitest';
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

beforeEach(() => {
  setHost(new TestHost());
  app.reset();
  // Comes after the reset, because the physics' own `reset` switches it off.
  physics.enabled = true;
});

function box(
  x: number,
  y: number,
  width: number,
  height: number,
  type: BodyType,
  more: Partial<RigidBody> = {},
) {
  const node = new Node('box');
  node.setPosition(x, y);
  node.addComponent(RigidBody, { type, ...more });
  node.addComponent(BoxCollider, { width, height });
  return app.scene.addChild(node);
}

const frames = (count: number, each?: (i: number) => void) => {
  for (let i = 0; i < count; i++) {
    app.tick(1 / 60);
    each?.(i);
  }
};

test('jump', () => {
  box(0, -50, 1000, 100, 'static');
  // The box lies around the node's middle, so half the height of 70 puts the feet on the ground's
  // top at y = 0.
  const hero = box(0, 35, 40, 70, 'dynamic', {
    gravityScale: 3,
    fixedRotation: true,
    bullet: true,
  });
  frames(30);
  console.log(hero.y, hero.getComponent(RigidBody)!.linearVelocity);
  const body = hero.getComponent(RigidBody)!;
  body.linearVelocity = { x: 0, y: 550 };
  let top = 0;
  let n = 0;
  const y0 = hero.y;
  do {
    app.tick(1 / 60);
    top = Math.max(top, hero.y);
    // Counted as well to end the loop after 200 ticks if he never comes down.
    n++;
  } while (hero.y > y0 + 0.5 && n < 200);
  console.log(top - y0, n / 60);
  frames(5);
  console.log(body.linearVelocity, hero.y);
});

class Walker extends Component {
  speed = 200;
  override update(dt: number) {
    this.node.x += this.speed * dt;
  }
}

test('seams and walls', () => {
  for (let i = 0; i < 20; i++) box(i * 64, -32, 64, 64, 'static');
  box(900, 50, 40, 100, 'static');
  const hero = box(0, 35, 40, 70, 'dynamic', {
    gravityScale: 3,
    fixedRotation: true,
    bullet: true,
  });
  frames(30);
  const walker = hero.addComponent(Walker);
  let last = hero.x;
  const steps: number[] = [];
  // Four seconds at 200 are 800 pixels, short of the 860 where the wall stops him; the next 60
  // frames cover the arrival.
  frames(240, () => {
    steps.push(hero.x - last);
    last = hero.x;
  });
  console.log(Math.min(...steps), Math.max(...steps), hero.x, hero.y);
  const xs: number[] = [];
  frames(60, () => xs.push(hero.x));
  console.log(
    Math.min(...xs),
    Math.max(...xs),
    hero.y,
    hero.getComponent(RigidBody)!.linearVelocity,
  );
  walker.enabled = false;
  frames(30);
  console.log(hero.x, hero.y);
});
