import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function cross({ walk, leap, landed }: LevelPlayer) {
  await walk('right', -225);
  await leap('right');
  await landed();
  await walk('right', 70);
  await leap('right');
  await walk('right');
}

export const win: Play = async (player) => {
  const { until, find, drag, wait } = player;
  await until(() => find('CC_nodeTipAlert').scale === 1, 'the bubble');
  await drag('CC_nodeTipAlertArea', { x: 0, y: 0 });
  await wait(3);
  await drag('CC_nodeTipAlertArea', { x: 20, y: -165 });
  await cross(player);
};

/** A nudge is no drag. */
export const loseTooLate: Play = async (player) => {
  const { until, find, touch } = player;
  await until(() => find('CC_nodeTipAlert').scale === 1, 'the bubble');
  const finger = await touch('CC_nodeTipAlertArea');
  await finger.moveBy(-45, 0);
  await finger.lift();
  await until(() => !find('CC_nodeTipAlert').active, 'the bubble has gone', 4);
  await cross(player);
};
