/*
 * Plays the level through to a win, once by the shortest way and once after failed tries. Both
 * wait for the buttons after the hero's entry, since until then nobody can be dragged or sent.
 */
import { Choices } from '@/level/kit/choices';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const buttonsUp = ({ until, find }: LevelPlayer) =>
  until(() => find('CC_nodeButtons').getComponent(Choices)!.isReady, 'the buttons are up');

async function enter(player: LevelPlayer): Promise<void> {
  // -150 is the first of the `PLACES`; reaching it starts the contest.
  await player.walk('right', -150);
  await buttonsUp(player);
}

async function swap({ drag, placeOf, wait }: LevelPlayer, one: string, other: string) {
  await drag(one, placeOf(other));
  // The glide to the new place takes 0.3 s and blocks drags and presses until it ends.
  await wait(0.4);
}

async function sendHerAngry({ tap }: LevelPlayer, button: number): Promise<void> {
  // The taps come first, because her score is drawn at the press of the button.
  for (let i = 0; i < 3; i++) await tap('CC_nodeGirl');
  await tap(`CC_buttonPlayer${button}`);
}

/**
 * She takes the third place from the player, so button 3 sends her.
 */
export const win: Play = async (player) => {
  await enter(player);
  await swap(player, 'CC_nodeGirl', 'CC_nodePlayer');
  await sendHerAngry(player, 3);
};

/** Neither the angry monster, nor the hero, nor the calm girl ends the contest. The hero is the judge at last. */
export const winAfterAllHaveTried: Play = async (player) => {
  const send = async (button: number) => {
    await player.tap(`CC_buttonPlayer${button}`);
    await buttonsUp(player);
    if (player.isOver()) throw new Error(`Number ${button} has won.`);
  };
  await enter(player);
  await player.tap('CC_nodeMonster');
  await send(2);
  await send(1);
  await swap(player, 'CC_nodeRole', 'CC_nodeJudge');
  await swap(player, 'CC_nodeGirl', 'CC_nodeMonster');
  await send(2);
  await sendHerAngry(player, 2);
};
