import { later, meanwhile, until } from '@/engine';
import { Aside, say, whenever } from '@/level/kit';
import { CHALLENGE, type map081 } from './map081';

/** She makes light of lamp and lost glasses, as long as only one of them troubles her. */
export class MakesLight extends Aside {
  override during(level: map081) {
    const girl = level.nodeRoleMonster;
    const isWaiting = () => level._drags.length > 0;
    const scoff = (line: string) => [
      say(girl, line, { hold: 1.3 }),
      later(() => isWaiting() && say(girl, CHALLENGE, { stays: true })),
    ];
    return [
      meanwhile(
        until(() => level._bClothTakeDown && !level.isLit),
        ...scoff('我的墨镜！……\n幸好这边黑。'),
      ),
      whenever(
        () => isWaiting() && level.isLit && !level._bClothTakeDown,
        ...scoff('哼，一点\n都不刺眼。'),
      ),
    ];
  }
}
