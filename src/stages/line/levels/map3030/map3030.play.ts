import type { Terms } from '@/play/play';

export { lose, win } from '@/stages/line/line.play';

export const terms: Terms = {
  leavesTheScreen:
    'Home is beyond the edge, and who is flung out stays out until the countdown ends.',
};
