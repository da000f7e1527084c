/*
 * Plays short scenes with the real hero in a headless host, and reads the results from his
 * animation, his place and the end events. Each test first awaits `enter`, which builds the level
 * and fills `level`, `role` and `hero`; then it starts scenes or holds keys, lets time run with
 * `pass`, and compares. Nothing moves between two calls of `pass`, so what is read right after a
 * command shows its immediate effect.
 */
import { beforeEach, expect, test } from 'vitest';
import { play as pass, startHeadless } from '@/app/headless';
import { app, Camera, instantiate, Node, type PrefabElement, RigidBody } from '@/engine';
import { GameHero } from '@/level/hero/GameHero';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { screen } from '@/shell/frame/screen';
import { mgrSound } from '@/shell/sound/mgrSound';
import * as kit from '..';

const { Crate, cutScene, Deadly, ExitDoor, Figure, GROUND_Y, Ground, Hero, Prop } = kit;

let host: Awaited<ReturnType<typeof startHeadless>>;
let level: Node;
let role: Node;
let hero: GameHero;
let ends: string[];

beforeEach(async () => {
  host = await startHeadless();
  ends = [];
  // Both ends go into one list, so a test also notices a second end or the wrong one.
  for (const end of ['GAME_END', 'GAME_DEAD']) app.events.on(end, () => ends.push(end));
});

async function enter(...things: PrefabElement[]): Promise<void> {
  const prefab = (
    <node>
      <Ground />
      {things}
      <Hero x={0} />
    </node>
  );
  level = mgrDirector.getSceneRoot().addChild(instantiate(prefab));
  // The camera's layer is the level, which is where `stageOf` stops climbing.
  mgrDirector.getSceneRoot().addChild(new Node()).addComponent(Camera, { layer: level });
  hero = level.getComponentInChildren(GameHero)!;
  role = hero.node;
  await pass(host, 0.3);
}

const shown = () => hero.spineRef.getCurAnimation();

test('who is knocked down in the air stays down when he lands, until he gets up', async () => {
  await enter();
  hero.rightBegin();
  hero.jump();
  await pass(host, 0.3);
  cutScene(level, kit.knockDown(role));
  await pass(host, 0.1);
  // Taken once he has been knocked down, so that the two seconds of walking left that follow must
  // not move him at all.
  const { x } = role;
  hero.leftBegin();
  await pass(host, 2);
  hero.jump();
  expect([shown(), role.x, hero.jumpCount]).toEqual(['daodi2', expect.closeTo(x), 0]);
  cutScene(level, kit.getUp(role));
  await pass(host, 0.1);
  hero.leftBegin();
  expect(shown()).toBe('walk');
});

// The door at -90 lies on his way out to the left, so he passes it without a GAME_END.
test('who is flung through the exit does not win, and leaves the picture with what he wore', async () => {
  await enter(<ExitDoor x={-90} />, <Prop name="hat" picture="pot" x={200} />);
  const hat = level.find('hat')!;
  cutScene(level, kit.wear(role, hat), kit.fling(role), kit.lose(0.8));
  await pass(host, 1.4);
  expect([ends, shown()]).toEqual([['GAME_DEAD'], 'flung']);
  expect(role.x).toBeLessThan(-screen.fullWidth / 2);
  expect(hat.worldPosition.y).toBeGreaterThan(screen.height);
});

test('a load raises his arms and keeps him on the ground, however it leaves him', async () => {
  await enter(<Crate name="box" x={150} push />);
  const box = level.find('box')!;
  cutScene(level, kit.carry(role, box));
  await pass(host, 0.5);
  hero.rightBegin();
  hero.jump();
  await pass(host, 0.5);
  expect([shown(), hero.jumpCount, kit.carriedBy(role)]).toEqual(['banzhuan_walk', 0, box]);
  // His origin is at his feet, so this says that the box is held above him, not pushed along.
  expect(box.worldPosition.y - role.worldPosition.y).toBeGreaterThan(70);
  cutScene(level, kit.putDown(box, level, { x: -200, y: 0 }));
  await pass(host, 1.5);
  // The key to the right is still held, so without the load his usual walk shows at once.
  expect([shown(), box.getComponent(RigidBody)!.enabled]).toEqual(['walk', true]);
  hero.jump();
  expect(hero.jumpCount).toBe(1);
});

