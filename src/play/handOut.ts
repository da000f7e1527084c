import { Finger } from './Finger';
import { wordsFor } from './LevelPlayer';
import { original, readOnly } from './readOnly';

/** What the player makes up his mind to do, as against looking and waiting. */
export const MOVES = new Set([
  ...['walk', 'jump', 'leap', 'chargeJump', 'hold', 'letGo', 'act', 'restart', 'startOver'],
  ...['tap', 'tapTogether', 'touch', 'drag', 'draw', 'rub', 'moveTo', 'moveBy', 'follow', 'lift'],
]);

/** Hears of each move of a play before it is made, and may take its time. */
export type BeforeMove = (words: string) => Promise<void>;

const originals = (arg: unknown): unknown =>
  Array.isArray(arg) ? arg.map(originals) : original(arg);

/** A player, or one of his fingers, as a play gets him: whatever he shows of the game can only be read. */
export function handOut<T extends object>(player: T, beforeMove: BeforeMove): T {
  const show = (result: unknown): unknown => {
    if (result instanceof Promise) return result.then(show);
    return result instanceof Finger ? handOut(result, beforeMove) : readOnly(result);
  };
  return new Proxy(player, {
    get(_, key: string) {
      const member = Reflect.get(player, key);
      if (typeof member !== 'function') return readOnly(member);
      const call = (...args: unknown[]) => show(member.apply(player, args.map(originals)));
      if (!MOVES.has(key)) return call;
      return (...args: unknown[]) =>
        beforeMove(`${key}(${args.map(wordsFor).join(', ')})`).then(() => call(...args));
    },
    set: () => false,
  });
}
