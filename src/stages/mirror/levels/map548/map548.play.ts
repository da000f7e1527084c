import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

const HATS = ['CC_nodeMagicHat1', 'CC_nodeMagicHat2', 'CC_nodeMagicHat3'];
/** Seconds until the hats take touches. */
const SHOW = 4;

export const terms: Terms = { fingers: { pads: 3 } };

async function feed({ tap, wait, drag }: LevelPlayer, hat: number): Promise<void> {
  await tap(HATS[hat - 1]);
  await wait(0.4);
  await drag(`CC_nodeFood${hat}`, 'CC_nodeRole');
  await wait(2);
}

async function jumpOffTheSpeaker({ walk, jump, landed, leap }: LevelPlayer): Promise<void> {
  await walk('right', -310);
  await jump();
  await landed();
  await leap('left', 0.6);
  await landed();
}

export const win: Play = async (player) => {
  await player.wait(SHOW);
  await feed(player, 2);
  await jumpOffTheSpeaker(player);
  await player.walk('right', 300);
  await player.wait(1);
  await player.walk('right');
};

/** Neither the small hero from high up nor the big one from the floor throws the hats off. */
export const winAfterSoftLandings: Play = async (player) => {
  const { wait, jump, landed, until, sees, walk } = player;
  await wait(SHOW);
  await jumpOffTheSpeaker(player);
  await feed(player, 3);
  await jump();
  await landed();
  await wait(0.2);
  await until(() => !sees('CC_nodeKey'), 'no key yet', 1);
  await jumpOffTheSpeaker(player);
  await walk('right');
};

/** What helped in the main line lifts one hat, and the next try is the last. */
export const loseLiftingAll: Play = async ({ wait, tapTogether, tap, until, sees }) => {
  await wait(SHOW);
  await tapTogether(...HATS);
  await wait(3.2);
  await until(() => !sees('CC_nodeKey'), 'no key', 1);
  await tap(HATS[1]);
};

export const strandOnFlatHats: Play = async ({ wait, walk, leap, landed }) => {
  await wait(SHOW);
  await walk('right', -230);
  for (const seconds of [0.65, 0.82, 0.82]) {
    await leap('right', seconds);
    await landed();
    await wait(0.2);
  }
};

export const strandTooSlow: Play = async ({ wait, tap }) => {
  await wait(SHOW);
  await tap(HATS[0]);
  await wait(3.2);
};

/** A flat hat can't be lifted, so it takes two others. */
export const loseAfterStomping: Play = async ({ wait, walk, leap, tap, until, find }) => {
  await wait(SHOW);
  await walk('right', -230);
  await leap('right', 0.65);
  await until(() => find(HATS[0]).children[2].active, 'the hat is flat', 2);
  await tap(HATS[0]);
  await tap(HATS[1]);
  await until(() => find('CC_nodeFood2').active, 'the first lift gives food', 1);
  await wait(3.2);
  await tap(HATS[2]);
};
