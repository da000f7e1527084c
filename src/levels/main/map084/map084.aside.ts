import { delay, meanwhile, until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map084 } from './map084';

/** From the door's foot to the bubble's tail, so that one reads who lives there. */
const BESIDE_SIGN = { at: { x: 46, y: 36 }, toThe: 'right' } as const;

/** The heroes complain of their door until it is off, and then announce themselves. */
export class BehindTheDoor extends Aside {
  override during({ nodeDoorFalse }: map084) {
    const { node: door } = nodeDoorFalse;
    return [
      meanwhile(
        until(() => nodeDoorFalse.bOpened),
        say(door, '该我们登场了！', { ...BESIDE_SIGN, hold: 0.7 }),
      ),
      delay(0.5),
      say(door, '把手掉了，\n我们出不去！', BESIDE_SIGN),
    ];
  }
}
