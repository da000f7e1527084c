import { beforeEach, expect, test } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { BoxCollider, input, Node, physics, RigidBody } from '@/engine';
import { loadView } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { GROUND_Y } from '@/level/kit';
import { currentScene } from '@/play/openStage';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { bodyOf, type LineLevel, type Point, strokeCrosses, tune } from './kit';
import { MyPhysicsCollider } from './kit/MyPhysicsCollider';
import { PhysicLine } from './kit/PhysicLine';

const END_ROOM = 58;

let host: Awaited<ReturnType<typeof startHeadless>>;
let level: LineLevel;

const wait = (seconds: number) => play(host, seconds);
const onScreen = ([x, y]: Point) => [level.worldPosition.x + x, level.worldPosition.y + y] as const;

/** One point a frame, however far apart they lie. */
async function draw(...points: Point[]): Promise<Node> {
  const stroke = level.getPhysicLineNode()!;
  input.touchBegan(1, ...onScreen(points[0]));
  for (const point of points.slice(1)) {
    input.touchMoved(1, ...onScreen(point));
    await wait(1 / 60);
  }
  input.touchEnded(1, ...onScreen(points.at(-1)!));
  await wait(1 / 60);
  return stroke;
}

const placesOf = (stroke: Node) =>
  stroke
    .getComponent(PhysicLine)!
    .points.map((point) => level.convertToNodeSpaceAR(stroke.convertToWorldSpaceAR(point)));

const lowestOf = (stroke: Node) => Math.min(...placesOf(stroke).map(({ y }) => y));

const scribble = (y: number) =>
  Array.from(
    { length: 1200 },
    (_, i): Point => [-300 + 140 * Math.sin(i * 0.31), y + 60 * Math.sin(i * 0.47)],
  );

beforeEach(async () => {
  host = await startHeadless();
  await loadView('vGameLineScene');
  mgrDirector.enterScene('vGameLineScene', { stageId: END_ROOM });
  await wait(1);
  level = currentScene()!._map as LineLevel;
});

test('a finger in the ground draws nothing until it has come out', async () => {
  await draw([-300, -200]);
  await draw([-300, -200], [100, -200]);
  expect(level.drawedCount).toBe(0);
  const stroke = await draw([-300, -200], [-300, -150], [-300, -100], [-200, -100]);
  await wait(1);
  expect(lowestOf(stroke)).toBeCloseTo(GROUND_Y + 5, -0.5);
});

test('a line right along the ground lies on it, not half in it', async () => {
  const stroke = await draw([-300, GROUND_Y + 1], [-100, GROUND_Y + 1]);
  expect(lowestOf(stroke)).toBeGreaterThan(GROUND_Y + 3);
});

async function addPlank(): Promise<Node> {
  const plank = level.addChild(new Node('plank'));
  plank.addComponent(RigidBody, { type: 'static' });
  plank.addComponent(BoxCollider, { width: 100, height: 20 });
  await wait(1 / 60);
  return plank;
}

test('what is drawn into a body or behind it is missing: the stroke falls as it is', async () => {
  await addPlank();
  const line = placesOf(await draw([0, 100], [0, 40], [0, -8], [0, -60], [-150, 100]));
  expect(line.map(({ x }) => Math.round(x))).toEqual([0, 0, -150]);
});

test('a long line that is stopped at once is refused, and the next one counts', async () => {
  await addPlank();
  const stroke = await draw([-56, 0], [0, 0], [200, 0]);
  expect([placesOf(stroke), level.drawedCount]).toEqual([[], 0]);
  await draw([-56, 0], [-56, 100], [200, 100]);
  expect(level.drawedCount).toBe(1);
});

test('no stroke cuts off the corner of a plank that is in its way', async () => {
  const plank = await addPlank();
  const stroke = level.getPhysicLineNode()!;
  const cut: number[] = [];
  for (const x of [38, 40, 42, 44]) {
    input.touchBegan(1, ...onScreen([x - 30, 75]));
    for (let i = 1; i < 30; i++) {
      input.touchMoved(1, ...onScreen([x - 30 + 2 * i, 75 - 5 * i]));
      await wait(1 / 60);
    }
    const line = placesOf(stroke).map((place) => level.convertToWorldSpaceAR(place));
    const hits = line.slice(1).flatMap((place, i) => physics.rayCast(line[i], place));
    if (hits.some(({ node }) => node === plank)) cut.push(x);
    input.releaseAll();
  }
  expect(cut).toEqual([]);
});

test('a second finger neither starts the stroke over nor ends it', async () => {
  const stroke = level.getPhysicLineNode()!;
  input.touchBegan(1, ...onScreen([-300, 0]));
  input.touchBegan(2, ...onScreen([300, 100]));
  input.touchMoved(2, ...onScreen([350, 100]));
  input.touchEnded(2, ...onScreen([350, 100]));
  input.touchMoved(1, ...onScreen([-200, 0]));
  await wait(1 / 60);
  expect([placesOf(stroke).map(({ x }) => Math.round(x)), level.drawedCount]).toEqual([
    [-300, -200],
    0,
  ]);
});

test('a flick off the screen ends the stroke at the edge', async () => {
  const stroke = await draw([-300, 100], [-300, 900], [-200, 100]);
  expect(Math.max(...placesOf(stroke).map(({ y }) => y))).toBeCloseTo(
    mgrDirector.fullHeight / 2,
    -0.5,
  );
  expect(level.drawedCount).toBe(1);
});

test('a fast stroke falls through no other, whatever step it meets it in', async () => {
  await draw([-450, -110], [-450, -60], [-100, -60], [-100, -110]);
  await wait(1);
  for (const [i, x] of [-400, -330, -260, -190].entries()) {
    const stroke = await draw([x, 200 + 5 * i], [x + 40, 200 + 5 * i]);
    tune(stroke, { gravityScale: 9 });
    await wait(1);
    expect(lowestOf(stroke)).toBeGreaterThan(-70);
  }
});

test('endless scribbles have few shapes, and come to rest on each other', async () => {
  const strokes = [await draw(...scribble(-40)), await draw(...scribble(150))];
  await wait(5);
  for (const stroke of strokes) {
    expect(stroke.getComponent(MyPhysicsCollider)!._shapes(1, 1).length).toBeLessThan(100);
    expect(bodyOf(stroke).linearVelocity).toEqual({ x: 0, y: 0 });
    expect(lowestOf(stroke)).toBeGreaterThan(GROUND_Y - 10);
  }
});

test('what a stroke reports, the next one does not inherit', async () => {
  level.onFirstStroke = (stroke) => level.reportTouch(stroke, GameMsgIds.map1);
  const strokes = [await draw([-300, 0]), await draw([-200, 0])];
  expect(strokes.map((stroke) => !!stroke.getComponent(GameBodyMsg))).toEqual([true, false]);
});

function markAt(x: number, y = GROUND_Y + 5): Node {
  const mark = level.addChild(new Node('mark'));
  mark.setPosition(x, y);
  return mark;
}

test('a quick flick lies across as a line does, a crumb of ink does not', async () => {
  await draw([-300, -60], [-100, -60]);
  await draw([100, -60]);
  await wait(1);
  const [before, between, after] = [-400, 0, 200].map((x) => markAt(x));
  expect([strokeCrosses(before, between), strokeCrosses(between, after)]).toEqual([true, false]);
});

test('a post lies on the button on which it stands', async () => {
  await draw([-200, GROUND_Y + 10], [-200, GROUND_Y + 90]);
  await wait(1);
  expect(strokeCrosses(markAt(-200, GROUND_Y + 30), markAt(-200))).toBe(true);
});
