/*
 * Scripts three runs of map049 for an automatic player: a win, a win after a wrong start, and a
 * loss. The order of door and crate decides which key appears, since the level picks it at the
 * moment the crate falls.
 */
import { isSpeaking } from '@/level/kit';
import type { Play } from '@/play/play';

const smashCrate: Play = async ({ drag, until, find }) => {
  await drag('CC_nodeBox', { x: 215, y: 110 });
  await until(() => !find('CC_nodeBox').active, 'the crate breaks');
};

const pushDoorOff: Play = ({ walk, find }) =>
  walk('left', () => find('CC_nodeDoorFalse1').y < -160);

export const win: Play = async (player) => {
  await pushDoorOff(player);
  await smashCrate(player);
  await player.walk('right', 'CC_nodeDoorEnd');
  await player.wait(2);
};

/** The crate first: its key opens the door on wheels, which leads back to the start. */
export const winAfterTheWrongDoor: Play = async (player) => {
  const { walk, wait, until, find, hero, startOver } = player;
  await smashCrate(player);
  await walk('right', 200);
  await until(() => find('door1').active, 'the wrong door is unlocked');
  await walk('left', () => hero.opacity === 0);
  // He comes out at the blue door, whose x = -30 lies past the -50 asked for here.
  await until(() => hero.opacity > 0 && hero.x > -50, 'he is back at the start', 1);
  await wait(6);
  await walk('right', 'nodeDoorFalse');
  await until(() => isSpeaking(hero), 'he finds the exit still locked', 1);
  await startOver();
  await win(player);
};

/**
 * Walking on to the left takes him over the same edge as the door.
 */
export const loseAfterTheDoor: Play = async (player) => {
  await pushDoorOff(player);
  await player.walk('left');
};
