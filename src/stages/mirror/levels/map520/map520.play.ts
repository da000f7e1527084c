import type { Play } from '@/play/play';

export const win: Play = async ({ walk, jump, landed, wait, until, tap, find, hero }) => {
  // What wins in the main line: the door comes, and flies out of his hands.
  await walk('right', -75);
  await jump();
  await until(() => find('CC_nodeDoorEnd').active, 'the door');
  await walk('right', 255);
  for (let bump = 0; bump < 3; bump++) {
    await jump();
    await landed();
    await wait(0.3);
  }
  await until(() => find('CC_nodeBlossom').active, 'the flower blooms');
  await walk('left', 120);
  await jump();
  await landed();
  await jump();
  await walk('right', 255);
  await landed();
  await tap('CC_node3', 0.3);
  await wait(0.6);
  await until(() => !find('CC_nodePQ').active, 'a short press launches nothing', 0);
  await tap('CC_node3', 0.6);
  await until(() => hero.y > 700, 'he flies');
  await walk('left', 60);
  await until(() => hero.y < 480, 'he stands on the cloud');
  await walk('left');
};
