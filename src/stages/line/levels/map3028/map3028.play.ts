import type { Play } from '@/play/play';
import { drawHint, drawLine } from '@/stages/line/line.play';

const fillThePool: Play = async ({ drag, tap, until, find }) => {
  await drag('gutter', { x: 250, y: 20 });
  await tap('warerMaker');
  await until(() => find('CC_nodeWaterRoot').y > -90, 'the pool is full', 15);
};

export const win: Play = async (player) => {
  await fillThePool(player);
  await drawHint(player);
};

/** Its end is under the drop, but short of the water. */
export const winWithAGutterThatIsALittleShort: Play = async (player) => {
  await player.drag('gutter', { x: 196, y: 34 });
  await player.tap('warerMaker');
  await player.until(() => player.find('CC_nodeWaterRoot').y > -90, 'the pool is full', 15);
  await drawHint(player);
};

/** He waits, also when it is propped up, and there is time to take the real one. */
export const winAfterAGutterOfInk: Play = async (player) => {
  await drawLine(player, [368, 58], [248, 18], [128, -42]);
  await player.wait(1);
  await drawLine(player, [180, -60], [180, -30]);
  await player.wait(3);
  await fillThePool(player);
  await drawHint(player);
};

/** The raft bears a bridge's end, and who has drowned finds the pool full. */
export const winWithAFullPool: Play = async (player) => {
  await player.die(async () => {
    await fillThePool(player);
    await drawLine(player, [-60, 150]);
  });
  await drawLine(player, [-236, -45], [70, -45]);
};

/** The line that has led some water into the pool is gone with the attempt: the tap is closed again. */
export const winAfterSomeWaterOverALine: Play = async (player) => {
  await player.die(async () => {
    await drawLine(player, [145, -45], [330, 45], [400, -92], [215, -68], [225, -12]);
    await player.wait(0.3);
    await player.tap('warerMaker');
    await player.wait(0.4);
    await player.tap('warerMaker');
    await player.wait(1.5);
    await drawLine(player, [-236, -45], [-200, -45]);
  });
  await fillThePool(player);
  await drawHint(player);
};

export const loseHighAboveTheDoor: Play = (player) => drawHint(player);

export const loseWithoutABridge: Play = async (player) => {
  await fillThePool(player);
  await drawLine(player, [-60, 150]);
};

export const lose: Play = (player) => drawLine(player, [-60, 150]);
