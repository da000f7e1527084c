/*
 * Plays small scenes through the real frame loop and checks how bodies move together with scripts,
 * actions and direct changes to nodes. Each test builds its scene with the helpers of testScene,
 * lets time pass with `run` or `rangeOf`, and compares positions in pixels with values worked out
 * from speeds and box sizes. Tests begin in a scene emptied by `emptyScene`. Many let the scene
 * settle for a moment before they measure, so that landing does not mix into the result.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  app,
  BoxCollider,
  Component,
  clone,
  instantiate,
  jumpTo,
  moveBy,
  moveTo,
  Node,
  PolylineCollider,
  physics,
  RigidBody,
  scaleTo,
} from '..';
import { addBox, addGround, addHero, bodyOf, emptyScene, rangeOf, run, Walker } from './testScene';

beforeEach(emptyScene);

/** Expects a value to stay within a tenth of a pixel for a while. */
function expectSteady(seconds: number, read: () => number, value: number, rate = 60) {
  // Works on the extremes, so a single frame that strays is enough to fail, even if the value
  // comes back.
  const [low, high] = rangeOf(seconds, read, rate);
  expect(low).toBeGreaterThan(value - 0.1);
  expect(high).toBeLessThan(value + 0.1);
}

test('a jump is as high and as long as the levels are laid out for', () => {
  addGround();
  const hero = addHero();
  run(0.5);
  expect(bodyOf(hero).linearVelocity).toEqual({ x: 0, y: 0 });
  bodyOf(hero).linearVelocity = { x: 0, y: 550 };
  expect(bodyOf(hero).linearVelocity.y).toBe(550);
  let frames = 0;
  let top = 0;
  // The hero starts at y = 0, so the condition can only be asked after a first tick has lifted
  // him.
  do {
    app.tick(1 / 60);
    frames++;
    top = Math.max(top, hero.y);
  } while (hero.y > 1);
  // Gravity of 10 m/s² is 320 pixels/s², times the hero's scale of 3 makes 960. A start at 550
  // thus rises 550² / 960 / 2, about 157.5 pixels, and takes 2 * 550 / 960, about 1.15 seconds, up
  // and down.
  expect(top).toBeCloseTo((550 * 550) / 960 / 2, 0);
  expect(frames / 60).toBeCloseTo(1.15, 1);
});

test.each([30, 60, 75, 144])(
  'at %i Hz the hero walks evenly over seams and stands still at a wall',
  (rate) => {
    addGround();
    addBox(500, 50, 40, 100);
    const hero = addHero();
    run(0.2);
    hero.addComponent(Walker);
    let last = hero.x;
    // Two seconds at 200 pixels a second end at 400, still short of the wall, so only free walking
    // over the seams is measured.
    const [slowest, fastest] = rangeOf(
      2,
      () => {
        const way = hero.x - last;
        if (way !== 0) last = hero.x;
        // `rangeOf` reads twice a frame, and the second reading finds no way since the first. It,
        // like a frame without a physics step at 144 Hz, counts as an even stride instead of 0.
        return way || 200 / rate;
      },
      rate,
    );
    expect(slowest).toBeCloseTo(200 / rate, 1);
    expect(fastest).toBeCloseTo(200 / rate, 1);
    expect(hero.x).toBeCloseTo(400, 0);
    run(1, undefined, rate);
    // The wall's left side is at 500 - 20 = 480, and half the hero's width of 40 keeps his middle
    // at 460.
    expectSteady(1, () => hero.x, 460, rate);
    expectSteady(0.1, () => hero.y, 0, rate);
  },
);

test('pressed against a wall of blocks he jumps as high as in the open', () => {
  addGround();
  // The blocks are stacked from y = 0 to 512, so the jump of 157.5 passes the seams at 64 and 128
  // while the walker keeps pressing him against them.
  for (let i = 0; i < 8; i++) addBox(100, 32 + i * 64, 64, 64);
  const hero = addHero();
  hero.addComponent(Walker);
  run(1);
  bodyOf(hero).linearVelocity = { x: 0, y: 550 };
  expect(rangeOf(1.2, () => hero.y)[1]).toBeCloseTo(157.5, 0);
  expect(hero.y).toBeCloseTo(0, 1);
});

test('he climbs a slope without slowing down or taking off', () => {
  addGround();
  const ramp = addBox(150, -17, 400, 50, { collider: { friction: 5 } });
  ramp.angle = 20;
  const hero = addHero(160, 60);
  run(0.5);
  const [x, y] = [hero.x, hero.y];
  const walker = hero.addComponent(Walker);
  run(0.5);
  expect(hero.x - x).toBeCloseTo(100, 0);
  // Half a second at 200 pixels a second is 100 across, and a slope of 20 degrees (π / 9) lifts
  // him by 100 * tan 20°, about 36.4.
  expect(hero.y - y).toBeCloseTo(100 * Math.tan(Math.PI / 9), 0);
  walker.enabled = false;
  // Without the walker he must not slide back down the slope either.
  expectSteady(0.3, () => hero.y, hero.y);
});

