import type { Play } from '@/play/play';
import { spell } from '@/play/spell';

const sentence = spell('画 里 的 男 孩 不 见 了');

const setDogOn =
  (box: string): Play =>
  async ({ drag, wait }) => {
    await drag('dog', box);
    await wait(2.7);
  };

export const win: Play = async (player) => {
  await setDogOn('CC_nodeBoyBox')(player);
  await sentence(player);
};

/** What was written too early has to be written anew. */
export const winByMakingItTrue: Play = async (player) => {
  await sentence(player);
  await player.wait(2);
  await setDogOn('CC_nodeBoyBox')(player);
  await player.tap('了');
  await player.wait(1.1);
  await player.tap('了');
};

/** Nobody else can scare the boy. */
export const strandWithoutTheDog = setDogOn('CC_nodeGirlBox');

export const loseWithTheDogInIt = spell('画 里 的 男 孩 不 见 了 dog');

/** Without the dog, eight characters fill the row. */
export const loseInTheShorterRow: Play = async (player) => {
  await setDogOn('CC_nodeBoyBox')(player);
  await setDogOn('CC_nodeGirlBox')(player);
  await spell('男 孩 的 画 里 不 见 了')(player);
};
