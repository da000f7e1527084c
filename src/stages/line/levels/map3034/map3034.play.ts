import type { Play } from '@/play/play';
import { drawLine } from '@/stages/line/line.play';

export { win } from '@/stages/line/line.play';

/** Its floor runs through the hubs, but he rides on its roof. */
export const winInACarLikeAnyOther: Play = (player) =>
  drawLine(
    player,
    [-112, 14],
    [-112, 68],
    [-12, 68],
    [18, 128],
    [128, 128],
    [158, 68],
    [238, 68],
    [238, 14],
    [-112, 14],
  );

/** Its legs reach down to the road. */
export const winOnAHighTable: Play = (player) =>
  drawLine(player, [-110, -12], [-90, 68], [0, 88], [120, 88], [210, 68], [230, -12]);

/** It is higher than the door: he drops in. */
export const winOnAMereRoof: Play = (player) =>
  drawLine(player, [-110, 40], [-20, 40], [0, 140], [120, 140], [140, 40], [230, 40]);

/** It just reaches both wheels, and is high enough where it wedges between them. */
export const winOnASmallBox: Play = (player) =>
  drawLine(player, [-8, 55], [-8, 110], [128, 110], [128, 55], [-8, 55]);

/** It lies between the wheels, and they leave without it. */
export const loseOnABoxBetweenTheWheels: Play = (player) =>
  drawLine(player, [20, 0], [30, 50], [90, 50], [100, 0], [20, 0]);

/** The bee flies right into his face. */
export const loseOnAPlank: Play = (player) => drawLine(player, [-80, 70], [200, 70]);

export const loseWithoutACar: Play = (player) => drawLine(player, [240, 160]);

/** The spikes come through its floor. */
export const loseOnALowFloor: Play = (player) =>
  drawLine(player, [-90, 60], [-90, -10], [210, -10], [210, 60]);
