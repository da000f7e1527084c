import type { Finger } from '@/play/Finger';
import { MOVES } from '@/play/handOut';
import type { LevelPlayer } from '@/play/LevelPlayer';

/** One move of a play that is about to be made. */
export interface Move {
  key: string;
  args: unknown[];
  /** How many moves have come before it; waiting is none. */
  index: number;
  player: LevelPlayer;
  make(): Promise<unknown>;
}

/** Makes the move, or does something else. */
export type Meddle = (move: Move) => Promise<unknown>;

/** The same player, with somebody who meddles with his moves. */
export function meddled(player: LevelPlayer, meddle: Meddle, moves = MOVES): LevelPlayer {
  let index = 0;
  return new Proxy(player, {
    get(_, key: string) {
      const member = Reflect.get(player, key);
      if (typeof member !== 'function' || !moves.has(key)) return member;
      return async (...args: unknown[]) => {
        const move = { key, args, index, player, make: () => member(...args) };
        if (MOVES.has(key)) index++;
        const result = await meddle(move);
        return result ?? (key === 'touch' ? IDLE_FINGER : result);
      };
    },
  });
}

/** Goes on after a move that couldn't be made. */
export const forgive = (player: LevelPlayer, make: Move['make']): Promise<unknown> =>
  make().catch(() => player.wait(0.1));

/** What a play gets that hasn't touched what it wanted to. */
const idle = async () => {};
const IDLE_FINGER: Partial<Finger> = {
  isDown: false,
  ...{ moveTo: idle, moveBy: idle, follow: idle, rub: idle, lift: idle },
};
