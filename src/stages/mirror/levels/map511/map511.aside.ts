import { call, delay, meanwhile } from '@/engine';
import { Aside, rattle, remark, say, whenever } from '@/level/kit';
import type { map511 } from './map511';
import { Stack } from './Stack';

const KNOCK_SOUND = 106;
/** By how many stand under him. Two are enough. */
const TOO_SHORT = ['这回天太高，\n顶不着啦~', '高了一截，\n还不够~'];

/** Behind one door there is a crowd. The other one looks down on whoever is too short. */
export class DoorsTalk extends Aside {
  override during({ nodeDoorEnd: exit, nodeDoorFalse, nodeRole: hero, _role }: map511) {
    const { node: full } = nodeDoorFalse;
    const { companyRoles: below } = hero.getComponent(Stack)!;
    const isTrying = () =>
      below.length < TOO_SHORT.length && _role.jumpCount > 0 && Math.abs(hero.x - exit.x) < 130;
    const lookDown = () => {
      const line = TOO_SHORT[below.length];
      if (line) remark(exit, line);
    };
    return [
      // By then he is clear of its bubble.
      meanwhile(whenever(isTrying, delay(0.9), call(lookDown))),
      delay(2),
      call(() => rattle(full, KNOCK_SOUND)),
      say(full, '里面好挤呀……', { hold: 2, below: true }),
    ];
  }
}
