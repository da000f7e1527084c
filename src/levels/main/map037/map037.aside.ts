import { call, meanwhile, on, put, until } from '@/engine';
import { Aside, figureOf, hush, lastWord, say, walkTo, whenever } from '@/level/kit';
import { HEIGHT, type map037, OUT_OF_THE_WAY, TRACK } from './map037';

/** The thief has a big mouth. Robbed of his loot, he comes out of the hut once more to complain. */
export class BigMouth extends Aside {
  override during(level: map037) {
    const { nodeMonster: thief } = level;
    const taunt = level.find('taunt')!;
    const isBarred = () =>
      level._bFearMonster &&
      Math.abs(thief.x) < TRACK &&
      figureOf(thief)!.currentAnimation === 'idle';
    return [
      until(() => level._bFearMonster),
      say(taunt, '有本事\n翻过来呀！', { stays: true }),
      until(() => level._monsterDir === 2),
      hush(taunt),
      whenever(isBarred, meanwhile(say(thief, '谁顶着门？！', { hold: 1.4, ...OUT_OF_THE_WAY }))),
    ];
  }

  override atWin(level: map037) {
    const { nodeMonster: thief, nodeMid: hut } = level;
    const x = Math.max(thief.x, hut.width / 2);
    const stand = () => {
      level._bRunAway = true;
      thief.stopAllActions();
    };
    return [
      call(stand),
      on(thief, put({ x, y: HEIGHT.outside, scaleX: -1, scaleY: 1 })),
      walkTo(thief, 285, { speed: 250 }),
      lastWord(thief, '我要报警！\n他抢我偷的钥匙！', { at: { x: -52, y: -6 }, toThe: 'left' }),
    ];
  }
}