test('a second thing to wear sends the first to the ground ahead of him, as it was', async () => {
  await enter(<Prop name="a" picture="pot" x={200} />, <Prop name="b" picture="rock" x={300} />);
  const [a, b] = [level.find('a')!, level.find('b')!];
  // Wearing `b` a second time must change nothing: it may not throw itself off.
  cutScene(level, kit.face(role, 'left'), kit.wear(role, a), kit.wear(role, b), kit.wear(role, b));
  await pass(host, 1);
  expect([kit.wornBy(role), a.parent]).toEqual([b, level]);
  // He looks left from x 0, so ahead means a negative x; dividing by ten accepts about -155 to
  // -145.
  expect([Math.round(a.x / 10), a.y, a.angle, a.scaleY]).toEqual([-15, GROUND_Y, 0, 1]);
});

test('he rides with his seat, and stands on his own feet again after it', async () => {
  await enter(<Prop name="sofa" picture="log" x={200} />);
  const sofa = level.find('sofa')!;
  cutScene(level, kit.seat(role, sofa, { y: 60 }));
  await pass(host, 1);
  sofa.x = -200;
  hero.rightBegin();
  await pass(host, 1);
  // His place is the offset given to `seat`, and neither the sofa's leap from 200 to -200 nor the
  // held key alters it.
  expect([shown(), role.position]).toEqual(['shafa_idle', { x: 0, y: 60 }]);
  cutScene(level, kit.unseat(role));
  await pass(host, 1);
  expect([shown(), role.parent, Math.round(role.x)]).toEqual(['idle', level, -200]);
  expect(Math.abs(role.y - GROUND_Y)).toBeLessThan(2);
});

test('a stopped scene leaves nobody walking, speaking or sounding, and ends nothing', async () => {
  await enter(<Figure who="girl" x={300} />);
  const girl = level.find('girl')!;
  const talk = kit.say(girl, ['一', '二', '三']);
  const scenes = [
    cutScene(level, kit.withLoop(115, kit.walkTo(role, -400)), kit.win()),
    cutScene(level, talk),
  ];
  // At 200 px/s he is halfway to -400 after one second. The three more seconds below would bring
  // him there, and on to `win`, if stopping failed.
  await pass(host, 1);
  const state = () => [shown(), kit.isSpeaking(girl), mgrSound.isSoundPlaying(115), hero.bHelpless];
  expect([...state(), kit.facingOf(role)]).toEqual(['walk', true, true, true, -1]);
  for (const scene of scenes) scene.stop();
  await pass(host, 3);
  // `walkTo` gives back the helplessness that it found, here false, and drops its pose even when
  // it is stopped.
  expect([...state(), ends]).toEqual(['idle', false, false, false, []]);
  expect(Math.abs(role.x + 200)).toBeLessThan(8);
});

test('a loop ends with its level', async () => {
  await enter();
  cutScene(level, kit.withLoop(115, kit.walkTo(role, -400)));
  await pass(host, 0.5);
  level.destroy();
  // No time passes after `destroy`, so the sound has to end within that call.
  expect(mgrSound.isSoundPlaying(115)).toBe(false);
});

// Speakers far to the right, beyond the left edge of even a 1408 wide screen, and high up: the
// bubble has to be moved back in from each.
test.each([
  { x: 500, y: GROUND_Y },
  { x: -900, y: GROUND_Y },
  { x: 0, y: 190 },
])('the bubble of a mirrored speaker at %o is readable and on the screen', async (at) => {
  await enter(<Figure who="girl" {...at} facesLeft />);
  cutScene(level, kit.say(level.find('girl')!, '今天的天气真好，我们一起出去玩吧！'));
  await pass(host, 0.8);
  const bubble = app.scene.find('bubble')!;
  const { xMin, xMax, yMax } = bubble.getOwnBoxToWorld();
  // A negative value would mirror the text, as the speaker himself is mirrored.
  expect(bubble.worldTransform.a).toBe(1);
  expect([xMin > 0, xMax < screen.width, yMax < screen.height]).toEqual([true, true, true]);
  await pass(host, 1);
  expect(bubble.isValid).toBe(false);
});

test.each([
  { thing: <Deadly harm="burn" x={100} y={-100} />, shows: 'burnt' },
  { thing: <kit.Spikes x={150} />, shows: 'stung' },
  { thing: <ExitDoor x={100} />, shows: 'goingIn' },
])('at the end he stops and shows it: $shows', async ({ thing, shows }) => {
  await enter(thing);
  hero.rightBegin();
  await pass(host, 2);
  // Two seconds at his pace would take him to about 400, so staying below 101 means that he was
  // stopped; at the exit he is drawn to the door's own x, 100.
  expect([shown(), role.x < 101]).toEqual([shows, true]);
});
