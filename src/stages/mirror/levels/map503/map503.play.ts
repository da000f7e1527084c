import { isSpeaking } from '@/level/kit';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

export const terms: Terms = {
  keysAreTheTrick: 'The jump key kicks, and a blind kick may be lucky.',
};

/** Kicks when the marker, on its way up or down, has passed that height. */
async function kick({ walk, until, tap, find, sees }: LevelPlayer, from: number, to: number) {
  await walk('right', () => sees('CC_nodeBar'));
  const passed = (y: number) => (find('CC_nodeBarMask').y - y) * (to - from) >= 0;
  await until(() => !passed(from), 'the marker is at the far end');
  await until(() => passed(to), 'the marker comes by');
  await tap('CC_buttonShoot', 0);
}

export const win: Play = async (player) => {
  const { walk, leap, landed, until, sees } = player;
  await kick(player, 80, 40);
  await until(() => sees('CC_nodeDoorEnd'), 'the key has opened the door');
  await walk('right', -200);
  await leap('right', 0.85);
  await landed();
  await leap('right', 0.9);
  await walk('right');
};

export const strandTooLow: Play = (player) => kick(player, 0, -70);

export const strandTooHigh: Play = (player) => kick(player, 0, 70);

export const strandComingBack: Play = async (player) => {
  const { walk, until, sees } = player;
  await kick(player, 80, 40);
  await until(() => sees('CC_nodeDoorEnd'), 'the key has opened the door');
  await walk('right', -150);
  await walk('left', () => sees('CC_nodeBar'));
  await until(() => isSpeaking(player.hero), 'he says that there is no way back', 1);
};
