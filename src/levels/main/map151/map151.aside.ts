import { backOut, delay, meanwhile, moveTo, on, put, scaleTo, until } from '@/engine';
import { Aside, appear, GROUND_Y, lastWord, pose, say } from '@/level/kit';
import type { map151 } from './map151';

/** The monster has a picture of itself and a little ghost on the wall. Now that one seems to be back. */
export class OldFriends extends Aside {
  override during(level: map151) {
    const { nodeRole: hero, nodeMonster: monster, nodeDoorEnd: exit } = level;
    return [
      meanwhile(
        until(() => exit.y > GROUND_Y),
        say(hero, '喂，出口别跑啊！'),
      ),
      until(() => level._bDisguised && level.nodeZhaoyin.active),
      delay(1.5),
      appear(monster.find('smitten')!),
      meanwhile(on(level.nodeClaw, moveTo(0.3, -40, 80))),
      say(monster, '小幽灵！\n你可回来啦~', { hold: 1.5, at: { x: -125, y: 165 }, toThe: 'left' }),
    ];
  }

  /** He is safe and sound in there. */
  override atWin({ nodeRole: hero, nodeMonster: monster }: map151) {
    return [
      pose(hero, 'dance'),
      on(hero, put({ angle: 0 }), scaleTo(0.3, 0.8).ease(backOut)),
      lastWord(monster, '唔……\n怎么一股蛋味？', { at: { x: -125, y: 120 }, toThe: 'left' }),
    ];
  }
}
