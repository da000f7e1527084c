import { call, meanwhile, on, put, until } from '@/engine';
import {
  Aside,
  figureOf,
  GROUND_Y,
  hush,
  lastWord,
  say,
  standsAt,
  walkTo,
  whenever,
} from '@/level/kit';
import { HEIGHT, type map037, OUT_OF_THE_WAY, TRACK } from './map037';

/** Pixels from the middle of a door at which the hut stops the hero. */
const DOORSTEP = 30;

/** The thief has a big mouth. Robbed of his loot, he comes out of the hut once more to complain. */
export class BigMouth extends Aside {
  override during(level: map037) {
    const { nodeMonster: thief, nodeRole: hero } = level;
    const doors = [level.nodeTouchLeft, level.nodeTouchRight];
    const taunt = level.find('taunt')!;
    const isBarred = () =>
      level._bFearMonster &&
      Math.abs(thief.x) < TRACK &&
      figureOf(thief)!.currentAnimation === 'idle';
    const isFree = () => !level._bRunAway && !level._bHoldDoorLeft && !level._bHoldDoorRight;
    const isAtDoor = () =>
      hero.y < GROUND_Y + 5 && doors.some((door) => standsAt(hero, door, DOORSTEP));
    return [
      meanwhile(whenever(() => isFree() && isAtDoor(), say(hero, '这门防我\n不防贼！'))),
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