test.each([
  [400, 0],
  [0, 300],
  [0, -300],
])('ground that moves by (%i, %i) carries him, and he stops with it', (x, y) => {
  const lift = addBox(0, -10, 200, 20);
  const crate = addBox(60, 20, 40, 40, { type: 'dynamic' });
  const hero = addHero();
  run(0.5);
  lift.runAction(moveBy(1, x, y));
  // Covers the whole second of the action; the half second after it shows that he stops together
  // with the lift. His feet stay 10 above its middle, half its height of 20.
  expectSteady(1, () => hero.x - lift.x, 0);
  expectSteady(0.5, () => hero.y - lift.y, 10);
  expect(crate.x - lift.x).toBeCloseTo(60, 0);
  expect(bodyOf(hero).linearVelocity).toEqual({ x: 0, y: 0 });
  hero.addComponent(Walker);
  lift.runAction(moveBy(0.3, x / 2, y / 2));
  run(0.3);
  // The crate's left side is 40 from the lift's middle, and the hero reaches it with his own
  // middle at 20. More than 20 means he walked on the moving lift and pushed the crate along.
  expect(hero.x - lift.x).toBeGreaterThan(20);
});

test('a sailing boat keeps its speed and its passenger', () => {
  const body = { gravityScale: 0 };
  // The boat is dynamic, not driven by an action, so its passenger could slow it down. With a
  // density of 100 it should still cover 500 pixels in a second.
  const boat = addBox(0, -20, 400, 40, { type: 'dynamic', body, collider: { density: 100 } });
  const hero = addHero();
  run(0.2);
  bodyOf(boat).linearVelocity = { x: 500, y: 0 };
  run(1);
  expect(boat.x).toBeCloseTo(500, 0);
  expect(hero.x - boat.x).toBeCloseTo(0, 0);
});

test('a crate is pushed evenly and stops with him', () => {
  addGround();
  const hero = addHero();
  const crate = addBox(100, 32, 64, 64, { type: 'dynamic', body: { gravityScale: 2 } });
  const walker = hero.addComponent(Walker);
  run(1);
  // 52 is half the crate (32) plus half the hero (20): they touch in every frame, with no gap and
  // no overlap that comes and goes.
  expectSteady(1, () => crate.x - hero.x, 52);
  expect(Math.abs(crate.angle)).toBeLessThan(0.1);
  const x = crate.x;
  walker.enabled = false;
  run(1);
  expect(crate.x - x).toBeLessThan(5);
});

test('a press that comes down on him does not push him through the floor', () => {
  addGround();
  const hero = addHero();
  const press = addBox(0, 200, 100, 100);
  run(0.2);
  // At y = 50 the underside of the press is level with the ground, just where the hero stands.
  // There is no room for him, so the test only asks that he sinks less than 10 pixels, and that he
  // is back on the ground once the press has gone up.
  press.runAction(moveTo(1, 0, 50));
  expect(rangeOf(2, () => hero.y)[0]).toBeGreaterThan(-10);
  press.runAction(moveTo(0.5, 0, 300));
  run(1);
  expect(hero.y).toBeCloseTo(0, 1);
});

test('an action takes a body through everything; let go, it falls from where it is', () => {
  addGround();
  addBox(-300, 200, 40, 500, { name: 'wall' });
  const hero = addHero();
  run(0.2);
  // The wall reaches from y = -50 to 450, so the arc leads straight through it, and the landing
  // point still has to be exact.
  hero.runAction(jumpTo(1, -600, 200, 100, 1));
  run(1);
  expect(hero.position).toEqual({ x: -600, y: 200 });
  run(0.2);
  // Falling from rest for 0.2 seconds takes 960 * 0.2² / 2, about 19 pixels, which leaves him near
  // 181. A downward speed left over from the action would bring him lower.
  expect(hero.y).toBeGreaterThan(170);
  run(1);
  expect(hero.y).toBeCloseTo(0, 1);
});

test('a tween of x leaves y to the jump', () => {
  addGround();
  const hero = addHero();
  run(0.2);
  hero.runAction(moveBy(1, 200, 0));
  bodyOf(hero).linearVelocity = { x: 0, y: 550 };
  // The top comes after 550 / 960, about 0.57 seconds, well inside the second that the tween runs.
  expect(rangeOf(1, () => hero.y)[1]).toBeCloseTo(157.5, 0);
  expect(hero.x).toBeCloseTo(200, 0);
});

