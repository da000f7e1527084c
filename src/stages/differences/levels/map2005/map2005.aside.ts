import { call, delay } from '@/engine';
import { Aside } from '@/level/kit';
import type { DifferencesLevel } from '@/stages/differences/kit';

/** The runner has seen the bucket. */
export class Boast extends Aside {
  override during(level: DifferencesLevel) {
    const boast = () =>
      level.process === 2 && level.chat(level.pair('nodeBoy#'), '桶？扣不着我！', 2);
    return [delay(3), call(boast)];
  }
}
