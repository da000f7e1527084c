import { call, delay } from '@/engine';
import { Aside } from '@/level/kit';
import type { DifferencesLevel } from '@/stages/differences/kit';

/** It is a hot day, and the drinks stand in sight. */
export class Thirst extends Aside {
  override during(level: DifferencesLevel) {
    return [delay(1), call(() => level.chat(level.pair('nodeRen#_2'), '好渴呀'))];
  }
}
