import type { Play } from '@/play/play';

type Player = Parameters<Play>[0];

const awaitThief = ({ until, find }: Player) =>
  until(() => find('CC_nodeLinght').scale > 0, 'the light goes on', 35);

/** Goes there and waits until the button offers this. */
async function actAt(player: Player, x: number, isThere: () => boolean = () => true) {
  const { walk, until, act, wait, hero } = player;
  await walk(x > hero.x ? 'right' : 'left', x);
  await until(isThere, 'he comes by');
  await act();
  await wait(0.6);
}

const hideIn = (player: Player, place: string) => actAt(player, player.find(place).x);

/** Stands in his way, where there is nothing else to lift. */
const fetch = (player: Player, walker: string, x: number) =>
  actAt(player, x, () => Math.abs(player.find(walker).x - player.hero.x) < 45);

async function layBait(player: Player) {
  await actAt(player, player.find('CC_nodeGongZuoTai').x + 20);
  await hideIn(player, 'CC_nodeZhanGui1');
}

export const win: Play = async (player) => {
  await layBait(player);
  await fetch(player, 'CC_nodeGou', 400);
  await hideIn(player, 'CC_nodeZhanGui2');
  await awaitThief(player);
};

/** The dog comes by just as he reaches for the diamond. */
export const winWithTheDogUnderfoot: Play = async (player) => {
  const { find, hero } = player;
  await actAt(player, find('CC_nodeGongZuoTai').x + 20, () => find('CC_nodeGou').x < hero.x + 45);
  await hideIn(player, 'CC_nodeZhanGui1');
  await fetch(player, 'CC_nodeGou', 250);
  await hideIn(player, 'CC_nodeZhanGui2');
  await awaitThief(player);
};

/** The light goes out already when he puts the diamond into its case. */
export const winAtTheLastMoment: Play = async (player) => {
  const { find, walk, until, level, act } = player;
  await fetch(player, 'CC_nodeGou', 250);
  await hideIn(player, 'CC_nodeZhanGui2');
  await actAt(player, find('CC_nodeGongZuoTai').x + 20);
  await walk('right', find('CC_nodeZhanGui1').x);
  await until(() => level.controls.isHeld, 'the countdown is over', 35);
  await act();
  await awaitThief(player);
};

/** The guard is no match for him. */
export const loseWithTheGuard: Play = async (player) => {
  await layBait(player);
  await fetch(player, 'CC_nodeBaoAn', -90);
  await hideIn(player, 'CC_nodeZhanGui2');
  await awaitThief(player);
};

/** No safe is safe, no wish comes true, and a dog that waits elsewhere is no help. */
export const loseWithTheSafe: Play = async (player) => {
  await player.rub('CC_nodeShenDeng', 4);
  await player.until(() => player.sees('CC_nodeFlash'), 'the lamp shines', 1);
  await actAt(player, player.find('CC_nodeGongZuoTai').x + 20);
  await hideIn(player, 'CC_nodeBaoXianXiang');
  await fetch(player, 'CC_nodeGou', 420);
  await hideIn(player, 'CC_nodeZhanGui2');
  await awaitThief(player);
};

/** He takes it out of the hero's very hands. */
export const loseHoldingIt: Play = async (player) => {
  await actAt(player, player.find('CC_nodeGongZuoTai').x + 20);
  await player.walk('left', -250);
  await awaitThief(player);
};
