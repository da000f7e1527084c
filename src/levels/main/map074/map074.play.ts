import type { Play } from '@/play/play';

/** Of the floor, between the pads. */
const at = (x: number) => ({ x, y: -225 });

export const win: Play = async ({ jump, wait, drag, until }) => {
  await jump();
  await wait(3);
  await drag(at(-60), at(-200));
  await drag(at(60), at(200));
  await until(() => false, 'he drops to the door');
};

/** One half is enough, and the door is found from the far side as well. */
export const winByOneHalf: Play = async ({ leap, drag, until }) => {
  await leap('left', 0.3);
  await drag(at(60), at(300));
  await until(() => false, 'he drops to the door');
};

/** A gap too narrow for him, shut again, leaves him skating as before. */
export const winAtTheSecondTry: Play = async (player) => {
  const { jump, drag, wait, until, hero } = player;
  await jump();
  await drag(at(60), at(105));
  await wait(6);
  await drag(at(120), at(20));
  await until(() => hero.y > 0, 'he is up at the lip again');
  await win(player);
};
