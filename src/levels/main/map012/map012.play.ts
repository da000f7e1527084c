import { RigidBody } from '@/engine';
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
