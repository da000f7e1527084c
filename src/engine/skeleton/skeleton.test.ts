/*
 * Tests skeleton data, playback and pose together on a small made-up figure. Data is built from
 * plain objects, the animation state moves time on and writes into the pose, and the tests read
 * bones and slots back from there. Warnings and finished rounds land in one log, so their order
 * can be checked as well.
 */
import { describe, expect, test } from 'vitest';
import { AnimationState, loadSkeletonData, SkeletonData, type SkeletonFile, SkeletonPose } from '.';

const arm: SkeletonFile = {
  bones: [
    { name: 'root' },
    { name: 'arm', parent: 'root', y: 10, rotation: 90 },
    { name: 'hand', parent: 'arm', x: 20 },
  ],
  slots: [{ name: 'arm', attachment: 'sleeve' }, { name: 'hand' }],
  skins: { hot: { sleeve: 'red-sleeve' } },
  animations: {
    still: { duration: 1 },
    wave: {
      duration: 1,
      bones: {
        arm: {
          angle: [
            [0, 0, 'line'],
            [1, 90],
          ],
        },
      },
    },
    turn: { duration: 0.5, bones: { arm: { angle: 350 } } },
    grab: {
      duration: 1,
      slots: {
        hand: {
          show: [
            [0, null],
            [0.5, 'apple'],
          ],
        },
      },
    },
  },
};

/**
 * Builds a fresh set of objects for each call, so no test sees another's time or log. `run` must
 * apply after updating, because the pose is what `hand` and the slots are read from.
 */
function figure(file: SkeletonFile = arm) {
  const data = new SkeletonData(['arm'], [file]);
  const pose = new SkeletonPose(data);
  const log: string[] = [];
  const state = new AnimationState(data, (text) => log.push(text));
  state.onComplete = (name) => log.push(`${name} done`);
  const run = (seconds: number) => {
    state.update(seconds);
    state.apply(pose);
  };
  const hand = () => {
    const place = { x: 0, y: 0, rotation: 0, scaleX: 0, scaleY: 0 };
    expect(pose.readBone('hand', place)).toBe(true);
    return place;
  };
  return { data, pose, state, log, run, hand };
}

describe('playing', () => {
  // The round of 1 second has 0.75 behind it when the last half second begins. 0.25 ends the round
  // and the other 0.25 goes to "still". Once "still" has finished, a queued movement starts at
  // once.
  test('a queued movement waits for the present round, also of a looping one, and loses no time', () => {
    const { state, log, run } = figure();
    state.set('wave');
    run(1.25);
    state.queue('still', false);
    run(0.5);
    expect([state.name, log]).toEqual(['wave', ['wave done']]);
    run(0.5);
    expect([state.name, state.time]).toEqual(['still', 0.25]);
    run(5);
    run(5);
    expect(log).toEqual(['wave done', 'wave done', 'still done']);
    state.queue('wave');
    run(0.25);
    expect([state.name, state.time]).toEqual(['wave', 0.25]);
  });

  test('the last pose stays, an unknown name keeps it and warns once, time scale 0 freezes it', () => {
    const { state, log, run, hand } = figure();
    state.set('wave', false);
    run(3);
    state.set('dance');
    state.set('dance');
    run(1);
    // The key's 90 degrees are added to the arm's own 90. At 180 degrees the hand, 20 along the
    // arm, stands at x = -20.
    expect(hand().x).toBeCloseTo(-20);
    expect(log.filter((line) => line.includes('"dance"'))).toHaveLength(1);
    state.set('wave');
    state.timeScale = 0;
    run(0.4);
    expect(state.time).toBe(0);
  });

  // The round ends at 1 second, and the remaining 0.2 is not passed on to what the listener
  // started, so "turn" stands at 0.
  test('a listener may start another movement in the middle of a long step', () => {
    const { state, run } = figure();
    state.set('wave');
    state.onComplete = () => {
      state.onComplete = null;
      state.set('turn', false);
    };
    run(1.2);
    expect([state.name, state.time]).toEqual(['turn', 0]);
  });

  // An angle of 350 is the same as -10, so the arm goes from 90 down to 80. Halfway through the
  // mix of 0.2 seconds it is at 85, where the long way round would give 265.
  test('movements fade into each other by the shorter way round', () => {
    const { state, run, hand } = figure();
    state.setMix('still', 'turn', 0.2);
    state.set('still');
    run(0.1);
    state.set('turn');
    // A step of no time still applies the pose, which shows that the fade begins exactly at the
    // old one.
    run(0);
    expect(hand().rotation).toBeCloseTo(90);
    run(0.1);
    expect(hand().rotation).toBeCloseTo(85);
    run(0.1);
    expect(hand().rotation).toBeCloseTo(80);
  });
});

