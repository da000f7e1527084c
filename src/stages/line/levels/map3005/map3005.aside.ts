import { call, delay, until } from '@/engine';
import { Aside, BESIDE_EXIT, hush, lastWord, remark } from '@/level/kit';
import { bodyOf, FROM_ITS_ARCH, type LineLevel } from '@/stages/line/kit';

/** x from which he has left the roof, and px/s to either side from which one sees where he is going. */
const OFF_THE_ROOF = -140;
const ROLLS = 50;

/** He drives for the first time. */
export class Learner extends Aside {
  override during({ nodeRole: egg }: LineLevel) {
    const speed = () => bodyOf(egg).linearVelocity.x;
    return [
      until(() => egg.x > 0 && speed() > ROLLS),
      call(() => remark(egg, '刹车在哪儿？！')),
      until(() => egg.x > OFF_THE_ROOF && speed() < -ROLLS),
      call(() => remark(egg, '倒车，请注意！')),
    ];
  }

  override atWin(level: LineLevel) {
    const door = level.find('CC_nodeDoorEnd')!;
    return [
      lastWord(door, '倒车入库，满分！', FROM_ITS_ARCH.right),
      delay(1.4),
      hush(door),
      lastWord(level.nodeRole, '可我没驾照呀~', BESIDE_EXIT.right),
    ];
  }
}
