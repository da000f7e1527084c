import type { Play } from '@/play/play';
import { Food } from './Food';

type Player = Parameters<Play>[0];

const [LEFT, MIDDLE, RIGHT] = ['CC_nodeLeft', 'CC_nodeMiddle', 'CC_nodeRight'];

async function put({ drag, wait }: Player, ...pairs: [thing: string, box: string][]) {
  for (const [thing, box] of pairs) {
    await drag(thing, box);
    await wait(0.4);
  }
}

/** Along the wall, over the food. */
async function lightLamps({ drag, until, findAll }: Player) {
  await drag('CC_nodeHuoBa', { x: -150, y: 30 }, { x: -360, y: 60 });
  await until(() => findAll('face').every(({ opacity }) => opacity === 255), 'all are seen', 1);
}

export const win: Play = async (player) => {
  await lightLamps(player);
  await put(player, ['banana', LEFT], ['carrot', MIDDLE], ['fish', RIGHT]);
  await player.wait(3);
  await player.walk('right');
};

/** A wrong code comes back. Boxes change places with what is in them, and ash in a box still counts. */
export const winTheLongWay: Play = async (player) => {
  const { wait, until, find, drag, walk } = player;
  await put(player, ['carrot', LEFT], ['fish', MIDDLE], ['banana', RIGHT]);
  await until(() => find('banana').y < -85, 'they lie on the floor again');
  await put(player, ['carrot', LEFT], ['banana', MIDDLE], ['cheese', MIDDLE], [LEFT, MIDDLE]);
  await drag('CC_nodeHuoBa', { x: 330, y: 130 }, 'carrot', { x: 350, y: 130 });
  await wait(2.2);
  await walk('right', 'CC_nodeDoorEnd');
  await put(player, ['fish', RIGHT]);
  await wait(4);
};

/** Carried along the floor, the torch leaves only ash to choose from. */
export const winAfterAFire: Play = async (player) => {
  const { drag, until, find, startOver } = player;
  await drag('CC_nodeHuoBa', { x: 180, y: -40 }, { x: -280, y: -40 });
  await until(() => find('fish').getComponent(Food)!.isBurnt, 'the fish has caught fire');
  await startOver();
  await win(player);
};
