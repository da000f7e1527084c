import { app } from '@/engine';
import { GameHero } from '@/level/hero/GameHero';
import type { Stage } from '@/play/findStage';
import { currentScene } from '@/play/openStage';

/** What a command was told. */
export interface Options {
  /** The first one; further runs count on from it. */
  seed: number;
  /** How many a place gets; each check knows what is usual. */
  runs?: number;
  /** Seconds of its win after which `silence` tries what there is then. */
  after?: number;
  /** Only the share that is part of every test of the whole game. */
  isShort?: boolean;
  /** Without the asides. */
  isBare?: boolean;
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
  /** Whether a stage is worth trying; without it, all are that don't repeat another. */
  takes?(stage: Stage): boolean;
  /** Places besides the stages. */
  others?: readonly string[];
  run(place: string, options: Options): Promise<Verdict[]>;
}

/** For `--trace`. */
export const tell = (words: string) => console.log(`  ${app.time.toFixed(2)} s  ${words}`);

export function traceMove(words: string): void {
  const hero = currentScene()?.getComponentInChildren(GameHero)?.node;
  tell(hero ? `${words}, hero at ${Math.round(hero.x)}, ${Math.round(hero.y)}` : words);
}
