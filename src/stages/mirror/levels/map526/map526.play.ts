import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function butt({ walk, jump, landed, hero }: LevelPlayer, x: number) {
  await walk(hero.x < x ? 'right' : 'left', x);
  await jump();
  await landed();
}

const loosenDung = (player: LevelPlayer) => butt(player, -300);

async function sow(player: LevelPlayer, x: number) {
  await butt(player, -175);
  await player.wait(1);
  await player.drag('CC_node1', { x, y: 110 }, { x, y: -50 });
  await player.wait(1.2);
}

async function boardTheTree({ until, find, walk }: LevelPlayer) {
  const tree = find('CC_nodeTree');
  await until(() => tree.active && tree.y > -131, 'the tree has grown');
  await walk('right', 75);
}

async function pullTree({ touch, placeOf }: LevelPlayer, way: number) {
  const finger = await touch({ x: 140, y: placeOf('CC_nodeTree').y + 40 });
  await finger.moveBy(0, way, 1.2);
  await finger.lift();
}

export const win: Play = async (player) => {
  const { walk, wait, until, hero } = player;
  await sow(player, 128);
  await loosenDung(player);
  await boardTheTree(player);
  await pullTree(player, -300);
  await wait(1.5);
  await walk('left', -10);
  await until(() => hero.y < -500, 'he is in the cellar');
  await walk('left');
};

/** What wins in the main line leads to a painted door, and a sign behind it. */
export const winAfterGoingUp: Play = async (player) => {
  const { walk, leap, wait } = player;
  await loosenDung(player);
  await sow(player, 128);
  await boardTheTree(player);
  await pullTree(player, 180);
  await walk('right', 350);
  await wait(2);
  await leap('left');
  await walk('left', -60);
  await wait(1);
  await walk('right', 120);
  await wait(1.5);
  await walk('left');
};

export const winAfterBadFarming: Play = async (player) => {
  const { wait, until, find, drag, startOver } = player;
  const spoil = async () => {
    await loosenDung(player);
    await wait(2);
    await until(() => !find('CC_nodeTree').active, 'no tree grows', 0);
    await startOver();
  };
  await sow(player, -60);
  await spoil();
  await sow(player, 128);
  await drag('CC_nodeFlower3', { x: 128, y: 0 });
  await spoil();
  await win(player);
};
