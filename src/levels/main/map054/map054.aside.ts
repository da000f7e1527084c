import { delay, meanwhile, until } from '@/engine';
import { Aside, lastWord, play, say } from '@/level/kit';
import type { map054 } from './map054';

/** x at which he stands at work again, and at which work notices that he is leaving. */
const AT_WORK = 290;
const LEAVING = -170;

/** Work lets nobody go, and Granny has waited. */
export class Homesick extends Aside {
  override during(level: map054) {
    const { nodeRole: hero, nodeFlip } = level;
    const [office, granny] = [level.find('office')!, level.find('granny')!];
    return [
      meanwhile(
        until(() => hero.x > AT_WORK),
        say(hero, '怎么又走到公司了……', { hold: 2 }),
      ),
      until(() => hero.x < LEAVING),
      meanwhile(say(office, '别走！回来加个班！', { at: { x: -100, y: 165 }, hold: 1.2 })),
      delay(0.7),
      meanwhile(say(hero, '不加！我要回家！')),
      until(() => nodeFlip.isFlipped),
      delay(0.4),
      play(granny, 'dance'),
      say(granny, '回来啦！\n饺子刚出锅', { stays: true }),
    ];
  }

  override atWin(level: map054) {
    return [lastWord(level.find('granny')!, '怎么瘦了？\n先来五十个饺子！', { toThe: 'right' })];
  }
}
