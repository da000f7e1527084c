import { backOut, call, meanwhile, moveBy, on, put, quadOut, scaleTo, until } from '@/engine';
import {
  Aside,
  appear,
  GROUND_Y,
  hush,
  lastWord,
  say,
  setBodily,
  sound,
  vanish,
} from '@/level/kit';
import type { map510 } from './map510';

const CANOPY_SOUND = 144;

/** Who can't fly just hasn't got a rucksack. */
export class DoorFlies extends Aside {
  override during(level: map510) {
    const { nodeDoorEnd: door, nodeRole: hero, nodeShanParent: parachute } = level;
    return [
      meanwhile(
        until(() => level._bRoleFall),
        say(hero, '哇啊——\n背上还好沉！', { hold: 3 }),
      ),
      meanwhile(
        until(() => parachute.isOpen),
        hush(hero),
      ),
      until(() => door.y < GROUND_Y - 120),
      say(door, '我先下去啦——'),
    ];
  }

  override atWin(level: map510) {
    const { nodeDoorEnd: door, nodeShanParent: parachute } = level;
    const canopy = level.find('canopy')!;
    const beside = { at: { x: -52, y: 50 }, toThe: 'left' } as const;
    return [
      vanish(parachute.nodePack),
      appear(canopy),
      sound(CANOPY_SOUND),
      on(canopy, put({ scale: 0 }), scaleTo(0.4, 1).ease(backOut)),
      call(() => setBodily(door, false)),
      meanwhile(lastWord(door, '谁说门飞不起来？\n背包借我用用~', beside)),
      on(door, moveBy(2.5, 0, 70).ease(quadOut)),
    ];
  }
}
