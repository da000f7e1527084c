import {
  type Action,
  all,
  call,
  delay,
  fadeIn,
  fadeOut,
  jumpTo,
  later,
  meanwhile,
  moveBy,
  on,
  put,
  rotateBy,
  tweenBy,
} from '@/engine';
import {
  appear,
  fling,
  hit,
  knockDown,
  lose,
  play,
  playOnce,
  pose,
  remark,
  say,
  setBodily,
  sound,
  startOver,
  walkTo,
  warn,
  win,
} from '@/level/kit';
import type { map134 } from './map134';

/** What he has against the rain. */
export type Cover = 'none' | 'bin' | 'umbrella' | 'parasol' | 'hat' | 'computer' | 'board';

/** Pixels that he gets before the gust: two seconds. */
const UNTIL_GUST = 400;
/** Pixels that the gust crosses in its second. */
const GUST_WAY = 1700;
/** Behind the pavement and the wall of the stairs. */
const DOWNSTAIRS = -5;
const SOUND = { wind: 193, snatch: 121, bump: 100 };

const setOut = ({ nodeRole: hero }: map134) => walkTo(hero, hero.x + UNTIL_GUST);

const playFeng = ({ nodeFeng: gust }: map134) =>
  meanwhile(sound(SOUND.wind), appear(gust), on(gust, moveBy(1, -GUST_WAY, 0)));

const blowAway = ({ nodeRole: hero }: map134) =>
  fling(hero, {
    to: { x: hero.x - 1000, y: hero.y + 800 },
    seconds: 2.2,
    height: -150,
    spin: 720,
    sound: SOUND.snatch,
  });

/** What becomes of him in the street, where the player has no say. */
export const OUTCOMES: Record<Cover, (level: map134) => Action[]> = {
  none: (level) => [
    meanwhile(say(level.nodeRole, '外面下雨了，回去拿把伞吧！')),
    delay(1),
    ...level.backInside(-120),
  ],

  bin: (level) => [
    meanwhile(say(level.nodeRole, '天黑得真快……')),
    setOut(level),
    knockDown(level.nodeRole, { pop: false, sound: SOUND.bump }),
    lose(1),
  ],

  parasol: (level) => [
    setOut(level),
    playFeng(level),
    delay(0.2),
    call(() => level.nodeProp1.show('torn')),
    blowAway(level),
    lose(4.4),
  ],

  hat: (level) => [setOut(level), playFeng(level), blowAway(level), lose(3.2)],

  umbrella: (level) => {
    const hero = level.nodeRole;
    const umbrella = level.nodeYuSan.node;
    const thereAndBack = later(() =>
      on(
        umbrella,
        all(jumpTo(0.7, umbrella.x + 500, umbrella.y + 150, 100), rotateBy(0.7, -200)),
        all(jumpTo(0.8, hero.x - 400, hero.y - 50, -75), rotateBy(0.8, 500)),
      ),
    );
    return [
      call(() => {
        umbrella.moveInto(level.nodeSanLayer);
        level._role.setPose(null);
      }),
      meanwhile(on(umbrella, moveBy(1, 30, 10))),
      delay(1),
      meanwhile(warn(hero, { hold: 0.2 })),
      delay(1),
      pose(hero, 'idle'),
      meanwhile(playOnce(hero, 'timen')),
      delay(0.3),
      playFeng(level),
      sound(SOUND.snatch),
      meanwhile(thereAndBack),
      delay(1.2),
      hit(hero, { sound: SOUND.bump }),
      delay(0.3),
      knockDown(hero, { pop: false }),
      lose(0.5),
    ];
  },

  computer: (level) => {
    const { nodeRole: hero, nodeBoss: boss, nodeDoorWorld: door } = level;
    return [
      appear(boss),
      play(boss, 'idle'),
      all(walkTo(hero, hero.x + 200), on(boss, put({ opacity: 0 }), fadeIn(1))),
      play(boss, 'maren_idle'),
      meanwhile(say(boss, '公司的电脑都淋坏了！')),
      delay(1),
      on(boss, fadeOut(0.5)),
      walkTo(hero, door),
      // So far that the hand at the restart button leaves his words in sight.
      ...level.backInside(-220),
      call(() => remark(hero, startOver('桌子放不下来，重来吧'), 2.5)),
    ];
  },

  board: (level) => {
    const { nodeRole: hero, nodeDiTieKou: stairs } = level;
    return [
      meanwhile(delay(2), playFeng(level), delay(0.6), say(hero, '嘿，纹丝不动！')),
      walkTo(hero, stairs),
      call(() => {
        setBodily(hero, false);
        hero.zIndex = DOWNSTAIRS;
      }),
      all(walkTo(hero, stairs.x + 150, { seconds: 1 }), on(hero, tweenBy(1, { y: -200 }))),
      win(),
    ];
  },
};
