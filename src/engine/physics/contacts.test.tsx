/*
 * Builds small scenes, lets them run for a stretch of game time and checks what contact hooks,
 * joints and ray queries report or do. Two module variables are shared and made new before each
 * test: `host`, whose `complaints` collect what hooks throw, and `heard`, to which `Ear` writes in
 * the order of the calls. Where a test cares only about later touches, it lets things settle first
 * and adds the `Ear` or empties `heard` afterwards. One-off reactions go through `atFirstTouch`,
 * which replaces a hook on a single `Ear`.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  app,
  BoxCollider,
  type Collider,
  Component,
  type Contact,
  clone,
  moveTo,
  Node,
  physics,
  RevoluteJoint,
  RigidBody,
  RopeJoint,
  type TestHost,
} from '..';
import { addBox, addGround, addHero, bodyOf, emptyScene, run, Walker } from './testScene';

let host: TestHost;

beforeEach(() => {
  host = emptyScene();
  heard = [];
});

/**
 * `Ear` looks this variable up at each call, so a test may assign a new array in the middle to
 * forget what came before.
 */
let heard: string[];

/** Writes down what its node touches. */
class Ear extends Component {
  override onBeginContact(_contact: Contact, _self: Collider, other: Collider) {
    heard.push(`in ${other.node.name}`);
  }
  override onEndContact(_contact: Contact, _self: Collider, other: Collider) {
    heard.push(`out ${other.node.name}`);
  }
}

/** Does something at the first touch. */
function atFirstTouch(node: Node, act: (contact: Contact, other: Collider) => void): void {
  const ear = node.addComponent(Ear);
  // An own property hides the method of the class, so this ear no longer writes "in" lines; its
  // "out" lines still go to `heard`.
  ear.onBeginContact = (contact, _self, other) => {
    // Emptied before `act` runs: even when `act` throws or brings about another touch, it isn't
    // run a second time.
    ear.onBeginContact = () => {};
    act(contact, other);
  };
}

const sensor = { collider: { sensor: true } };

test('both sides hear of a landing before it slows the body down, each with its own normal', () => {
  const floor = addBox(0, -10, 200, 20, { name: 'floor' });
  const hero = addHero(0, 100);
  const normals: number[] = [];
  let speed = 0;
  atFirstTouch(hero, ({ normal, points }) => {
    normals.push(normal.y);
    // Read inside the hook, while the fall is still unbraked; after the landing it would be near 0
    // and the check for less than -400 would fail.
    speed = bodyOf(hero).linearVelocity.y;
    expect(points[0].y).toBeCloseTo(0, 0);
  });
  atFirstTouch(floor, ({ normal }) => normals.push(normal.y));
  run(1);
  // Sorted because either side may be told first.
  expect(normals.sort()).toEqual([-1, 1]);
  expect(speed).toBeLessThan(-400);
});

test('things that only scripts move are heard when they touch', () => {
  const plate = addBox(0, 0, 50, 50, { name: 'plate' });
  plate.addComponent(Ear);
  addBox(200, 0, 50, 50, { name: 'guest' });
  const cloud = addBox(-200, 0, 50, 50, { name: 'cloud', ...sensor });
  run(0.1);
  // Both boxes are 50 wide, so they meet once the plate's centre has come to x = 150, well before
  // the action ends at 200.
  plate.runAction(moveTo(0.5, 200, 0));
  run(0.6);
  plate.x = 0;
  run(0.1);
  cloud.x = 0;
  run(0.1);
  expect(heard).toEqual(['in guest', 'out guest', 'in cloud']);
});

test.each<[string, (door: Node) => void]>([
  ['comes', () => addBox(0, 30, 50, 50, { name: 'door', ...sensor })],
  ['is shown', (door) => door.setPosition(0, 30)],
])('who sleeps where a door %s is in it', (_how, change) => {
  addGround();
  const hero = addHero();
  const door = addBox(300, 30, 50, 50, { name: 'door', ...sensor });
  run(3);
  hero.addComponent(Ear);
  // In the first case a second door of the same name appears over the hero, while this one comes
  // back at x = 300, out of his reach. In the second case this one is moved while hidden. Either
  // way one "in door" is right.
  door.active = false;
  change(door);
  door.active = true;
  run(0.1);
  expect(heard).toEqual(['in door']);
});

