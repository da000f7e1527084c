import { castAt } from '@/play/castAt';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

export const win: Play = async ({ drag, walk }) => {
  await drag('CC_nodeGou', 'CC_nodeDing');
  await walk('right');
};

/** Let go anywhere else, the hook comes back. */
export const winAtTheSecondTry: Play = async (player) => {
  await player.drag('CC_nodeGou', { x: 60, y: -40 });
  await player.wait(1.5);
  await win(player);
};

const goFishing = ({ walk, sees }: LevelPlayer) => walk('right', () => sees('CC_buttonGou'));

async function fishFor(player: LevelPlayer, thing: string): Promise<void> {
  const caught = () => player.find(thing).parent === player.find('CC_nodeGouArea');
  await castAt(player, thing, caught);
  await player.until(caught, `${thing} is on the hook`, 1);
  await player.wait(2.5);
}

export const loseToWhatIsInTheChest: Play = async (player) => {
  await goFishing(player);
  await fishFor(player, 'CC_nodeBaoXiang');
  await fishFor(player, 'CC_nodeDoorEnd');
  await fishFor(player, 'CC_nodeKey');
  await player.wait(3);
};

export const loseToTheShark: Play = async ({ tap, drag, walk, leap, wait }) => {
  await tap('CC_nodeDing');
  await drag('CC_nodeGou', { x: 225, y: 146 });
  await walk('right', -440);
  await leap('right');
  await wait(2);
};

/** A hand that holds the rod can't hang the hook anywhere. */
export const strandFishing: Play = async (player) => {
  await goFishing(player);
  await castAt(player, 'CC_nodeDing', () => false);
};
