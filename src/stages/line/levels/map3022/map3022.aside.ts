import { delay, later, seq } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map3022 } from './map3022';

/** The plumber has been called. */
export class HouseCall extends Aside {
  override during(level: map3022) {
    const { nodeRole: hero } = level;
    const worker = level.nodeMonster.node;
    if (level.context.gameSceneRef.context.bFail) return [];
    const answer = () =>
      level._bGameStart ? seq() : say(hero, '堵的是下水道，不是我！', { hold: 2.6 });
    return [delay(1.2), say(worker, '听说这儿堵了？', { hold: 1.6 }), later(answer)];
  }
}