test('a sensor that jumps to its node wakes who rests there, also from within a hook', () => {
  addGround();
  const hero = addHero();
  run(2);
  const sword = addBox(500, 500, 20, 20, { name: 'sword', ...sensor });
  hero.addComponent(Ear);
  run(0.1);
  const jump = (x: number, y: number) => {
    sword.setPosition(x, y);
    bodyOf(sword).jumpToNode();
  };
  jump(0, 40);
  run(0.1);
  expect(heard).toEqual(['in sword']);
  const stone = addBox(300, 60, 20, 20, { type: 'dynamic' });
  // The jump is asked for in the middle of a physics step. Had it been lost, the stone would lie
  // on the ground instead of still falling from 900.
  atFirstTouch(stone, () => {
    stone.setPosition(300, 900);
    bodyOf(stone).jumpToNode();
  });
  run(0.7);
  expect(stone.y).toBeGreaterThan(800);
});

test('who is put from one door into another enters before he leaves', () => {
  addBox(0, 50, 100, 100, { name: 'first', ...sensor });
  addBox(1000, 50, 100, 100, { name: 'second', ...sensor });
  const hero = addHero();
  // Without weight he stays at y = 0 until he is moved, so nothing but the change of x can end the
  // first touch.
  bodyOf(hero).gravityScale = 0;
  hero.addComponent(Ear);
  run(0.1);
  hero.x = 1000;
  // The doors span -50 to 50 and 950 to 1050, so he is never in both; still the new touch has to
  // be told before the old one ends.
  run(1 / 60);
  expect(heard).toEqual(['in first', 'in second', 'out first']);
});

test.each<[string, (other: Node) => void, string[]]>([
  [
    'hidden',
    (other) => {
      other.active = false;
    },
    ['out box'],
  ],
  ['destroyed', (other) => other.destroy(), ['out box']],
  ['bodiless', (other) => other.removeComponent(RigidBody), ['out box']],
  ['without its shape', (other) => other.removeComponent(BoxCollider), ['out box']],
  [
    'a sensor',
    (other) => {
      const collider = other.getComponent(BoxCollider)!;
      // Solid and sensor count as different touches, so the old one ends and a new one begins. A
      // mere change of size, also made with `apply`, must go unheard.
      collider.sensor = true;
      collider.apply();
    },
    ['out box', 'in box'],
  ],
  [
    'larger',
    (other) => {
      const collider = other.getComponent(BoxCollider)!;
      collider.width = 300;
      collider.apply();
    },
    [],
  ],
  [
    'dynamic',
    (other) => {
      bodyOf(other).type = 'dynamic';
    },
    [],
  ],
])('a touch that began is told to end when the other one is %s', (_what, change, told) => {
  const box = addBox(0, -10, 200, 20);
  const hero = addHero();
  hero.addComponent(Ear);
  run(0.2);
  expect(heard).toEqual(['in box']);
  // Drops the "in box" of the landing, so that only what the change causes is compared.
  heard = [];
  change(box);
  run(1 / 60);
  expect(heard).toEqual(told);
});

test('a hook may destroy its own node and launch a copy', () => {
  addGround();
  const template = addBox(0, 300, 20, 20, { name: 'shot', type: 'dynamic' });
  template.active = false;
  const bomb = addBox(0, 100, 30, 30, { type: 'dynamic' });
  let shot!: Node;
  atFirstTouch(bomb, () => {
    shot = app.scene.addChild(clone(template));
    shot.setPosition(500, 400);
    shot.active = true;
    bodyOf(shot).linearVelocity = { x: 300, y: 0 };
    bomb.destroy();
  });
  run(1);
  expect(bomb.isValid).toBe(false);
  // Measured from here because the moment of launch isn't known exactly; 300 px/s for 0.1 s make
  // 30 px.
  const x = shot.x;
  run(0.1);
  expect(shot.x - x).toBeCloseTo(30);
  expect(host.complaints).toEqual([]);
});

