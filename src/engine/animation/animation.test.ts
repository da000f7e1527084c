/*
 * Plays clips on a small tree of nodes and checks their properties, marks and end after a counted
 * number of frames. Each test starts with a new host and a reset app, and only then builds its
 * actor in the fresh scene. The app is ticked in steps of 1/60 s, so most expected values follow
 * from the keys by simple arithmetic.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  Animation,
  AnimationClip,
  AnimationEvent,
  app,
  assets,
  Node,
  registerFiles,
  Sprite,
  setHost,
  TestHost,
} from '..';

let host: TestHost;

beforeEach(() => {
  setHost((host = new TestHost()));
  app.reset();
});

const frames = (count: number) => {
  for (let i = 0; i < count; i++) app.tick(1 / 60);
};

function actor(): Animation {
  const node = app.scene.addChild(new Node('actor'));
  const hat = node.addChild(new Node('body')).addChild(new Node('hat'));
  hat.addComponent(Sprite);
  return node.addComponent(Animation);
}

test('a clip moves its node and the children it names, tells its marks and its end once', () => {
  const animation = actor();
  const hat = animation.node.find('hat')!;
  // No duration is given, so the last key at 0.5 s ends the clip. The track for the missing child
  // finds no node and is skipped.
  animation.addClip(
    new AnimationClip('wave', {
      tracks: {
        '': {
          angle: [
            [0, 10, 'quadIn'],
            [0.5, 110],
          ],
          opacity: 100,
        },
        'body/hat': {
          active: [
            [0, false],
            [0.2, true],
          ],
          picture: [
            [0, ''],
            [0.2, '2d/ui/common/singleColor'],
          ],
        },
        'body/nobody': { x: 5 },
      },
      events: [
        [0, 'begin'],
        [0.3, 'step'],
      ],
    }),
  );
  const heard: string[] = [];
  animation.on(AnimationEvent.mark, (mark: { name: string }) => heard.push(mark.name));
  animation.once(AnimationEvent.finished, () => heard.push('end'));
  const state = animation.play('wave')!;
  // No frame has run yet: play itself shows the first picture.
  expect([animation.node.angle, hat.active]).toEqual([10, false]);
  frames(15);
  // 15 frames are 0.25 s, half of the way to the second key; quadIn makes that a quarter, and 10 +
  // 100 * 0.25 = 35.
  expect(animation.node.angle).toBeCloseTo(35);
  expect([hat.active, hat.getComponent(Sprite)!.path]).toEqual([true, '2d/ui/common/singleColor']);
  frames(30);
  expect(animation.node).toMatchObject({ angle: 110, opacity: 100 });
  // The time is held at the duration, although 45 frames are 0.75 s.
  expect([heard, state.playing, state.time]).toEqual([['begin', 'step', 'end'], false, 0.5]);
});

test('loops come round with their marks, back and forth too, at any speed', () => {
  const animation = actor();
  const marks: string[] = [];
  animation.on(AnimationEvent.mark, (mark: { name: string }) => marks.push(mark.name));
  const tracks = {
    '': {
      x: [
        [0, 0],
        [1, 100],
      ],
    },
  } as const;
  animation.defaultClip = new AnimationClip('loop', { wrap: 'loop', tracks, events: [[0.5, 'a']] });
  // Changes the speed of this run only; the clip keeps its own.
  animation.play()!.speed = 2;
  frames(75);
  expect(animation.node.x).toBeCloseTo(50);
  // 75 frames at double speed cover 2.5 s of the clip, with marks at 0.5, 1.5 and 2.5.
  expect(marks).toEqual(['a', 'a', 'a']);
  animation.addClip(new AnimationClip('swing', { wrap: 'pingPong', tracks, events: [[0.9, 'b']] }));
  animation.play('swing');
  frames(75);
  expect(animation.node.x).toBeCloseTo(75);
  // The mark is passed at 0.9 on the way out and at 1.1 on the way back.
  expect(marks.slice(3)).toEqual(['b', 'b']);
  animation.stop();
  frames(10);
  expect(animation.node.x).toBeCloseTo(75);
  expect(animation.play('missing')).toBeNull();
  expect(host.complaints).toHaveLength(1);
});

test('dialogs pop up in 0.3 s and leave nothing behind when they close', async () => {
  registerFiles(import.meta.glob('/resources/2d/animation/*.json'));
  const names = ['defaultDialogOpen', 'defaultDialogClose'];
  const list = names.map((name) => ({ path: `2d/animation/${name}`, kind: 'clip' as const }));
  await new Promise((done) => assets.loadAll(list, null, done));
  const animation = actor();
  for (const { path, kind } of list) animation.addClip(assets.peek(path, kind)!);
  const opening = animation.play('defaultDialogOpen', 1 / 60)!;
  // Stretches or squeezes the whole clip to 0.3 s, whatever its length.
  opening.speed = opening.duration / 0.3;
  expect(animation.node.scaleX).toBeLessThan(0.9);
  let largest = 0;
  // 17 frames are about 0.283 s; the start at 1/60 s into the clip makes up for the rest.
  for (let i = 0; i < 17; i++) {
    frames(1);
    largest = Math.max(largest, animation.node.scaleX);
  }
  // The dialog must grow beyond its full size before it settles at 1.
  expect(largest).toBeGreaterThan(1.03);
  expect(opening.playing).toBe(false);
  expect(animation.node).toMatchObject({ scaleX: 1, scaleY: 1, opacity: 255 });
  animation.play('defaultDialogClose');
  frames(13);
  expect(animation.node.opacity).toBe(0);
});
