import { delay } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map123 } from './map123';

/** She is not made for the beach. */
export class Sunburn extends Aside {
  override during({ nodeRoleGirl: girl }: map123) {
    return [delay(1), say(girl, '好晒啊，快帮我遮一遮', { hold: 1.8 })];
  }
}
