import { type Action, call, delay, meanwhile } from '@/engine';
import { Aside, overlaps, whenever } from '@/level/kit';
import type { DifferencesLevel, Pair } from '@/stages/differences/kit';
import { ASIDE } from './Hives';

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
    return [
      burn(level.heroes, '想吃烤蛋？\n没门！'),
      burn(boys, '我来看星星，\n不来烤火！', ASIDE),
      burn(level.pair('nodeSnake#'), '冷血的最爱\n烤火，嘶~'),
      delay(3),
      call(() => level.chat(boys, '嘘……\n蜜蜂都在家呢', 2, ASIDE)),
    ];
  }
}
