import type { Play, Terms } from '@/play/play';

export const terms: Terms = { chance: 'The packets fall anywhere.' };

const SWING = { x: 70, y: 0 };

const callMonster: Play = async ({ walk, wait }) => {
  await walk('right', -340);
  await wait(1.2);
};

const shakePotOut: Play = async ({ tap, rub, wait, hero }) => {
  await tap('CC_nodeHang3');
  await wait(0.4);
  await rub(hero, 4, SWING);
  await wait(0.6);
};

const shakeAndPay: Play = async (player) => {
  const { tap, wait, walk, findAll } = player;
  await shakePotOut(player);
  await tap(findAll('redPacket').at(-1)!);
  await wait(0.6);
  await walk('right');
};

export const win: Play = async (player) => {
  await callMonster(player);
  await shakeAndPay(player);
};

export const winByHandingOver: Play = async (player) => {
  const { drag, wait, walk, findAll } = player;
  await callMonster(player);
  await shakePotOut(player);
  await drag(findAll('redPacket').at(-1)!, 'CC_nodeMonster');
  await wait(0.6);
  await walk('right');
};

/** Nothing falls out of a drum; and out of the pot nothing after four swings, however often he gets them. */
export const winAfterWrongTries: Play = async (player) => {
  const { tap, rub, wait, until, hero, sees } = player;
  await callMonster(player);
  await tap('CC_nodeHang4');
  await wait(0.4);
  await rub(hero, 4, SWING);
  await tap('CC_nodeHang3');
  await wait(0.4);
  await rub(hero, 2, SWING);
  await rub(hero, 2, SWING);
  await wait(0.5);
  await until(() => !sees('redPacket'), 'the packets are still in the pot', 0.1);
  await tap('CC_nodeHang2');
  await wait(0.4);
  await shakeAndPay(player);
};

/** However he changes on one spot, no costume comes to lie on another. */
export const winAfterTryingAllOn: Play = async (player) => {
  const { tap, wait, until, find } = player;
  const areApart = () => {
    const xs = find('CC_nodeHangMapRoot').children.map(({ x }) => x);
    return (
      xs.length === 3 && xs.every((x, i) => xs.slice(i + 1).every((o) => Math.abs(x - o) > 90))
    );
  };
  for (const n of [1, 2, 3, 4, 1]) await tap(`CC_nodeHang${n}`).then(() => wait(0.3));
  await until(areApart, 'each lies by itself', 0.1);
  await callMonster(player);
  await player.walk('left', -400);
  await shakeAndPay(player);
};

/** A whole pot is no present. */
export const lose: Play = async ({ tap, walk }) => {
  await tap('CC_nodeHang3');
  await walk('right');
};

export const loseCarriedIntoHim: Play = async (player) => {
  await callMonster(player);
  await player.drag(player.hero, { x: 400, y: -40 });
};