test('a hook may move its node, hide it, stop it or let it through, and may fail', () => {
  addGround();
  // Boxes 30 wide stand 80 apart, so they meet the ground but not each other. One that lands as
  // usual rests with its centre at y = 15.
  const [moved, hidden, stuck, ghost, broken] = [0, 1, 2, 3, 4].map((i) =>
    addBox(i * 80, 60, 30, 30, { type: 'dynamic' }),
  );
  atFirstTouch(moved, () => moved.setPosition(0, 900));
  atFirstTouch(hidden, () => {
    hidden.active = false;
  });
  atFirstTouch(stuck, () => {
    bodyOf(stuck).type = 'static';
  });
  // Not a one-off like the others: planck enables a contact again with each step, so it has to be
  // disabled each time for the box to sink through.
  ghost.addComponent(Ear).onPreSolve = (contact) => {
    contact.disabled = true;
  };
  atFirstTouch(broken, () => {
    throw new Error('on purpose');
  });
  run(0.7);
  expect(moved.y).toBeGreaterThan(800);
  expect(hidden.y).toBeLessThan(30);
  expect(stuck.y).toBeCloseTo(15, 0);
  expect(ghost.y).toBeLessThan(0);
  expect(broken.y).toBeCloseTo(15, 0);
  // Only `broken` throws, and only once, since its hook was emptied first; its landing at 15 shows
  // that the step went on regardless.
  expect(host.complaints).toHaveLength(1);
});

test('a hook may change the scene', () => {
  addGround();
  const stone = addBox(0, 0, 10, 10, { type: 'dynamic' });
  const next = new Node('next');
  next.addChild(stone);
  atFirstTouch(addHero(0, 50), () => app.runScene(next));
  run(1);
  // Nothing in the new scene holds the stone, so its fall shows that the physics runs on after a
  // change of scene in mid-step.
  expect(stone.y).toBeLessThan(-10);
  expect(host.complaints).toEqual([]);
});

test('a collider with many shapes is one thing to touch, and seams are none', () => {
  addGround();
  const hero = addHero();
  const normals = new Set<number>();
  // Seen from the hero, ground below has the normal -1. Bumping into the side of a piece at a seam
  // would add a 0 to the set.
  hero.addComponent(Ear).onBeginContact = ({ normal }) => normals.add(Math.round(normal.y));
  hero.addComponent(Walker);
  run(3);
  expect([...normals]).toEqual([-1]);
});

test('a rope holds while both ends are there and it is switched on', () => {
  const hook = addBox(0, 500, 20, 20);
  const ball = addBox(90, 500, 20, 20, { type: 'dynamic' });
  // The length is given because 0 would take the distance at the moment of tying. So the ball,
  // more than 110 away after its free fall, has to be pulled back to 100.
  const rope = ball.addComponent(RopeJoint, { connectedBody: bodyOf(hook), maxLength: 100 });
  const length = () => Math.hypot(ball.x - hook.x, ball.y - hook.y);
  run(1);
  expect(length()).toBeCloseTo(100, 0);
  rope.enabled = false;
  run(0.5);
  expect(length()).toBeGreaterThan(110);
  rope.enabled = true;
  run(1);
  expect(length()).toBeCloseTo(100, 0);
  hook.active = false;
  run(0.5);
  expect(length()).toBeGreaterThan(110);
});

test('a plank turns about its nail as far as it may, and falls without it', () => {
  // A sensor, since the plank lies across the nail and a solid one would push it away.
  const nail = addBox(-90, 0, 10, 10, sensor);
  const plank = addBox(0, 0, 200, 20, { type: 'dynamic' });
  const anchor = { x: -90, y: 0 };
  const limits = { enableLimit: true, lowerAngle: -45, upperAngle: 0 };
  plank.addComponent(RevoluteJoint, { connectedBody: bodyOf(nail), anchor, ...limits });
  run(3);
  expect(Math.abs(plank.angle + 45)).toBeLessThan(2);
  nail.destroy();
  run(1);
  // At -45 degrees the centre, 90 px from the nail, hangs at about y = -64; below -150 the plank
  // must have come loose.
  expect(plank.y).toBeLessThan(-150);
});

test('a ray finds what lies on its way, the nearest first, as soon as it is there', () => {
  addBox(100, 0, 20, 100, { name: 'near' });
  addBox(300, 0, 20, 100, { name: 'far', ...sensor });
  // Asked before any `run`: queries have to know new nodes without waiting for a step.
  const hits = physics.rayCast({ x: 0, y: 0 }, { x: 500, y: 0 });
  expect(hits.map((hit) => hit.node.name)).toEqual(['near', 'far']);
  expect(hits[0].point.x).toBeCloseTo(90, 0);
  expect(physics.testPoint({ x: 300, y: 0 })[0].node.name).toBe('far');
  expect(physics.rayCast({ x: 5, y: 5 }, { x: 5, y: 5 })).toEqual([]);
});
