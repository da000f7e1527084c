import type { Play } from '@/dev/play/play';

export const win: Play = async ({ drag, wait, walk, leap }) => {
  await drag('stool', { x: 120, y: -105 });
  await drag('bookYellow', { x: 120, y: -15 });
  await drag('bookGreen', { x: 110, y: 25 });
  await drag('bookBlue', { x: 0, y: -122 });
  await wait(0.5);
  await walk('right', -110);
  await leap('right', 0.8);
  await leap('right', 0.9);
  await leap('right');
  await walk('right');
};
