/*
 * Turns the lava into a hotpot: the shrimp and the hero talk during the level, and at the win a
 * pair of chopsticks comes down for him. The shrimp and the chopsticks are looked up by name, so
 * those names must match the scene.
 */
import { backOut, delay, moveTo, on, put, show, until } from '@/engine';
import { Aside, hush, lastWord, Picture, say } from '@/level/kit';
import type { LineLevel } from '@/stages/line/kit';

/** The countdown is above him. */
const BESIDE_HIM = { at: { x: -40, y: 60 }, toThe: 'left', hold: 1.8 } as const;
const BESIDE_THEM = { at: { x: 24, y: -28 }, toThe: 'right' } as const;

/** What he takes for lava is somebody's hotpot. */
export const Hotpot = () => (
  <>
    <Picture name="chopsticks" path="2d/map3015/chopsticks" anchorY={0} active={false} />
    <Meal />
  </>
);

class Meal extends Aside {
  /**
   * The isDown check comes after the delay and only puts off the first line. Once the talk has
   * begun, the flag is not looked at again.
   */
  override during(level: LineLevel) {
    const shrimp = level.find('shrimp')!;
    return [
      until(() => level._bGameStart),
      delay(2),
      until(() => !level.isDown),
      say(shrimp, '新来的？也是来涮的？', { hold: 1.8 }),
      say(level.nodeRole, '涮？这不是岩浆吗？', BESIDE_HIM),
      say(shrimp, '再煮几秒，你就懂了~', { hold: 1.8 }),
    ];
  }

  /**
   * His position is read once, when the steps are built, so the chopsticks drop from 400 to 84
   * above that spot and do not follow him.
   */
  override atWin(level: LineLevel) {
    const { nodeRole: hero } = level;
    const chopsticks = level.find('chopsticks')!;
    return [
      on(chopsticks, put({ x: hero.x, y: 400 }), show()),
      on(chopsticks, moveTo(0.5, hero.x, hero.y + 84).ease(backOut)),
      lastWord(chopsticks, '哇，夹到活丸子！', BESIDE_THEM),
      delay(1.4),
      hush(chopsticks),
      lastWord(hero, '我不是丸子！', BESIDE_HIM),
    ];
  }
}
