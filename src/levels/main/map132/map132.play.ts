import { ProgressBar } from '@/engine';
import { lineOf } from '@/level/kit';
import { isStartOver } from '@/level/kit/speech/Line';
import type { Play } from '@/play/play';

type Player = Parameters<Play>[0];

const DESK = 'CC_nodeFurniture1';

async function actAt({ walk, act, wait, hero, find }: Player, place: string, seconds: number) {
  await walk(find(place).x > hero.x ? 'right' : 'left', find(place).x);
  await act();
  await wait(seconds);
}

/** Through the hole, from the washroom. */
async function walkBack({ walk, wait, hero }: Player) {
  await walk('left', () => hero.x < 1000);
  await wait(1.2);
}

/** Through the hole, and as far as the toilet. */
async function carryDeskIn(player: Player) {
  const { walk, until, hero, level } = player;
  await walk('right', () => hero.x > 1000);
  await until(() => !level.controls.isHeld, 'the desk stands');
  await actAt(player, 'CC_nodeMaTong', 0);
  await until(() => false, 'the work is done', 17);
}

async function catchDesk({ drag, wait, hero }: Player) {
  await drag(DESK, { x: hero.x, y: 190 });
  await wait(1);
}

export const win: Play = async (player) => {
  await actAt(player, 'CC_nodeQB', 0.4);
  await actAt(player, 'CC_nodeDoorWar', 4.2);
  await walkBack(player);
  await player.walk('left', 250);
  await catchDesk(player);
  await carryDeskIn(player);
};

/** He waits in the hole for the desk to come down on him. */
export const winCatchingItInTheHole: Play = async (player) => {
  const { touch, walk, wait } = player;
  await actAt(player, 'CC_nodeQB', 0.4);
  await actAt(player, 'CC_nodeDoorWar', 4.2);
  await walkBack(player);
  const finger = await touch(DESK);
  await finger.moveTo({ x: 400, y: 190 });
  await walk('right', 400);
  await wait(1);
  await finger.lift();
  await carryDeskIn(player);
};

/** Everything else first: work until he has had enough, the flower, the sandbag and the toilet. */
export const winAfterTryingEverything: Play = async (player) => {
  const { until, find, walk, hero } = player;
  const mood = () => find('progressBar').getComponentInChildren(ProgressBar)!.progress;
  await actAt(player, DESK, 1);
  await until(() => mood() === 0 && hero.y < -115, 'he gives up', 9);
  await actAt(player, 'CC_nodeHua', 3);
  await until(() => mood() > 0.3, 'the flower cheers him up', 1);
  await actAt(player, 'CC_nodeShaDai', 3);
  await actAt(player, 'CC_nodeDoorWar', 2.2);
  await actAt(player, 'CC_nodeMaTong', 3);
  await until(() => mood() === 1, 'so does the toilet', 1);
  await actAt(player, 'CC_nodeDoorNei', 2.2);
  await actAt(player, 'CC_nodeQB', 0.4);
  await actAt(player, 'CC_nodeShaDai', 2);
  await actAt(player, 'CC_nodeDoorWar', 4.2);
  await actAt(player, 'CC_nodeMaTong', 3);
  await walkBack(player);
  await walk('left', 0);
  await catchDesk(player);
  await carryDeskIn(player);
};

/** The desk is too wide for the door, and the bat doesn't outlast the flower. */
export const winAfterARestart: Play = async (player) => {
  const { hold, letGo, wait, hero, until, sees, startOver } = player;
  await actAt(player, 'CC_nodeQB', 0.4);
  await actAt(player, 'CC_nodeHua', 2);
  await until(() => !sees('CC_nodeBat'), 'the bat is gone', 1);
  await player.walk('right', 100);
  await catchDesk(player);
  await hold('right');
  await wait(3);
  await letGo('right');
  await until(() => hero.x < 350, 'he stands before the door', 0.1);
  await startOver();
  await player.walk('right', 440);
  await catchDesk(player);
  const isRefused = () => isStartOver(lineOf(player.hero) ?? '');
  await until(isRefused, 'he hears so when he is at the door already', 0.1);
  await startOver();
  await win(player);
};
