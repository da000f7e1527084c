import type { Play } from '@/play/play';

export const win: Play = async ({ hold, letGo, jump, walk, wait, landed }) => {
  for (const [wall, jumps] of [
    ['groudTop', 2],
    ['groudTop2', 2],
  ] as const) {
    await walk('right', wall === 'groudTop' ? -90 : 110);
    await hold('right');
    for (let i = 0; i < jumps; i++) {
      await jump();
      await wait(0.35);
    }
    await landed();
    await letGo('right');
  }
  await walk('right');
};
