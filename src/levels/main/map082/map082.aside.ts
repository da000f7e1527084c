import { delay, forever, jumpBy, jumpTo, meanwhile, on, seq, until } from '@/engine';
import { Aside, appear, figureOf, say, sound, whenever } from '@/level/kit';
import type { map082 } from './map082';

const BOING_SOUND = 141;
/** Pixels from the exit to where the rabbit dances. */
const BESIDE_EXIT = 105;

/** The first door swears that it is real, and has to bark for it. There was a rabbit in the hat, after all. */
export class Illusions extends Aside {
  override during(level: map082) {
    const { node: door } = level.nodeDoorFalseSpine1;
    return [
      meanwhile(
        until(() => level.nodeDoorFalse3._bStarted),
        say(level.find('paintPot')!, '喂！\n我刚刷好的！'),
      ),
      meanwhile(
        until(() => figureOf(level.nodeDoorFalse2)!.currentAnimation === 'juan'),
        say(level.nodeMonster, '谁掀我帘子！', { hold: 0.7 }),
      ),
      delay(0.3),
      say(door, '我是真门！\n骗你是小狗'),
      whenever(
        () => level.isTeleporting,
        until(() => !level.isTeleporting),
        say(level.nodeRole, '怎么又回来了？', { hold: 0.8 }),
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
