import {
  type Action,
  all,
  delay,
  jumpBy,
  jumpTo,
  later,
  meanwhile,
  type Node,
  on,
  rotateBy,
  seq,
} from '@/engine';
import {
  appear,
  fling,
  GROUND_Y,
  hit,
  knockDown,
  lockHero,
  lose,
  play,
  playOnce,
  say,
  sound,
  vanish,
  walkTo,
  warn,
} from '@/level/kit';

const SOUND = { bonk: 100, kick: 173, window: 390, pot: 242 };

/** Too low: the key wakes the furball, who returns the kick. */
export const wakeSleeper = (sleeper: Node, key: Node, hero: Node): Action =>
  seq(
    lockHero(),
    hit(sleeper, { sound: SOUND.bonk }),
    meanwhile(on(key, all(jumpBy(0.9, 260, -500, 260), rotateBy(0.9, 720))), vanish(key)),
    play(sleeper, 'shengqi_idle'),
    warn(sleeper),
    say(sleeper, '谁踢的？！', { hold: 0.7 }),
    on(sleeper, jumpTo(0.35, sleeper.x - 110, GROUND_Y, 60)),
    walkTo(sleeper, hero, { gait: 'run', speed: 400, short: 70 }),
    meanwhile(playOnce(sleeper, 'timen')),
    delay(0.25),
    hit(hero, { sound: SOUND.kick }),
    fling(hero),
    lose(0.8),
  );

/** Too high: it goes through somebody's window, and he answers with a flower pot. */
export const breakWindow = (pot: Node, hero: Node): Action =>
  seq(
    lockHero(),
    sound(SOUND.window),
    say(hero, '好像踢到谁家玻璃了…'),
    appear(pot),
    later(() => on(pot, all(jumpTo(0.9, hero.x, hero.y + hero.height, 110), rotateBy(0.9, 720)))),
    vanish(pot),
    knockDown(hero, { sound: SOUND.pot }),
    lose(1),
  );
