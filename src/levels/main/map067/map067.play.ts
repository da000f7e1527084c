import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function summon({ tap, until, sees, wait }: LevelPlayer, of: 'Key' | 'Monster') {
  await tap(`CC_nodeFall${of}Balloon`);
  await until(() => sees(of === 'Key' ? 'CC_nodeTouchKey' : 'CC_nodeTouchMonster1'), 'he is up');
  await wait(0.4);
}

export const win: Play = async (player) => {
  const { drag, until, sees, wait, walk } = player;
  await summon(player, 'Monster');
  await drag('CC_nodeRiverGodMonster', { x: -250, y: 110 });
  await until(() => sees('CC_nodeRainBow'), 'the rainbow shows');
  await wait(1.5);
  await walk('right');
};

export const winOverTheGodsHead: Play = async (player) => {
  const { drag, walk, leap } = player;
  await summon(player, 'Key');
  await drag('CC_nodeRiverGodKey', { x: 0, y: -170 });
  await walk('right', -245);
  await leap('right');
  await walk('right', 40);
  await leap('right');
  await walk('right');
};

/** The door takes both presents, and the gods are gone for good. */
export const strandAfterThePresents: Play = async (player) => {
  const { tap, wait } = player;
  await summon(player, 'Key');
  await tap('CC_nodeTouchGoldKey');
  await summon(player, 'Monster');
  await tap('CC_nodeTouchMonster2');
  await wait(5);
};
