import type { Play } from '@/dev/play/play';
import { Packer } from './Packer';
import { solutionOf } from './puzzleData';
import type { vGamePuzzleScene } from './scene/vGamePuzzleScene';

// Items, by their ids.
const [SCREWDRIVER, SCREW, BAGUETTE, PUMPKIN, KNIFE] = [1, 2, 3, 5, 13];
const [SHUT_BOX, FULL_BOX, OPEN_BOX, ROBOT] = [19, 24, 25, 27];
const [QUIBBET, COLA, GLASS, SCISSORS, SHIRT] = [21, 23, 34, 42, 119];
const [ICE, STOVE, SLICE, DOUGHNUT] = [57, 61, 104, 105];
const [SHOP, BAG, GIFT, NOTE, WAD, GIFT_BOX] = [60, 86, 88, 90, 91, 93];
const [SULKING_FLOWER, SLEEPLESS_FLOWER] = [94, 115];

/** By stage: what is dropped on what, in this order, before everything fits. */
// biome-ignore format: one stage a line
const MERGES: Record<number, [number, number][]> = {
  3: [[COLA, QUIBBET]],
  4: [[KNIFE, PUMPKIN]],
  6: [[SCREWDRIVER, SHUT_BOX]],
  8: [[ROBOT, OPEN_BOX], [SCREW, FULL_BOX]],
  10: [[COLA, GLASS]],
  16: [[DOUGHNUT, QUIBBET], [KNIFE, BAGUETTE], [SLICE, QUIBBET], [SLICE, QUIBBET], [SLICE, QUIBBET]],
  18: [[SCISSORS, SHIRT]],
  21: [[COLA, QUIBBET]],
  22: [[NOTE, NOTE], [WAD, SHOP], [NOTE, SHOP], [BAG, GIFT_BOX], [GIFT, SULKING_FLOWER]],
  24: [[NOTE, NOTE], [NOTE, NOTE], [WAD, WAD]],
};

/** Tricks that are no drop. */
const TRICKS: Record<number, (packer: Packer) => Promise<void>> = {
  9: async ({ pack }) => {
    await pack({ itemId: STOVE, anchor: [1, 1], angle: 0 });
    await pack({ itemId: ICE, anchor: [3, 1], angle: 0 });
  },
  23: ({ spin }) => spin(SLEEPLESS_FLOWER, 5),
};

/** The stage's trick, and then piece by piece as its tip shows. */
export const win: Play = async (player) => {
  const scene = player.scene as unknown as vGamePuzzleScene;
  const packer = new Packer(player, scene);
  for (const [item, other] of MERGES[scene.stageId] ?? []) await packer.use(item, other);
  await TRICKS[scene.stageId]?.(packer);
  const isLeft = (itemId: number) =>
    packer.pieces.some((it) => it.itemId === itemId && !it.isPlaced);
  for (const placing of solutionOf(scene.stage)) {
    if (isLeft(placing.itemId)) await packer.pack(placing);
  }
  await player.until(player.isOver, 'the win', 2);
};
