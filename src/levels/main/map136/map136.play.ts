import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

/** Pulls one end of the shelf down, and opens the clamp. */
async function rollBall({ drag, tap, wait }: LevelPlayer, end: number) {
  await drag({ x: end, y: 112 }, { x: end, y: 30 });
  await tap('CC_nodeShu');
  await wait(1.5);
}

async function catchBall(player: LevelPlayer) {
  await player.walk('left', -70);
  await rollBall(player, -135);
}

async function sitDown({ walk, act, hero }: LevelPlayer) {
  await (hero.x < 70 ? walk('right', 40) : walk('left', 100));
  await act('CC_buttonHuDong');
}

export const win: Play = async (player) => {
  await catchBall(player);
  await player.walk('right', 230);
  await player.act('CC_buttonPut');
  await sitDown(player);
};

/** The clamp opens only once, and on a level shelf nothing rolls. */
export const strandWithTheBallAtRest: Play = ({ tap }) => tap('CC_nodeShu');

export const loseUnprepared: Play = sitDown;

export const loseToTheFish: Play = async (player) => {
  await player.tap('CC_nodeFish1');
  await rollBall(player, -265);
  await player.until(() => !player.sees('CC_nodeBangQiu'), 'the fish has the ball');
  await sitDown(player);
};

export const loseWithTheBallOutOfHerWay: Play = async (player) => {
  await catchBall(player);
  await player.act('CC_buttonPut');
  await sitDown(player);
};
