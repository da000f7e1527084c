import type { Play } from '@/play/play';

export const win: Play = async ({ drag, walk, until, find, wait }) => {
  const crates = ['CC_nodeBox', 'CC_nodeBox1', 'CC_nodeBox2'];
  for (const crate of crates) {
    await until(() => find(crate).active, 'the next crate');
    await wait(0.8);
    await drag(crate, { x: 60, y: 130 });
    await until(() => !find(crate).active, 'the crate breaks');
  }
  await walk('right');
};
