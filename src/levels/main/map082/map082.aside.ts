import { delay, forever, jumpBy, jumpTo, meanwhile, on, seq, until } from '@/engine';
import { Aside, appear, say, sound, standsAt, whenever } from '@/level/kit';
import type { map082 } from './map082';

const BOING_SOUND = 141;
/** Pixels from the exit to where the rabbit dances. */
const BESIDE_EXIT = 105;

/** The first door swears that it is real, and has to bark for it. There was a rabbit in the hat, after all. */
export class Illusions extends Aside {
  override during(level: map082) {
    const { nodeRole: hero, nodeDoorFalse2: cloth, nodeDoorFalse3: paint, nodeMonster } = level;
    const door = level.nodeDoorFalseSpine1.node;
    return [
      meanwhile(
        until(() => standsAt(hero, cloth) && nodeMonster.x === cloth.x),
        say(hero, '这门怎么软趴趴的？', { hold: 0.8 }),
      ),
      meanwhile(
        until(() => standsAt(hero, paint.node) && paint.node.active && !level._role.bHelpless),
        say(hero, '一股油漆味……', { hold: 0.8 }),
      ),
      meanwhile(
        until(() => paint._bStarted),
        say(level.find('paintPot')!, '喂！\n我刚刷好的！'),
      ),
      delay(0.3),
      say(door, '我是真门！\n骗你是小狗'),
      whenever(
        () => level.isTeleporting,
        until(() => !level.isTeleporting),
        say(hero, '怎么又回来了？', { hold: 0.8 }),
        say(door, '……汪！'),
      ),
    ];
  }

  override atWin(level: map082) {
    const [rabbit, exit] = [level.find('rabbit')!, level.nodeDoorEnd];
    return [
      appear(rabbit),
      sound(BOING_SOUND),
      on(rabbit, jumpTo(0.7, exit.x - BESIDE_EXIT, exit.y, 40)),
      on(rabbit, forever(seq(jumpBy(0.4, 0, 0, 26), delay(0.15)))),
    ];
  }
}