test('a held crate goes where the finger puts it and hangs there', () => {
  addGround();
  const crate = addBox(0, 32, 64, 64, { type: 'dynamic' });
  const body = bodyOf(crate);
  run(0.2);
  body.gravityScale = 0;
  // Runs after each tick and takes away the speed that the move has given the body; otherwise the
  // crate could drift on between two moves.
  const hold = () => {
    body.linearVelocity = { x: 0, y: 0 };
  };
  for (let i = 1; i <= 30; i++) {
    crate.setPosition(crate.x + 2, crate.y + 5);
    run(1 / 60, hold);
    expect(crate.x).toBeCloseTo(2 * i);
    expect(crate.y).toBeCloseTo(32 + 5 * i, 0);
  }
  expectSteady(1, () => crate.y, crate.y);
  body.gravityScale = 2;
  run(1);
  // From y = 182 with a gravity of 640 pixels/s², the fall of 150 pixels takes about 0.7 seconds,
  // so one second is enough to land.
  expect(crate.y).toBeCloseTo(32, 0);
});

test('a far jump lands exactly and keeps the speed; another parent takes the body along', () => {
  const ball = addBox(0, 0, 20, 20, { type: 'dynamic', body: { gravityScale: 0 } });
  bodyOf(ball).linearVelocity = { x: 60, y: 0 };
  run(0.5);
  // Half a second at 60 pixels a second goes 30 further: 1030 after the jump, 1060 after the
  // change of parent.
  ball.x = 1000;
  run(0.5);
  expect(ball.x).toBeCloseTo(1030);
  const turned = app.scene.addChild(new Node());
  turned.setPosition(300, 50);
  turned.angle = 90;
  turned.scale = 2;
  // The position is local to the parent, so the world position is noted before the change and put
  // back after it.
  const place = ball.worldPosition;
  ball.parent = turned;
  ball.worldPosition = place;
  run(0.5);
  expect(ball.worldPosition.x).toBeCloseTo(1060);
  expect(bodyOf(ball).linearVelocity.x).toBeCloseTo(60);
  ball.setPosition(0, 0);
  run(0.5);
  // (0, 0) in the new parent is (300, 50) in the world. The speed belongs to the world, so neither
  // the parent's turn of 90 degrees nor its scale of 2 bends or doubles the 30 pixels.
  expect(ball.worldPosition.x).toBeCloseTo(330);
  expect(ball.worldPosition.y).toBeCloseTo(50);
});

test('a place that a script sets in every frame holds', () => {
  class Pin extends Component {
    override update() {
      this.node.setPosition(10, 20);
    }
  }
  const hook = addBox(0, 0, 20, 20, { type: 'dynamic', body: { gravityScale: 3 } });
  hook.addComponent(Pin);
  run(3);
  // One step from rest falls about 0.27 pixels. If the speed added up over three seconds, it would
  // reach 2880 pixels a second, or 48 pixels in each step.
  expect(Math.abs(hook.y - 20)).toBeLessThan(1);
});

test('shapes follow the size and scale of their node, also down to nothing and back', () => {
  addGround();
  const tree = instantiate(
    <node width={64} height={64} y={32}>
      <RigidBody />
      <BoxCollider />
    </node>,
  );
  app.scene.addChild(tree);
  run(0.5);
  tree.runAction(scaleTo(0.5, 2));
  run(1);
  // The tree rests on the ground at half its height: 64 * 2 / 2 = 64, then 32 * 2 / 2 = 32 with
  // the sides mirrored, and at last 32 / 2 = 16.
  expect(tree.y).toBeCloseTo(64, 0);
  tree.scaleX = -2;
  tree.height = 32;
  run(1);
  expect(tree.y).toBeCloseTo(32, 0);
  tree.scale = 0;
  run(0.1);
  tree.y = 40;
  tree.scale = 1;
  run(1);
  expect(tree.y).toBeCloseTo(16, 0);
});

test('fast bullets stop at a drawn line, however it was drawn', () => {
  const line = new Node();
  line.addComponent(RigidBody, { type: 'static' });
  // A zigzag of 20 short pieces from y = -100 to 100, one pixel wide.
  const points = Array.from({ length: 21 }, (_, i) => ({ x: i % 2, y: i * 10 - 100 }));
  line.addComponent(PolylineCollider, { points });
  app.scene.addChild(line);
  // At 3500 a bullet goes 58 pixels in a step, far more than its own width of 10 and the line
  // together, and in one second each would be well past the line if nothing stopped it.
  for (const speed of [1000, 1500, 3500]) {
    const body = { gravityScale: 0, bullet: true, linearVelocity: { x: speed, y: 0 } };
    const bullet = addBox(-411, 0, 10, 10, { type: 'dynamic', body });
    run(1);
    expect(bullet.x).toBeLessThan(-5);
    bullet.destroy();
  }
  const dot = new Node();
  dot.addComponent(PolylineCollider, { points: [{ x: 0, y: 0 }] });
  app.scene.addChild(dot);
  run(0.5);
  // A line of a single point has no length but must still fall like a body; half a second of plain
  // gravity takes about 40 pixels.
  expect(dot.y).toBeLessThan(-30);
});

