import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function takeFrom({ walk, wait, jump, landed }: LevelPlayer, chest: string): Promise<void> {
  await walk('right', chest);
  await wait(0.5);
  await jump();
  await landed();
}

/** The cloud hides a step up to the third chest. */
async function openThirdChest({ drag, walk, jump, landed, leap, wait }: LevelPlayer) {
  await drag('CC_nodeMask', { x: 60, y: 150 });
  await walk('right', 215);
  await jump();
  await landed();
  await leap('right', 1);
  await wait(1.3);
}

async function duelWith({ tap, wait, walk }: LevelPlayer, number: number): Promise<void> {
  await tap(`CC_buttonSpecialWeapon${number}`);
  await wait(1.2);
  await walk('right', 560);
}

export const win: Play = async (player) => {
  await openThirdChest(player);
  await player.drag('CC_nodeSpecialWeaponProp1', 'CC_nodeSpecialWeaponProp2');
  await player.wait(0.5);
  await duelWith(player, 3);
  await player.wait(1);
  await player.walk('right');
};

export const loseBareHanded: Play = ({ walk }) => walk('right');

export const loseWithTheGun: Play = async (player) => {
  await takeFrom(player, 'CC_nodeBox1');
  await player.walk('right');
};

export const loseWithTheSword: Play = async (player) => {
  await takeFrom(player, 'CC_nodeBox1');
  await takeFrom(player, 'CC_nodeBox2');
  await player.until(() => player.sees('CC_nodeGunProp'), 'the gun is back above its chest');
  await player.walk('right');
};

export const loseWithTheArm: Play = async (player) => {
  await openThirdChest(player);
  await duelWith(player, 1);
};

export const loseWithTheMallet: Play = async (player) => {
  await openThirdChest(player);
  await duelWith(player, 2);
};
