import { Choices } from '@/level/kit/choices';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const asked = ({ until, find }: LevelPlayer) =>
  until(() => find('CC_nodeButtons').getComponent(Choices)!.isReady, 'the buttons are up');

async function dance(player: LevelPlayer, button: number) {
  await asked(player);
  await player.tap(`CC_buttonAnim${button}`);
}

async function joinIn({ until, level, walk }: LevelPlayer) {
  await until(() => !level.controls.isLocked('right'), 'she has come in');
  await walk('right', () => level.controls.isLocked('right'));
}

async function reachThirdMove(player: LevelPlayer) {
  await joinIn(player);
  await dance(player, 1);
  await dance(player, 2);
  await asked(player);
}

async function danceTheShadowsMove(player: LevelPlayer) {
  await player.drag('CC_nodeLight', { x: -60, y: 0 });
  await player.drag('CC_nodeNpc1Shadow', { x: -300, y: 0 });
  await player.wait(1);
  await player.drag('CC_nodeNpc1Shadow', 'CC_buttonAnim3');
  await player.wait(0.5);
  await dance(player, 3);
  await player.wait(7);
}

export const win: Play = async (player) => {
  await reachThirdMove(player);
  await player.tap('CC_nodeLight');
  await danceTheShadowsMove(player);
};

export const winByThePullChain: Play = async (player) => {
  await reachThirdMove(player);
  const { x, y } = player.placeOf('CC_nodeLight');
  await player.drag('CC_nodeLight', { x, y: y - 50 });
  await danceTheShadowsMove(player);
};

export const loseByAWrongMove: Play = async (player) => {
  await joinIn(player);
  await dance(player, 2);
  await player.wait(10);
};

export const loseWithTheLampTooFar: Play = async (player) => {
  await reachThirdMove(player);
  await player.tap('CC_nodeLight');
  await player.drag('CC_nodeNpc1Shadow', 'CC_buttonAnim3');
  await dance(player, 3);
  await player.wait(10);
};
