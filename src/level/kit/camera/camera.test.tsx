/*
 * Checks the camera's parts in a small try-out level. `watch` puts the hero at one x after another
 * and notes where the camera rests after each. The hero's place is the only input, so the numbers
 * show the bounds and thresholds directly.
 */
import { expect, test } from 'vitest';
import { tryOut } from '@/dev/workshop/kit/tryOut';
import { RigidBody } from '@/engine';
import { CustomTween } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { CameraFollow, RideWithCamera, ScreenFlip } from '.';

/** Gives what puts the hero somewhere and tells where the camera comes to rest. */
function watch({ scene, hero, wait }: Awaited<ReturnType<typeof tryOut>>) {
  // A static body stays where it is put; gravity would drag a dynamic one off.
  hero.getComponent(RigidBody)!.type = 'static';
  return async (...places: number[]) => {
    const seen = [];
    for (const x of places) {
      hero.x = x;
      // Longer than the flip, which takes 0.5 s.
      await wait(0.6);
      // Rounding can give -0, which `toEqual` tells apart from 0.
      seen.push(Math.round(scene.nodeCamera.x) || 0);
    }
    return seen;
  };
}

test('the camera follows from the middle on, within its bounds, and a shake leaves it where it was', async () => {
  const stand = await tryOut(
    <CameraFollow min={-100} end={1280} />,
    <node name="rider" x={40}>
      <RideWithCamera />
    </node>,
  );
  const visit = watch(stand);
  const last = 1280 - mgrDirector.fullWidth / 2;
  // The first -50 lies before `from` and moves nothing; the second is followed, since he has been
  // past 0. -300 stops at `min`.
  expect(await visit(-50, 200, -50, -300, 1200)).toEqual([0, 200, -50, -100, last]);
  CustomTween.shake1(stand.scene.nodeCamera);
  await stand.wait(0.12);
  expect(stand.scene.nodeCamera.x).toBeLessThan(last - 5);
  expect(await visit(1200)).toEqual([last]);
  // The rider started at 40 with the camera at 0, so it must still be 40 ahead, shake included.
  expect(stand.find('rider').x).toBeCloseTo(last + 40);
});

test.each([1, -1])('the screen flips to side %i and back, but not at the seam', async (side) => {
  const visit = watch(
    await tryOut(<ScreenFlip to={1024 * side} out={545 * side} back={479 * side} />),
  );
  // 545 flips it, 500 lies between the marks and changes nothing, 479 flips it back.
  const seen = await visit(...[520, 545, 500, 479].map((x) => x * side));
  expect(seen).toEqual([0, 1024 * side, 1024 * side, 0]);
});
