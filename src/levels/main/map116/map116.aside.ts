/*
 * Lets girl and hero speak up when the hive falls, and after the win brings her bubble back with a
 * new wish.
 */
import { backOut, call, delay, meanwhile, on, scaleTo, until } from '@/engine';
import { Aside, face, pose, say, sound } from '@/level/kit';
import type { map116 } from './map116';

const WISH_SOUND = 121;

/** She wants no bees. And three bunches were for the first hunger. */
export class HungryGirl extends Aside {
  override during({ nodeRole: hero, nodeRoleGirl: girl, nodeMF1: hive }: map116) {
    return [
      until(() => hive.active),
      meanwhile(say(girl, '别把蜜蜂\n带到我这儿来！', { hold: 2.5, below: true })),
      delay(0.7),
      say(hero, '这串怎么嗡嗡响？！', { toThe: 'left' }),
    ];
  }

  /**
   * The win shrinks the bubble to 0 in 0.3 s. The text changes after that, while nobody can see
   * it, and then the bubble grows back to 1.
   */
  override atWin({ nodeRole: hero, nodeRoleGirl: girl, nodeBubble, labelWord }: map116) {
    return [
      delay(0.6),
      call(() => void (labelWord.text = '99')),
      sound(WISH_SOUND),
      on(nodeBubble, scaleTo(0.3, 1).ease(backOut)),
      delay(0.3),
      face(hero, girl),
      pose(hero, 'jingxia'),
    ];
  }
}
