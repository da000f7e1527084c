/*
 * Runs a bare level without a hero to check how strokes, surfaces and the countdown depend on each
 * other, and checks separately how a hint is counted. `LineLevel` writes its callbacks into the
 * shared `ends`, so their order can be compared, and `play` moves the game's time on.
 */
import { beforeEach, expect, test } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { Label, Node, PolylineCollider, RigidBody } from '@/engine';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { prepareHint } from './hintOverlay';
import type { LevelContext } from './LevelContext';
import { mapBase } from './mapBase';

let host: Awaited<ReturnType<typeof startHeadless>>;
let ends: string[];

class LineLevel extends mapBase {
  override canDrawCount = 2;
  override waitTime = 6;

  override _getResourceName(): string {
    return '';
  }
  override onDrawEndCallback(): void {
    // Runs before the surface is replaced, so this names the stroke just finished.
    ends.push(`stroke on ${this.getPhysicLineNode()!.name}`);
  }
  override onTimeOverCallback(): void {
    ends.push('time over');
  }
}

beforeEach(async () => {
  host = await startHeadless();
  ends = [];
});

function open(): LineLevel {
  const root = mgrDirector.getSceneRoot();
  const node = (name: string) => root.addChild(new Node(name));
  // Holds only what these tests touch; `cancelUserControl`, for one, would fail without a
  // `gameSceneRef`.
  const context = {
    stageId: 1,
    camera: node('camera'),
    physicLineNode: node('surface1'),
    labelTime: node('time').addComponent(Label),
  };
  return root.addChild(new LineLevel(context as unknown as LevelContext));
}

test('strokes are counted, each gets a clean surface, and the first one starts the clock', async () => {
  const level = open();
  const { context } = level;
  const label = context.labelTime!;
  await play(host, 0.1);
  expect(label.node.active).toBe(false);

  const drawn = context.physicLineNode!;
  drawn.addComponent(PolylineCollider, { points: [{ x: 0, y: 0 }] });
  level.sendMsg('GAME_DRAW_LINE_END');
  const second = context.physicLineNode!;
  expect(second).not.toBe(drawn);
  expect([second.getComponent(PolylineCollider), second.getComponent(RigidBody)]).toEqual([
    null,
    null,
  ]);
  // The clock already runs, but 6 seconds are left and the label shows from 5 on.
  expect(label.node.active).toBe(false);

  // Whoever presses a pad in a level without a hero disturbs nothing.
  level.leftBegin();
  level.jump();
  context.camera.x = 300;
  await play(host, 1.1);
  expect(second.x).toBe(300);
  expect([label.node.active, label.text]).toEqual([true, '5']);

  second.name = 'surface2';
  // The second of two strokes: no new surface follows, and the running clock isn't started again.
  level.sendMsg('GAME_DRAW_LINE_END');
  expect(context.physicLineNode).toBe(second);
  // 1.1 and 4.8 seconds make 5.9, just short of the sixth tick; the next 0.3 pass it.
  await play(host, 4.8);
  expect(ends).toEqual(['stroke on surface1', 'stroke on surface2']);
  await play(host, 0.3);
  expect(ends.at(-1)).toBe('time over');
  expect(label.node.active).toBe(false);
  // The countdown stops itself at 0, so time runs out only once.
  await play(host, 2);
  expect(ends).toHaveLength(3);
});

test('a hint with pictures shows no lines, and counts none', () => {
  const overlay = new Node('hint');
  for (const name of ['tips', 'points', 'points1']) overlay.addChild(new Node(name));
  expect(prepareHint(overlay)).toBe(1);
});
