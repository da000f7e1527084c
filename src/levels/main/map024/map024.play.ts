import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function build({ drag }: LevelPlayer, firstBookX = 95): Promise<void> {
  await drag('stool', { x: 120, y: -105 });
  await drag('bookYellow', { x: -100, y: 130 }, { x: firstBookX, y: -25 });
}

async function climb({ walk, leap }: LevelPlayer): Promise<void> {
  await walk('right', -40);
  await leap('right');
  await leap('right');
  await walk('right');
}

export const win: Play = async (player) => {
  const { drag, wait } = player;
  await build(player);
  await drag('bookGreen', { x: -100, y: 130 }, { x: 95, y: 25 });
  await wait(0.5);
  await climb(player);
};

/** Let go with one corner on the stool, the book slides onto it. */
export const winWithABookOnTheEdge: Play = async (player) => {
  const { drag, wait, until, find } = player;
  await build(player, 35);
  await until(() => find('bookYellow').x > 70, 'the book has slid onto the stool');
  await drag('bookGreen', { x: -100, y: 130 }, { x: 95, y: 25 });
  await wait(0.5);
  await climb(player);
};

/** The natural order: first onto stool and book, then one more to his feet. He hops onto whatever is brought to him. */
export const winWithABookBroughtToHim: Play = async (player) => {
  const { drag, walk, leap, until, landed, hero } = player;
  await build(player);
  await walk('right', -30);
  await leap('right');
  await landed();
  const onBook = hero.y;
  await drag('bookGreen', { x: -100, y: 130 }, { x: hero.x - 30, y: hero.y + 40 });
  await until(() => hero.y > onBook + 40, 'he is on the second book', 3);
  await landed();
  await leap('right');
  await walk('right');
};
