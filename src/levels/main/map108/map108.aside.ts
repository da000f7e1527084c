/*
 * Speaks the lines that go with the action without steering it: it watches the level's nodes and
 * `_roleState`, and picks the hero's or the monster's words by the pair he wears.
 */
import { later, meanwhile, until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map108 } from './map108';

/** Each pair is told its fate beforehand: the end comes too fast for words. */
export class Fates extends Aside {
  override during(level: map108) {
    const { nodeRole: hero, nodeMonster: monster, nodeMonsterGirl: girl } = level;
    const fates = {
      Speed: say(hero, '这鞋……刹车在哪儿？', { hold: 1.8 }),
      Power: say(monster, '你敢踢我？我女朋友可看着呢！', { hold: 1.8 }),
      Jump: say(monster, '跳吧，你跳多高我跳多高！', { hold: 1.8 }),
    };
    // If the monster gets the shoes, `_roleState` stays null and no fate is told.
    return [
      meanwhile(
        until(() => girl.active),
        say(girl, '给我上来！', { at: { x: 0, y: 186 } }),
      ),
      until(() => level._roleState !== null),
      later(() => fates[level._roleState!]),
    ];
  }
}
