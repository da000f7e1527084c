import { castAt } from '@/play/castAt';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function goFishing({ walk, sees, wait }: LevelPlayer): Promise<void> {
  await walk('right', () => sees('CC_buttonGou'));
  await wait(1.6);
}

export const win: Play = async (player) => {
  const { sees, wait, walk } = player;
  await goFishing(player);
  await castAt(player, 'CC_nodeDingArea', () => !sees('CC_buttonGou'));
  await wait(1.5);
  await walk('right');
};

export const loseToTheShark: Play = async (player) => {
  await goFishing(player);
  await castAt(player, 'CC_nodeShark', () => false);
};

/** The door is gone for good, and the god takes his own back; he comes again for the sign. */
export const loseAllToTheGod: Play = async (player) => {
  const { sees, until, tap } = player;
  await goFishing(player);
  await castAt(player, 'CC_nodeDoorEndArea', () => !sees('CC_nodeDoorEndArea'));
  await until(() => sees('CC_nodeGodArea'), 'the god offers a golden door');
  await castAt(player, 'CC_nodeGodArea', () => !sees('CC_nodeGodArea'));
  await until(() => !sees('CC_nodeGod'), 'he has gone with it');
  await tap('CC_nodePaiArea');
  await until(() => sees('CC_nodeGodArea') && !sees('CC_nodeDing'), 'he is back');
  await castAt(player, 'CC_nodeShark', () => false);
};
