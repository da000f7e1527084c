import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play, Terms } from '@/play/play';

export const terms: Terms = { chance: 'Any monster may be a big one, and shells fly near or far.' };

const takeGun = ({ walk, sees }: LevelPlayer) => walk('right', () => sees('CC_buttonFire'));

const isComing = ({ findAll, hero }: LevelPlayer, within: number) =>
  findAll('marcher').some(({ x }) => x > hero.x && x < hero.x + within);

/** Walks up to the tank, and stops to shoot whoever comes near. */
async function advance(player: LevelPlayer, to: number): Promise<void> {
  const { walk, tap, wait, hero, isOver } = player;
  while (hero.x < to && !isOver()) {
    await walk('right', () => hero.x >= to || isComing(player, 420));
    while (isComing(player, 420) && !isOver()) {
      await tap('CC_buttonFire');
      await wait(0.3);
    }
  }
}

/** The way up leads past the muzzle: he waits under it until a shell has just passed. */
async function waitForShell(player: LevelPlayer): Promise<void> {
  const { until, findAll, hero, tap, wait, isOver } = player;
  const hasPassed = () => findAll('shell').some(({ x }) => x < hero.x - 50);
  while (!isOver()) {
    await until(() => hasPassed() || isComing(player, 420), 'a shell or a monster');
    if (!isComing(player, 420)) return;
    await tap('CC_buttonFire');
    await wait(0.3);
  }
}

/** Onto the hull, onto the turret, and along it to the hatch. */
async function climbIn({ leap, walk, landed, sees, hero }: LevelPlayer): Promise<void> {
  if (hero.y < -100) await leap('right', 1);
  await landed();
  await walk('right', 675);
  await leap('right', 0.6);
  await landed();
  if (!sees('CC_node2')) await walk('right', () => sees('CC_node2'));
}

export const win: Play = async (player) => {
  await takeGun(player);
  await advance(player, 450);
  await waitForShell(player);
  await climbIn(player);
  await player.wait(1.5);
  await player.tap('CC_buttonFire');
};

/** Shots from outside only make it angry; and he may climb out and in again. */
export const winAtTheSecondVisit: Play = async (player) => {
  const { walk, sees, wait, tap } = player;
  await takeGun(player);
  await advance(player, 450);
  while (!sees('anger') && !player.isOver()) {
    await tap('CC_buttonFire');
    await wait(0.25);
  }
  await waitForShell(player);
  await climbIn(player);
  await walk('left', () => sees('CC_nodeTank'));
  await wait(0.3);
  await climbIn(player);
  await tap('CC_buttonFire');
};

export const loseRunningIntoThem: Play = ({ walk }) => walk('right');

/** He stays in front of the tank and fires, until a shell finds him. */
export const loseUnderFire: Play = async (player) => {
  await takeGun(player);
  await advance(player, 220);
  while (!player.isOver()) {
    await player.tap('CC_buttonFire');
    await player.wait(0.3);
  }
};

/** This time there are no heroes behind the door. */
export const loseOpeningTheDoor: Play = async (player) => {
  await takeGun(player);
  await player.walk('left', -220);
  await player.tap('CC_buttonFire');
};
