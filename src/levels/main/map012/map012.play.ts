import { RigidBody } from '@/engine';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

export const win: Play = async ({ walk, leap, tap, wait, until, find }) => {
  const door = find('CC_nodeDoorEnd');
  const speed = () => door.getComponent(RigidBody)!.linearVelocity.x;
  await walk('right', -180);
  for (let push = 0; push < 3; push++) {
    await tap(door);
    await wait(0.3);
  }
  await until(() => speed() < -100 && door.x < 270, 'the door comes near');
  await leap('right');
};

/** Pulls the bow. */
export const lose: Play = async ({ tap }) => {
  await tap('knot');
};

/** The latest jump that counts doesn't reach the door at rest, nor does a later one. */
export const loseByALateJump: Play = async ({ hold, jump, until, wait, hero }) => {
  await hold('right');
  await until(() => hero.y < -121, 'he has stepped off');
  await jump();
  await wait(0.1);
  await jump();
};

/** Untied in full swing towards the shore, or a little too early for it. */
const untieAt = async ({ tap, wait, until, find }: LevelPlayer, x: number) => {
  const door = find('CC_nodeDoorEnd');
  for (let push = 0; push < 14; push++) {
    await until(() => door.y < 90, 'no button covers it');
    await tap(door);
    await wait(0.3);
  }
  const body = door.getComponent(RigidBody)!;
  await until(() => body.linearVelocity.x < -100 && door.x < x, 'it swings to the shore');
  await tap('knot');
};

/** It comes down on the very edge, and tips onto the land. */
export const winOnTheEdge: Play = async (player) => {
  await untieAt(player, 100);
  await player.wait(1.5);
  await player.walk('right');
};

/** It bumps against the soil, and off it. */
export const loseBelowTheEdge: Play = (player) => untieAt(player, 150);
