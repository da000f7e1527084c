import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

/** He stands in the booth, and a customer has just left it. */
async function waitForHisTurn({ walk, until, sees }: LevelPlayer): Promise<void> {
  await walk('right', -60);
  await until(() => sees('nodeQtState2'), 'a customer is served');
  await until(() => sees('nodeQtState1'), 'the pump is free');
}

export const win: Play = async (player) => {
  const { tap, until, hero, walk } = player;
  await waitForHisTurn(player);
  await tap('CC_nodeDq');
  await tap('CC_nodeDq');
  await until(() => hero.y > 470, 'he floats under the clouds');
  await walk('left');
};

/** A stolen balloon lifts him, but not far. */
export const winAfterTheBalloon: Play = async (player) => {
  const { until, sees, findAll, drag, hero, walk, tap, landed } = player;
  await until(() => sees('nodeQtState2'), 'a customer is served');
  await drag(findAll('nodeQq')[0], { x: -200, y: 120 }, { x: hero.x, y: 40 });
  await walk('right', -110);
  await until(() => sees('nodeQtState2'), 'the next customer is served');
  await until(() => sees('nodeQtState1'), 'the pump is free');
  await walk('right', () => sees('nodeQtState2'));
  await tap('CC_nodeDq');
  await until(() => hero.y > 0, 'the balloon lifts him');
  await landed();
  await win(player);
};

/** A tap at the right moment sends a customer up, which shows what the pump can do. */
export const winAfterACustomerFlew: Play = async (player) => {
  const { until, sees, tap, findAll } = player;
  await until(() => sees('nodeQtState2'), 'a customer is served');
  await tap('CC_nodeDq');
  await until(() => findAll('nodeMonster').some(({ y }) => y > 200), 'he flies off');
  await win(player);
};
