import { delay, until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { DifferencesLevel } from '@/stages/differences/kit';

/** Seconds until what was found has had its say. */
const PAUSE = 2.2;

/** The hero of the left picture has noticed the one of the right, who does all that he does. */
export class Quarrel extends Aside {
  override during(level: DifferencesLevel) {
    const { left, right } = level.heroes;
    return [
      until(() => level.process < 2),
      delay(PAUSE),
      say(left, '隔壁的，\n干嘛学我？'),
      say(right, '明明是你\n在学我！'),
      until(() => level.process < 1),
      delay(PAUSE),
      say(left, '那你别眨眼！'),
      say(right, '你先别眨！'),
    ];
  }
}
