/*
 * Adds spoken lines around the door's flight, and lets the door rise with a farewell at the win.
 */
import { delay, meanwhile, moveBy, on, sineInOut, until } from '@/engine';
import { Aside, lastWord, say, standsOn } from '@/level/kit';
import type { map520 } from './map520';

/** The door flies off without him. Up there it turns out to be a lift. */
export class DoorFlies extends Aside {
  override during(level: map520) {
    const { nodeDoorEnd: door, nodeRole: hero } = level;
    // Runs beside the main sequence, since he may never climb the cloud without the door, and the
    // wait for the door must not hang on that.
    const isInVain = () => !door.active && standsOn(level._role, level.find('cloud')!);
    return [
      meanwhile(until(isInVain), say(hero, '这上面也没门？！')),
      until(() => door.active),
      delay(1.2),
      say(hero, '喂！等等我！'),
    ];
  }

  override atWin({ nodeDoorEnd: door }: map520) {
    return [
      meanwhile(
        lastWord(door, '坐稳啦，\n送你去下一关~', { at: { x: 100, y: 8 }, toThe: 'right' }),
      ),
      on(door, moveBy(3, 0, 200).ease(sineInOut)),
    ];
  }
}
