import { app } from '@/engine';
import type { Stage } from '../play/findStage';

/** What a command was told. */
export interface Options {
  /** The first one; further runs count on from it. */
  seed: number;
  /** How many runs, or for the monkey inputs, a place gets; each check knows what is usual. */
  amount?: number;
  /** Tells every move. */
  trace?: boolean;
}

/** One thing that was tried. */
export interface Verdict {
  passed: boolean;
  /** One line; more to say why it has failed. */
  text: string;
  /** Seconds of play. */
  seconds?: number;
}

/** One way of trying the game, place by place. */
export interface Check {
  /** Names of the places to try: of the stages, or others. */
  places(stages: Stage[]): string[];
  /** Places besides the stages. */
  others?: readonly string[];
  run(place: string, options: Options): Promise<Verdict[]>;
}

/** For `--trace`. */
export const tell = (words: string) => console.log(`  ${app.time.toFixed(2)} s  ${words}`);
