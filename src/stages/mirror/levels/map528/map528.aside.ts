import {
  type Action,
  all,
  call,
  delay,
  jumpTo,
  later,
  type Node,
  on,
  put,
  rotateBy,
  until,
} from '@/engine';
import { Aside, appear, GROUND_Y, lastWord, remark, type Saying, say } from '@/level/kit';
import { SignalState } from '@/sets/crossing';
import type { map528 } from './map528';

/** Where their bubbles leave title, lamps and guard in sight. */
const SIGNAL: Saying = { at: { x: -20, y: -148 }, below: true, toThe: 'left' };
const BIRD: Saying = { at: { x: 0, y: 46 }, toThe: 'left' };
/** On top of the exit. */
const NEW_HOME = { x: 430, y: 14 };

/** Every slap costs the light something: a screw, its tenant, and the guard's patience. */
export class Slaps extends Aside {
  override during(level: map528) {
    const { nodeSignal: signal, nodeGuard: guard } = level;
    const [screw, bird] = [level.find('nut')!, level.find('tenant')!];
    const slap = (count: number): Action =>
      until(() => level._clickCount >= count && !level._bFall);
    const fallOut = (what: Node): Action[] => [
      later(() => on(what, put(level.convertToNodeSpaceAR(signal.worldPosition)))),
      appear(what),
    ];
    return [
      delay(0.6),
      say(guard, '这灯一见人\n就变红哦~'),
      slap(1),
      call(() => remark(signal, '哎哟！\n下手轻点！', 1, SIGNAL)),
      slap(3),
      ...fallOut(screw),
      on(screw, all(jumpTo(0.6, 64, GROUND_Y + 10, 40), rotateBy(0.6, -360))),
      slap(4),
      ...fallOut(bird),
      call(() => remark(bird, '地震啦！\n搬家搬家！', 1, BIRD)),
      on(bird, jumpTo(0.8, NEW_HOME.x, NEW_HOME.y, 50)),
      slap(8),
      say(guard, '别拍了，\n灯要散架了！'),
      until(() => level._signalState === SignalState.broken && !level._bFall),
      say(guard, '灯坏了？\n听我指挥，过！'),
    ];
  }

  override atWin(level: map528) {
    const { nodeGuard: guard } = level;
    return level._signalState === SignalState.broken
      ? [lastWord(guard, '灯坏了，\n就看我的手势！', { toThe: 'left' })]
      : [lastWord(guard, '六分保住啦！\n手还疼吗？', { toThe: 'left' })];
  }
}
