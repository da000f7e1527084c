import { call, delay } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { cutScene } from '../cutscene/CutScene';
import type { Line } from './Line';
import { remark } from './remark';
import type { Saying } from './say';

/** Seconds until the new attempt is in sight, and for which the thought stays. */
const TIME = { opening: 1.2, hold: 2.4 };

/** Who has lost the last attempt begins this one with a thought about it: a sharper clue than the first time. */
export function thinkBack(level: mapBase, line: Line, how?: Saying): void {
  if (!level.context.bFail) return;
  const think = call(() => remark(level.nodeRole, line, TIME.hold, how));
  cutScene(level, delay(TIME.opening), think);
}
