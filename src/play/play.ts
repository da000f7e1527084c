import type { Control, LevelPlayer } from './LevelPlayer';

/** The moves of a player, written like a walkthrough. */
export type Play = (player: LevelPlayer) => Promise<void>;

/** What a level asks of its players beyond the usual. A text is the reason, for whoever reads the play. */
export interface Terms {
  /** Walking and jumping are all there is to it, so mashed keys may win. */
  keysAreTheTrick?: string;
  /** Its rules leave less time or room than a sloppy player needs. */
  narrow?: string;
  /** It differs from attempt to attempt, and is played on several seeds. */
  chance?: string;
  /** The hero may stay out of sight while it goes on. */
  leavesTheScreen?: string;
  /** Fingers on the screen at once, where one mouse beside the keys, or two thumbs, can't do it. */
  fingers?: Partial<Record<Control, number>>;
}

/** What the name of a play begins with. */
export type Aim = 'win' | 'lose' | 'strand';

/**
 * A `.play.ts` file: `win`, any other ways as `winByLadder`, its losses as `lose`, `loseInTheFire`, and dead ends as
 * `strand`, `strandWithoutTheKey`.
 */
export type PlayFile = { win: Play; terms?: Terms } & Record<`${Aim}${string}`, Play>;
