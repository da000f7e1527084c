/*
 * Plays level 139 by script, with two ways to win and two to lose. Both wins first make the girl
 * trip over the ball and then rub her with the quilt.
 */
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const wakeHer = ({ walk, level }: LevelPlayer) =>
  walk('right', () => level.controls.isLocked('right'));

async function tripHer(player: LevelPlayer): Promise<void> {
  const { drag, until, level, wait } = player;
  // The ball has to lie in her way before he wakes her: the same walk without it is the whole of
  // `loseOverTheBall`.
  await drag('CC_nodeBall', { x: 295, y: -90 });
  await wakeHer(player);
  // The right side is locked while she is coming, and its release is the sign to go on.
  await until(() => !level.controls.isLocked('right'), 'she trips');
  await wait(1.5);
}

export const win: Play = async (player) => {
  await tripHer(player);
  const { touch, find } = player;
  const finger = await touch('CC_nodeBeiZi');
  await finger.moveTo({ x: find('CC_nodeGirlRole').x, y: -85 });
  await finger.rub(6);
  await finger.lift();
};

/** Five times a stroke and back, the quilt let go after each. */
export const winStrokeByStroke: Play = async (player) => {
  await tripHer(player);
  const { touch, find, wait } = player;
  const { x } = find('CC_nodeGirlRole');
  for (let i = 0; i < 5; i++) {
    const finger = await touch('CC_nodeBeiZi');
    // The first move brings the quilt to her; the other two are strokes of 60 px, there and back.
    for (const aside of [-30, 30, -30]) await finger.moveTo({ x: x + aside, y: -85 });
    await finger.lift();
    await wait(0.5);
  }
};

export const loseOverTheBall: Play = wakeHer;

export const loseByThePainting: Play = async ({ tap, wait }) => {
  await tap('CC_nodeGuiZi');
  await tap('CC_nodeShu');
  await wait(1);
  await tap('CC_nodeBiHua');
};
