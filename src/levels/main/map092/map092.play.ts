import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

/** Fetches a ball and shoots when the marker, on its way down, has got to this height. */
async function shoot({ walk, act, tap, until, wait, sees, find, hero }: LevelPlayer, at = 30) {
  if (hero.x > -300) await walk('left', 'rack');
  await walk('right', () => sees('CC_buttonShoot'));
  await act();
  await until(() => find('CC_nodeBarMask').y > 80, 'the marker is at the top');
  await until(() => find('CC_nodeBarMask').y < at, 'the marker comes down');
  await tap('CC_buttonShoot');
  await wait(2.5);
}

const slideBoard = ({ drag, placeOf }: LevelPlayer, by: number) => {
  const { x, y } = placeOf('CC_nodeLanBan');
  return drag('CC_nodeLanBan', { x, y: y + by });
};

export const win: Play = async (player) => {
  await slideBoard(player, 120);
  for (const at of [50, 80, 80, 80]) await shoot(player, at);
};

/** Clean and long shots are swatted, a short one misses by itself; then the low basket will do. */
export const winOnTheLowBasket: Play = async (player) => {
  await shoot(player);
  await shoot(player, 100);
  await slideBoard(player, 120);
  await shoot(player, -40);
  if (player.isOver()) throw new Error('None of the three should have gone in.');
  await slideBoard(player, -120);
  await shoot(player);
};
