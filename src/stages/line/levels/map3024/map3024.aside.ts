import { delay, until } from '@/engine';
import { Aside, play, say } from '@/level/kit';
import type { map3024 } from './map3024';

/** Both know that it has gone well long before the countdown does. */
export class Encore extends Aside {
  override during(level: map3024) {
    const { nodeRole: hero, nodeRoleMonster: bystander } = level;
    return [
      until(() => level._bEnd),
      delay(1),
      until(() => !level._bDead),
      play(bystander, 'dance'),
      play(hero, 'dance'),
      say(bystander, '我还活着！'),
      say(hero, '加演一场？'),
      play(bystander, 'wuerduo'),
      say(bystander, '不不不，我晕气球！'),
      play(bystander, 'dance'),
      say(bystander, '谢幕，谢幕！'),
    ];
  }
}
