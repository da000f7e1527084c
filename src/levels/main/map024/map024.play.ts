import type { Play } from '@/play/play';

export const win: Play = async ({ drag, wait, walk, leap }) => {
  await drag('stool', { x: 120, y: -105 });
  await drag('bookYellow', { x: -100, y: 130 }, { x: 95, y: -15 });
  await wait(0.5);
  await walk('right', -30);
  await leap('right');
  await leap('right');
  await walk('right');
};

/** Let go with one corner on the stool, the book slides onto it. */
export const winWithABookOnTheEdge: Play = async ({ drag, wait, walk, leap, until, find }) => {
  await drag('stool', { x: 120, y: -105 });
  await drag('bookYellow', { x: -100, y: 130 }, { x: 35, y: -15 });
  await until(() => find('bookYellow').x > 70, 'the book has slid onto the stool');
  await wait(0.5);
  await walk('right', -45);
  await leap('right');
  await leap('right');
  await walk('right');
};

/** The natural order: first onto the stool, then the book to his feet. He hops onto whatever is brought to him. */
export const winWithABookBroughtToHim: Play = async ({ drag, walk, leap, until, landed, hero }) => {
  await drag('stool', { x: 120, y: -105 });
  await walk('right', -20);
  await leap('right');
  const onStool = hero.y;
  await drag('bookYellow', { x: -100, y: 130 }, { x: hero.x - 30, y: hero.y + 40 });
  await until(() => hero.y > onStool + 40, 'he is on the book', 3);
  await landed();
  await leap('right');
  await walk('right');
};
