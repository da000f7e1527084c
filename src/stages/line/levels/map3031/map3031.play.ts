import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { lose, win } from '@/stages/line/line.play';

/** He takes it along. Whoever pulls at the key first draws nothing by that. */
export const winUnderADome: Play = async (player) => {
  await player.drag('CC_nodeKey', { x: 300, y: -100 });
  await player.wait(1);
  await drawLine(player, [-330, -190], [-320, -40], [-270, 20], [-220, -40], [-210, -190]);
};

export const loseBehindAThinWall: Play = (player) => drawLine(player, [-400, 100], [-400, -176]);

export const loseBehindAShortWall: Play = (player) => drawLine(player, [-400, -70], [-400, -180]);
