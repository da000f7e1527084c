import type { LevelPlayer, Side } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function breakBulb({ tap, wait }: LevelPlayer): Promise<void> {
  for (let taps = 0; taps < 3; taps++) {
    await tap('CC_nodeBulb');
    await wait(0.3);
  }
  await wait(1);
}

const hideIn =
  (side: Side, place: string): Play =>
  async ({ walk, act }) => {
    await walk(side, place);
    await act();
  };

export const win: Play = async (player) => {
  await breakBulb(player);
  await player.walk('right', () => player.find('CC_nodeRoleLight').active);
};

/** He waits under the lamp, and she has to search with her flashlight. */
export const winInTheDark: Play = async (player) => {
  await player.walk('right', 'CC_nodeLight');
  await player.tap('CC_nodeKaiGuan');
  await breakBulb(player);
};

export const loseInTheBox = hideIn('left', 'CC_nodeBox');
export const loseInTheCan = hideIn('left', 'CC_nodeTrashcan');
export const loseInThePool = hideIn('right', 'CC_nodePool');
export const loseInBed = hideIn('right', 'CC_nodeBed');

export const loseInTheDark: Play = async (player) => {
  await player.tap('CC_nodeKaiGuan');
  await loseInBed(player);
};