test('a line that goes over itself again weighs as much as the same ink side by side', () => {
  const weigh = (...xs: number[]) => {
    const line = app.scene.addChild(new Node());
    line.addComponent(RigidBody);
    line.addComponent(PolylineCollider, { points: xs.map((x) => ({ x, y: 0 })) });
    // The mass is only there once the shapes have been built, which happens within a tick.
    run(0.1);
    return bodyOf(line).mass;
  };
  const once = weigh(0, 100, 200);
  // 600 pixels of ink against 200. The next line steps back by only 5, from 100 to 95, and that
  // must not add weight.
  expect(weigh(0, 100, 200, 100, 0, 100, 200) / once).toBeCloseTo(3, 1);
  expect(weigh(0, 100, 95, 200)).toBeCloseTo(once);
  const rubbed = Array.from({ length: 101 }, (_, i) => (i % 2) * 200);
  // 100 strokes of 200 pixels each are 100 times the ink; some may be lost, but not more than
  // about a third.
  expect(weigh(...rubbed) / once).toBeGreaterThan(70);
});

test('a template that is copied, shown and launched in one go flies; shown again, a body starts at rest', () => {
  const template = addBox(0, 0, 20, 20, { type: 'dynamic' });
  template.active = false;
  const shot = app.scene.addChild(clone(template));
  // Set while the copy is still inactive, so the speed has to outlast both the change of place and
  // the showing. From 500, half a second at 300 ends at 650.
  bodyOf(shot).linearVelocity = { x: 300, y: 0 };
  shot.setPosition(500, 400);
  shot.active = true;
  run(0.5);
  expect(shot.x).toBeCloseTo(650);
  shot.active = false;
  expect(bodyOf(shot).linearVelocity).toEqual({ x: 0, y: 0 });
  shot.active = true;
  run(0.5);
  expect(shot.x).toBeCloseTo(650);
});

test('forces are newtons, turning is counter-clockwise, and physics off means off', () => {
  const crate = addBox(0, 0, 32, 32, { type: 'dynamic', body: { gravityScale: 0 } });
  const body = bodyOf(crate);
  body.applyForce({ x: 60, y: 0 });
  run(1 / 60);
  // 60 newtons for 1/60 second are an impulse of 1, which gives 1 / mass metres a second, or 32 /
  // mass pixels.
  expect(body.linearVelocity.x).toBeCloseTo(32 / body.mass);
  body.angularVelocity = 90;
  run(5);
  // Angles keep counting past a full turn: 5 seconds at 90 degrees are 450, not 90.
  expect(crate.angle).toBeCloseTo(450, 0);
  physics.enabled = false;
  const angle = crate.angle;
  run(1);
  expect(crate.angle).toBe(angle);
});

test('time stands still for whoever rests, until all who asked for it have let him go on', () => {
  addGround();
  const hero = addHero();
  const cloud = app.scene.addChild(new Node('cloud'));
  cloud.addComponent(Walker);
  cloud.runAction(moveBy(1, 0, 60));
  const bird = cloud.addChild(new Node('bird'));
  bird.addComponent(Walker);
  bodyOf(hero).linearVelocity = { x: 0, y: 550 };
  run(0.25);

  const places = () => [hero, cloud, bird].flatMap(({ x, y }) => [x, y]);
  const before = places();
  // Two requests hold the scene. Calling the first wake twice must not use up the second one's
  // share.
  const wakes = [app.scene.rest(), app.scene.rest()];
  run(2);
  wakes[0]();
  wakes[0]();
  run(2);
  expect(places()).toEqual(before);

  bird.moveInto(new Node());
  expect(bird.atRest).toBe(false);
  wakes[1]();
  // A quarter of a second of flight has left 550 - 960 * 0.25 = 310, and the four seconds of rest
  // have taken nothing from it.
  expect(bodyOf(hero).linearVelocity.y).toBeGreaterThan(200);
  run(0.75);
  // 0.25 seconds before the rest and 0.75 after it make the full second of the action and of the
  // walk.
  expect(cloud.y).toBeCloseTo(60);
  expect(cloud.x).toBeCloseTo(200);
});
