import type { Dice } from '@/play/Dice';
import type { Play } from '@/play/play';
import { clumsy } from './clumsy';
import { type Meddle, type Move, meddled } from './meddle';
import { romp, tiptoe } from './wander';
import { type Taste, whimOf } from './whims';

/** A way in which a player goes wrong who could have won. */
export interface Lapse {
  /** Who he is: "one who …". */
  words: string;
  moves: Play;
}

/** How long he wanders about, from and to. */
const WHIMS = [3, 30] as const;
const STEPS = [20, 150] as const;

/** What a player makes of a win of so many moves. */
export function lapseOf(dice: Dice, win: Play, count: number, hasPads: boolean): Lapse {
  const lot = dice.next();
  if (lot < 0.35) return goAstray(dice, win, dice.whole(0, count), hasPads);
  const [words, meddle] =
    lot < 0.5 ? hesitate(dice) : lot < 0.75 ? fumble(dice) : spoil(dice, count);
  return { words, moves: (player) => win(meddled(player, meddle)) };
}

/** Knows the first moves, and then no more. */
function goAstray(dice: Dice, win: Play, lead: number, hasPads: boolean): Lapse {
  const [words, alone] = dice.pick(hasPads ? WANDERERS : IDLERS);
  const cut: Meddle = ({ make, index }) =>
    index < lead ? make() : Promise.reject(new Error('Lost.'));
  return {
    words: `${words} after ${lead} moves`,
    async moves(player) {
      // Also who makes no move of it has seen how the level began.
      await win(meddled(player, cut)).catch(() => {});
      await alone(dice)(player);
    },
  };
}

const inTaste = (taste: Taste) => (dice: Dice) => romp(dice, taste, dice.whole(...WHIMS));
const IDLERS: [string, (dice: Dice) => Play][] = [
  ['does nothing', () => async () => {}],
  ['touches this and that', inTaste('touches')],
  ['touches this and that', inTaste('touches')],
];
const WANDERERS: typeof IDLERS = [
  ...IDLERS.slice(0, 1),
  ['does as he likes', inTaste('all')],
  ['does as he likes', inTaste('all')],
  ['walks about', inTaste('walks')],
  ['goes in small steps', (dice) => tiptoe(dice, dice.whole(...STEPS))],
];

/** Stops on his way, again and again. */
function hesitate(dice: Dice): [words: string, Meddle] {
  const meddle: Meddle = async ({ key, make, player: { hold, letGo, wait } }) => {
    if (key === 'walk' && dice.next() < 0.6) {
      const side = dice.next() < 0.85 ? 'right' : 'left';
      await hold(side);
      await wait(dice.between(0.1, 3));
      await letGo(side);
    }
    if (dice.next() < 0.5) await wait(dice.pick([0.2, 0.7, 1.5, 3]));
    return make();
  };
  return ['stops and hesitates', meddle];
}

const fumble = (dice: Dice): [words: string, Meddle] => ['is clumsy', clumsy(dice)];

/** Does one thing wrong on the right way. */
function spoil(dice: Dice, count: number): [words: string, Meddle] {
  const at = dice.whole(0, Math.max(0, count - 1));
  const whim = whimOf(dice);
  const pause = dice.pick([0.3, 0.7, 1.2, 2, 4, 8]);
  const stray = `${whim.words} before`;
  const way = dice.pick([
    'leaves out',
    'makes twice',
    'puts off',
    `waits ${pause} s before`,
    `${whim.words} during`,
    ...[stray, stray, stray],
  ]);
  let postponed: Move['make'] | null = null;
  const meddle: Meddle = async ({ key, index, player, make }) => {
    if (postponed) {
      const late = postponed;
      postponed = null;
      const result = await make();
      await late().catch(() => {});
      return result;
    }
    if (index !== at) return make();
    if (way === 'leaves out') return undefined;
    // What a finger does can't be put off.
    if (way === 'puts off' && key !== 'touch') {
      postponed = make;
      return undefined;
    }
    if (way === 'makes twice') await make().catch(() => {});
    if (way.startsWith('waits')) await player.wait(pause);
    const once = () => whim.once(player, dice).catch(() => {});
    if (way === stray) await once();
    if (way.endsWith('during')) void once();
    return make();
  };
  return [`${way} move ${at + 1} of ${count}`, meddle];
}
