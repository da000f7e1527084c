import { call, delay, forever, Label, seq } from '@/engine';
import { Aside, say } from '@/level/kit';
import { AT_HIS_FEET } from './cast';
import type { map115 } from './map115';

/** The judge calls number 1, who doesn't know yet that he is. And the machine has feelings. */
export class Ringside extends Aside {
  override during({ nodeJudge: judge }: map115) {
    return [delay(1.5), say(judge, '1号选手！\n1号在哪儿？', { hold: 2, ...AT_HIS_FEET })];
  }

  override atWin({ labelScore }: map115) {
    const display = labelScore.node.getComponent(Label)!;
    const show = (text: string) =>
      seq(
        call(() => void (display.text = text)),
        delay(1.2),
      );
    return [forever(seq(show('好痛'), show('100')))];
  }
}
