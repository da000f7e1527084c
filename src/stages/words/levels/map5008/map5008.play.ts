/*
 * Plays the locust level through its winning routes and one dead end, in which the fields burn.
 * The waits follow the level's timing: the swarm flies 2 seconds, pauses 0.5 and eats for 1, so
 * the 甲 come free after 3.5, and 3.7 leaves a small margin.
 */
import type { Play } from '@/play/play';

export const win: Play = async ({ tap, drag, wait }) => {
  await tap('CC_nodeHuang');
  await wait(3.7);
  await drag('CC_nodeJia2', 'CC_nodeJiaTarget');
};

export const winByDraggingTheSwarm: Play = async ({ drag, wait }) => {
  await drag('CC_nodeHuang', 'CC_nodeTian2');
  await wait(3.7);
  await drag('CC_nodeJia1', 'CC_nodeJiaTarget');
};

/**
 * The singed bird waits 1 second and flees for 1, so after 2.5 it is gone before the winning moves
 * begin.
 */
export const winWithTheBirdDrivenOff: Play = async (player) => {
  await player.drag('CC_nodeNiao', 'CC_nodeHuang2');
  await player.wait(0.6);
  await player.drag('CC_nodeHuo', 'CC_nodeNiao');
  await player.wait(2.5);
  await win(player);
  await player.until(() => player.placeOf('CC_nodeNiao').x > -400, 'the duck is back');
};

/** A burnt 甲 is refused; only a new attempt helps. */
export const winAfterBurningTheFields: Play = async (player) => {
  const { tap, drag, wait, startOver } = player;
  await tap('CC_nodeHuang');
  await wait(3.7);
  await drag('CC_nodeHuo', 'CC_nodeJia1');
  await drag('CC_nodeJia2', 'CC_nodeJiaTarget');
  await wait(5);
  await startOver();
  await win(player);
};

export const strandByFire: Play = async ({ drag, wait }) => {
  await drag('CC_nodeHuo', 'CC_nodeTian2');
  await wait(3);
};
