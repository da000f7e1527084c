import { Tools } from '@/framework';
import { Remarks } from '@/level/kit';
import { WheelLevel } from '@/sets/wheel/WheelLevel';

/** What he thinks of one gift after another. */
const DISAPPOINTED = [
  '三把钥匙一份礼，\n偏偏中了礼？',
  '又是礼物？！\n这转盘偏心！',
  '转盘没毛病……\n是指针太死板！',
];

/** 欧气时刻 Three quarters of the wheel are keys, yet the hand always gets the gift. Unless it points elsewhere. */
export class map034 extends WheelLevel {
  private readonly _disappointed = new Remarks(DISAPPOINTED);

  override _target(): number {
    return Tools.random(-40, 40);
  }

  override turnFinish(): void {
    super.turnFinish();
    if (this.nodeWheel.isTopUnder(this.nodeWheelHand))
      this._disappointed.by(this.nodeRole, 1.8, { below: true, toThe: 'right' });
  }
}
