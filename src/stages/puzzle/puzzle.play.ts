import type { Play } from '@/play/play';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { ITEM } from './items';
import { Packer } from './Packer';
import { type Placing, solutionOf } from './puzzleData';
import type { vGamePuzzleScene } from './scene/vGamePuzzleScene';

/** By stage: what is dropped on what, in this order, before everything fits. */
// biome-ignore format: one stage a line
const MERGES: Record<number, [number, number][]> = {
  3: [[ITEM.cola, ITEM.quibbet]],
  4: [[ITEM.knife, ITEM.pumpkin]],
  6: [[ITEM.screwdriver, ITEM.shutBox]],
  8: [[ITEM.robot, ITEM.openBox], [ITEM.screw, ITEM.fullBox]],
  10: [[ITEM.cola, ITEM.glass]],
  16: [[ITEM.doughnut, ITEM.quibbet], [ITEM.knife, ITEM.baguette], [ITEM.slice, ITEM.quibbet], [ITEM.slice, ITEM.quibbet], [ITEM.slice, ITEM.quibbet]],
  18: [[ITEM.scissors, ITEM.shirt]],
  21: [[ITEM.cola, ITEM.quibbet]],
  24: [[ITEM.note, ITEM.note], [ITEM.note, ITEM.note], [ITEM.wad, ITEM.wad]],
};

/** What leads to her gift, the last step first; none is taken while its third item is there already. */
const SHOPPING: [item: number, other: number, unless?: number][] = [
  [ITEM.gift, ITEM.sulkingFlower],
  [ITEM.bag, ITEM.giftBox],
  [ITEM.wad, ITEM.shop, ITEM.bag],
  [ITEM.note, ITEM.shop, ITEM.giftBox],
  [ITEM.note, ITEM.note],
];

/** Tricks that are more than a list of drops. */
const TRICKS: Record<number, (packer: Packer) => Promise<void>> = {
  9: async ({ pack, isLeft }) => {
    if (!isLeft(ITEM.ice)) return;
    await pack({ itemId: ITEM.stove, anchor: [1, 1], angle: 0 });
    await pack({ itemId: ITEM.ice, anchor: [3, 1], angle: 0 });
  },
  22: async ({ use, canUse, isLeft }) => {
    while (isLeft(ITEM.sulkingFlower)) {
      const step = SHOPPING.find(
        ([item, other, unless]) => canUse(item, other) && !(unless && isLeft(unless)),
      );
      if (!step) return;
      await use(step[0], step[1]);
    }
  },
  23: async ({ spin, isLeft }) => {
    const awake = [ITEM.sleeplessFlower, ITEM.wakefulFlower].find(isLeft);
    if (awake) await spin(awake, 5);
  },
};

/** Stage 22 for one who has bought a second gift box: that leaves a single note, and just enough room. */
const WITH_SPARE_BOX: readonly Placing[] = [
  { itemId: ITEM.happyFlower, anchor: [0, 0], angle: 0 },
  { itemId: ITEM.shop, anchor: [4, 4], angle: 0 },
  { itemId: ITEM.giftBox, anchor: [0, 4], angle: 0 },
  { itemId: ITEM.glass, anchor: [2, 4], angle: -90 },
  { itemId: ITEM.emptiedBox, anchor: [0, 3], angle: -90 },
  { itemId: ITEM.note, anchor: [2, 2], angle: -90 },
];

/** What may be left of the money in stage 22 in place of the last two notes. */
const CHANGE: readonly Placing[] = [ITEM.wad, ITEM.bag].map((itemId) => ({
  itemId,
  anchor: [0, 0],
  angle: 0,
}));

/** What somebody has become who got into a fight; he takes up as much room as before. */
const bruised = (itemId: number): number =>
  mgrCfg
    .getDbAndSortByField('puzzle_group_merge_db', 'id')
    .find(({ itemId1 }) => itemId1 === itemId)?.targetItemIds1[0] ?? itemId;

/** The stage's trick, and then piece by piece as its tip shows. */
export const win: Play = async (player) => {
  const scene = player.scene as unknown as vGamePuzzleScene;
  const packer = new Packer(player, scene);
  // Somebody may have been here before.
  await packer.unpack();
  for (const [item, other] of MERGES[scene.stageId] ?? []) {
    if (packer.canUse(item, other)) await packer.use(item, other);
  }
  await TRICKS[scene.stageId]?.(packer);
  const bSpareBox = scene.stageId === 22 && packer.isLeft(ITEM.giftBox);
  const placings = bSpareBox ? WITH_SPARE_BOX : [...solutionOf(scene.stage), ...CHANGE];
  for (const placing of placings) {
    const itemId = [placing.itemId, bruised(placing.itemId)].find(packer.isLeft);
    if (itemId) await packer.pack({ ...placing, itemId });
  }
  await player.until(player.isOver, 'the win', 2);
};
