import { delay, meanwhile, until } from '@/engine';
import { Aside, carriedBy, say } from '@/level/kit';
import type { map135 } from './map135';

/** The guard is sure of himself, whatever is done with him, and so is who has hidden the diamond. */
export class SmallTalk extends Aside {
  override during(level: map135) {
    const { nodeRole: hero, nodeBaoAn: guard, nodeZhuanShi: diamond } = level;
    const { nodeZhanGui1: bait, nodeZhanGui2: watch } = level;
    return [
      meanwhile(
        until(() => carriedBy(hero) === guard),
        say(guard, '哎，我上班呢！'),
      ),
      meanwhile(
        until(() => watch.holds(guard)),
        delay(0.4),
        say(guard, '包在我身上！'),
      ),
      until(() => diamond.parent!.name === 'pos' && !bait.holds(diamond)),
      delay(0.4),
      say(hero, '他总找不到了吧？'),
    ];
  }
}
