import { Label } from '@/engine';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const heIsFree = ({ until, level }: LevelPlayer) =>
  until(() => !level.controls.isLocked('right'), 'he may move');

async function smashWindow({ drag, wait }: LevelPlayer, window: number) {
  await drag('CC_nodeHammer', `CC_nodeB${window}`);
  await wait(2);
}

async function climbIn({ walk, touch, jump, landed, wait, leap, hero }: LevelPlayer) {
  const finger = await touch('CC_nodeTiaoTiao');
  await finger.moveBy(0, 180);
  await finger.lift();
  await walk('right', 780);
  await jump();
  await wait(0.2);
  await landed();
  await walk('left', () => hero.x < 610);
  await leap('left');
}

export const win: Play = async (player) => {
  await player.walk('right', 600);
  await climbIn(player);
};

/** A candy from the window and one from a door, but that would take all night. */
export const winAfterTrickOrTreat: Play = async (player) => {
  const { drag, walk, act, wait, until, find } = player;
  await drag('CC_nodeZhuoBu', 'CC_nodeRole');
  await smashWindow(player, 2);
  await drag('CC_nodeHammer', { x: -420, y: 60 });
  await walk('right', () => player.level.controls.isLocked('right'));
  await heIsFree(player);
  await walk('right', 2200);
  await act();
  await until(() => find('CC_labelTask').getComponent(Label)!.text === '2', 'he has two');
  await walk('left', 700);
  await wait(0.2);
  await climbIn(player);
};

/** The neighbour never thinks of looking up. */
export const winPastTheNeighbour: Play = async (player) => {
  const { touch, walk, jump, landed } = player;
  const finger = await touch('CC_nodeHammer');
  await finger.moveTo({ x: 0, y: 150 });
  await walk('right', 600);
  await jump();
  await landed();
  await finger.moveTo('CC_nodeB3');
  await finger.lift();
  await player.wait(1);
  await heIsFree(player);
  await climbIn(player);
};

export const loseByTheAlarm: Play = (player) => smashWindow(player, 5);
export const loseToTheNeighbourAbove: Play = (player) => smashWindow(player, 3);
export const loseToTheNeighbourBelow: Play = (player) => smashWindow(player, 6);

export const loseAtTheLock: Play = async ({ drag, walk, act, wait }) => {
  await drag('CC_nodeHammer', 'CC_nodeRole');
  await wait(0.5);
  await walk('right', 240);
  await act();
};
