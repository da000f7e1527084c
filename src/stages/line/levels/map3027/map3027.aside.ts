import { call, delay, on, tweenTo } from '@/engine';
import { Aside, lastWord, play, say, setBodily, wobble } from '@/level/kit';
import type { map3027 } from './map3027';

/** There is nobody in the bush, and he won't do it again. */
export class Thief extends Aside {
  override during(level: map3027) {
    const bush = level.find('CC_nodeBush')!;
    if (level.context.gameSceneRef.context.bFail) return [];
    return [delay(1.4), call(() => wobble(bush)), say(bush, '草丛里没有人哦~', { hold: 2.4 })];
  }

  /** He comes out from behind the hero. */
  override atWin({ nodeRoleMonster: thief, nodeRole: hero }: map3027) {
    setBodily(thief, false);
    return [
      on(thief, tweenTo(0.5, { x: hero.x - 90 })),
      play(thief, 'idle'),
      lastWord(thief, '我改行！我改行！', { toThe: 'left' }),
    ];
  }
}
