import type { LevelPlayer } from './LevelPlayer';

/** Seconds by which the player taps before the line points at his aim, try after try, and by which he may be off. */
const LEADS = [0.12, 0.3, 0.2, 0.12, 0.3, 0.2];
const LEEWAY = 0.025;

/** Watches the swinging line and casts it at a thing; again and again until that has done what he wants. */
export async function castAt(
  { find, until, tap, now, wait, isOver }: LevelPlayer,
  thing: string,
  isDone: () => unknown,
): Promise<void> {
  const line = find('CC_nodeLine');
  const offAim = () => {
    const [from, { center: to }] = [line.worldPosition, find(thing).getOwnBoxToWorld()];
    const aim = (Math.atan2(to.x - from.x, from.y - to.y) * 180) / Math.PI;
    return ((((aim - line.angle) % 360) + 540) % 360) - 180;
  };
  for (const lead of LEADS) {
    if (isDone() || isOver()) break;
    let last = { off: offAim(), time: now() };
    const isNear = () => {
      const seen = { off: offAim(), time: now() };
      const secondsToGo = (seen.off * (seen.time - last.time)) / (last.off - seen.off);
      last = seen;
      return Math.abs(secondsToGo - lead) < LEEWAY;
    };
    await until(isNear, `the line swings towards ${thing}`);
    await tap('CC_buttonGou');
    const cast = now();
    await until(() => isDone() || now() - cast > 2.2, 'the line is back');
  }
  await wait(0.1);
}
