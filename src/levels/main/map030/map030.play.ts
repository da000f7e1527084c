import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const ASIDE = { x: -350, y: 60 };

async function untilRed({ until, find }: LevelPlayer): Promise<void> {
  await until(() => find('CC_nodeSignalRed').opacity > 0, 'the light turns red');
}

async function walkAtNextGreen(player: LevelPlayer, goal?: number): Promise<void> {
  const { walk, until, find } = player;
  await untilRed(player);
  await until(() => find('CC_nodeSignalGreen').opacity > 0, 'the light turns green');
  await walk('right', goal);
}

export const win: Play = async (player) => {
  await player.drag('smog', ASIDE);
  await walkAtNextGreen(player, -60);
  await walkAtNextGreen(player);
};

/** One foot on the far kerb doesn't count. */
export const loseAtTheKerb: Play = async (player) => {
  await player.walk('right', -60);
  await walkAtNextGreen(player, 238);
  await untilRed(player);
  await player.walk('right');
};

/** Too far for one green. */
export const lose: Play = async ({ walk }) => {
  await walk('right');
};
