/*
 * Checks, in a headless host, that a part chosen before the skeleton has loaded is hung on its
 * bone only afterwards, and just once.
 */
import { expect, test } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { Node, Skeleton } from '@/engine';
import { RolePartType } from '@/framework';
import { dress } from './dress';
import { mgrRole } from './mgrRole';

const DOG_SUIT = 20009;

test('clothes wait for a figure that is still on its way, so that they lie under its face', async () => {
  const host = await startHeadless();
  const skeleton = new Node('figure').addComponent(Skeleton);
  mgrRole.setRolePart(RolePartType.cloth, DOG_SUIT);
  dress({ skeleton }, []);
  // `dress` leaves the hanging to `whenLoaded`, and without a path the skeleton has nothing loaded
  // yet.
  expect(skeleton.node.children).toEqual([]);
  skeleton.path = 'skeleton/quibbet';
  await play(host, 0.1);
  const body = skeleton.getAttachedNode('hang01');
  expect(body.children).toHaveLength(1);
});
