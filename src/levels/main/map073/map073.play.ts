import type { Play } from '@/play/play';
import { RINK } from './rink';

export const win: Play = async ({ rub, walk, until, wait, hero }) => {
  await rub('CC_nodeIceFriction', 3);
  await walk('right', RINK.stone);
  await until(() => hero.x >= RINK.end - 1, 'the ride is over');
  await wait(0.4);
  await walk('right', RINK.ice.to + 30);
  await wait(0.3);
  await walk('right');
};

export const loseOnRoughIce: Play = ({ walk }) => walk('right');

/** Smooth ice is no help to one who has jumped over his stone. */
export const loseOnFoot: Play = async ({ rub, walk, leap }) => {
  await rub('CC_nodeIceFriction', 3);
  await walk('right', -310);
  await leap('right');
};
