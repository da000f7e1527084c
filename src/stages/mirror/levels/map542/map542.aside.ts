import {
  call,
  delay,
  later,
  meanwhile,
  moveTo,
  on,
  quadIn,
  rotateBy,
  scaleTo,
  until,
} from '@/engine';
import { Aside, appear, lastWord, say, sound, vanish } from '@/level/kit';
import { popCork } from '@/sets/pool';
import { FLOOD, type map542 } from './map542';

/** What helped in the main line takes until next year. */
export class TapDrips extends Aside {
  override during({ nodeRole: hero, nodeSaizi: cork, nodeWaterBegin: tap }: map542) {
    return [until(() => tap.bOpend), popCork(cork), delay(1), say(hero, '这得滴到明年……')];
  }
}

/** It is always hungry. */
export class DoorSucks extends Aside {
  override during({ nodeDoorFalse: door, nodeRole: hero, nodeXL: draught }: map542) {
    return [
      until(() => draught.active),
      delay(2),
      later(() => door.y >= FLOOD.from && say(hero, '太高了，吸不到水')),
    ];
  }

  override atWin(level: map542) {
    const { nodeDoorFalse: door, nodeDoorFalseSpine: leaf, nodeXL: draught } = level;
    const parasol = level.find('parasol')!;
    return [
      call(() => leaf.doOpen()),
      appear(draught),
      sound(193),
      delay(0.5),
      meanwhile(lastWord(level.nodeDoorEnd, '我的伞！！', { toThe: 'right' })),
      meanwhile(on(parasol, rotateBy(0.9, 720))),
      on(parasol, moveTo(0.9, door.x, door.y + 62).ease(quadIn), scaleTo(0.2, 0)),
      vanish(draught),
      call(() => leaf.doClose()),
    ];
  }
}
