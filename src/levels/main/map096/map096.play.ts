import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function hopTo({ hold, jump, walk, landed }: LevelPlayer, x: number): Promise<void> {
  await hold('right');
  await jump();
  await walk('right', x);
  await landed();
}

/** Over the green switch, onto the board while it rests. */
async function boardTheFountain(player: LevelPlayer): Promise<void> {
  await hopTo(player, -340);
  await player.wait(1);
  await player.until(() => player.sees('CC_nodeFountainSpine1'), 'the fountain leaps');
  await player.until(() => !player.sees('CC_nodeFountainSpine1'), 'the fountain rests');
  await player.walk('right', -200);
}

/** From the rim of the well it is one jump over the spring, onto the blue switch. */
async function reachTheBlueSwitch(player: LevelPlayer): Promise<void> {
  await boardTheFountain(player);
  await player.walk('right', -135);
  await hopTo(player, 95);
}

export const win: Play = async (player) => {
  const { drag, walk, until, hero } = player;
  await reachTheBlueSwitch(player);
  await drag('CC_nodeGround2', { x: 255, y: 90 });
  await walk('right', 240);
  await until(() => hero.y < -880, 'he is in the cellar');
  await walk('left');
};

/** Half open, the lid meets his head; lifted higher, it lets him through. */
export const winAfterABump: Play = async (player) => {
  const { drag, hold, until, walk, wait, hero } = player;
  await reachTheBlueSwitch(player);
  await drag('CC_nodeGround2', { x: 255, y: -85 });
  await hold('right');
  await wait(1);
  if (hero.x > 200) throw new Error('He has walked through the lid.');
  await drag('CC_nodeGround2', { x: 255, y: 90 });
  await walk('right', 240);
  await until(() => hero.y < -880, 'he is in the cellar');
  await walk('left');
};

/** The board gives way under one who has jumped for the fake door. */
export const loseInTheWell: Play = async (player) => {
  await boardTheFountain(player);
  await player.until(() => player.hero.y > -15, 'the fountain has lifted him');
  await player.jump();
};

export const loseOnTheSpring: Play = async (player) => {
  await boardTheFountain(player);
  await player.walk('right');
};

export const loseToTheBombs: Play = async (player) => {
  await reachTheBlueSwitch(player);
  await hopTo(player, 255);
};