test('slots show what the movement says, else what they wear, in the skin at hand', () => {
  const { pose, state, run } = figure();
  const parts = () => pose.slots.map((slot) => slot.picture?.part ?? null);
  pose.setAttachment('hand', 'glove');
  pose.skin = 'hot';
  // The skin "hot" has an entry for "sleeve" only, so "glove" keeps its own name.
  expect(parts()).toEqual(['red-sleeve', 'glove']);
  state.set('grab', false);
  run(0.1);
  // A null key hides what the slot wears, which differs from a movement that doesn't mention the
  // slot: "still" lets the glove show again.
  expect(parts()).toEqual(['red-sleeve', null]);
  run(0.5);
  expect(parts()).toEqual(['red-sleeve', 'apple']);
  state.set('still');
  pose.skin = 'unheard-of';
  run(0.1);
  expect(parts()).toEqual(['sleeve', 'glove']);
});

test('a cycle has no seam, even when its keys lag behind', () => {
  const sway = {
    cycle: true,
    duration: 1,
    bones: {
      arm: {
        angle: [
          [0.3, -10],
          [0.8, 10],
        ],
      },
    },
  } as const;
  const { state, run, hand } = figure({ ...arm, animations: { sway } });
  state.set('sway');
  run(0.999);
  const before = hand().rotation;
  run(0.002);
  expect(Math.abs(hand().rotation - before)).toBeLessThan(0.2);
  // From the key at 0.8 the arm swings back to the one at 0.3 of the next round, a way of 0.5
  // seconds. At 0.999 it is not yet halfway, so it still stands above its resting 90.
  expect(before).toBeGreaterThan(90);
});

test('a file takes over what it extends and changes single fields', async () => {
  const files: Record<string, SkeletonFile> = {
    arm,
    hook: {
      extends: 'arm',
      bones: [{ name: 'hand', x: 5 }],
      slots: [{ name: 'hook', bone: 'hand', above: 'arm', attachment: 'hook' }],
    },
  };
  const data = await loadSkeletonData('hook', async (name) => files[name]);
  expect(data.sources).toEqual(['hook', 'arm']);
  // "hook" is placed right after "arm", the slot it names in `above`, and so before "hand".
  expect(data.slots.map((slot) => slot.name)).toEqual(['arm', 'hook', 'hand']);
  // Only x was given anew; the parent, index 1 for "arm", comes from the extended file.
  expect(data.bones[2]).toMatchObject({ parent: 1, x: 5 });
  expect(data.animationNames).toContain('wave');
});

test.each<[SkeletonFile, RegExp]>([
  [{ bones: [{ name: 'a', parent: 'b' }] }, /bone "a".*"b"/],
  [{ bones: [{ name: 'a' }], slots: [{ name: 's', bone: 'c' }] }, /slot "s".*"c"/],
  [{ animations: { run: { bones: { leg: {} } } } }, /animation "run".*"leg"/],
  [
    {
      bones: [{ name: 'a' }],
      animations: {
        run: {
          bones: {
            a: {
              x: [
                [1, 0],
                [1, 2],
              ],
            },
          },
        },
      },
    },
    /"run".*key 2 of a.x/,
  ],
  [{ animations: { run: { base: 'walk' } } }, /"run".*"walk"/],
])('broken data names the file and the place: %j', (file, problem) => {
  // Building and looking up stand in one function, so an error counts whichever of the two throws
  // it.
  const read = () => new SkeletonData(['sick'], [file]).findAnimation('run');
  expect(read).toThrow(/^skeleton\/sick\.json/);
  expect(read).toThrow(problem);
});
