/** The arithmetic of a jump: speeds in px/s, heights in pixels, times in seconds. */

/** px/s² on the hero. */
export const GRAVITY = 960;

export const heightAt = (speed: number, time: number, gravity = GRAVITY) =>
  speed * time - (gravity * time * time) / 2;

export const apexOf = (speed: number, gravity = GRAVITY) => (speed * speed) / (2 * gravity);

/** When he passes a height on his way up, and on his way down. */
export function timesAt(speed: number, height: number, gravity = GRAVITY) {
  const left = Math.sqrt(Math.max(0, speed * speed - 2 * gravity * height));
  return { up: Math.max(0, (speed - left) / gravity), down: (speed + left) / gravity };
}
