import { type Action, call, delay, meanwhile, until } from '@/engine';
import { Aside, middleOf, overlaps, puff, remark, sound, whenever } from '@/level/kit';
import type { DifferencesLevel, Pair } from '@/stages/differences/kit';

const SIZZLE = 311;
/** The boy stands under the hive, and his words leave it in sight. */
export const ASIDE = { toThe: 'left' } as const;

/** Nobody but the hive catches fire, but some have a word for who holds one to them. */
export class PlayingWithFire extends Aside {
  override during(level: DifferencesLevel) {
    const boys = level.pair('nodeBoy#');
    const fire = level.pair('nodeFireRoot#_1').right.find('fire')!;
    const burn = (who: Pair, line: string, how = {}): Action =>
      meanwhile(
        whenever(
          () => fire.active && overlaps(fire, who.right),
          call(() => level.chat(who, line, 1.6, how)),
        ),
      );
    const [wet, dry] = level.pair('nodeFW#_1').both;
    // It has rained at the left for long: that hive only steams.
    const steam = call(() => {
      puff(wet, middleOf(wet), null);
      remark(boys.left, '滋……淋透了，\n点不着！', 2, ASIDE);
      remark(boys.right, '着了着了！', 2, ASIDE);
    });
    return [
      meanwhile(
        until(() => dry.find('burnt')!.active),
        sound(SIZZLE),
        steam,
      ),
      burn(level.heroes, '想吃烤蛋？\n没门！'),
      burn(boys, '我来看星星，\n不来烤火！', ASIDE),
      burn(level.pair('nodeSnake#'), '冷血的最爱\n烤火，嘶~'),
      delay(3),
      call(() => level.chat(boys, '嘘……\n蜜蜂都在家呢', 2, ASIDE)),
    ];
  }
}
