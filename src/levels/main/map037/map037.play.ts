/*
 * Wins by jumping onto the roof and keeping a finger on the right door until the key has changed
 * its parent, since lifting it lets the door go.
 */
import type { Play } from '@/play/play';

export const win: Play = async ({ walk, jump, hold, letGo, until, touch, hero, wait, find }) => {
  await walk('right', -180);
  await wait(0.6);
  await hold('right');
  await jump();
  await until(() => hero.x > -90, 'the hero stands on the roof');
  await letGo('right');
  await wait(0.5);
  const finger = await touch('CC_nodeTouchRight');
  await walk('right', 160);
  await until(() => find('CC_nodeKey').parent?.name === 'CC_nodeKeyParent1', 'the key');
  await finger.lift();
  await walk('right');
};
