/*
 * Stages the quarrel about who is real: first between the door and the hero, then from a double
 * who is on his way, and after a win from a latecomer at the exit.
 */
import { call, clone, delay, later } from '@/engine';
import { Aside, appear, lastWord, remark, say, walkTo, whenever } from '@/level/kit';
import type { map046 } from './map046';

/** Each of them is sure that he is the real one, down to one who comes too late. */
export class Quarrel extends Aside {
  override during({ nodeMenBegin, nodeRole }: map046) {
    const { node: door } = nodeMenBegin;
    // Looked up afresh on each call, since doubles come and go: the level destroys each one that
    // reaches the monster. With none about it yields null in spite of the !, hence the !! in the
    // condition below.
    const double = () => door.parent!.getChildByName('double')!;
    return [
      delay(0.8),
      say(door, '放我出去！\n我才是Quibbet！'),
      call(() => remark(nodeRole, '胡说，我才是！')),
      whenever(
        () => !!double(),
        delay(0.6),
        later(() => say(double(), '真的在这儿呢！')),
      ),
    ];
  }

  override atWin({ nodeMenBegin: { node: door, template } }: map046) {
    const double = door.parent!.addChild(clone(template));
    // He sets out at 40 and stops at 290, which is 120 pixels short of the exit at 410, so he
    // talks to it from outside.
    double.x = 40;
    return [
      appear(double),
      walkTo(double, 290, { speed: 380 }),
      lastWord(double, '开门！里面那个\n是假的！', { at: { x: -30, y: 70 }, toThe: 'left' }),
    ];
  }
}
