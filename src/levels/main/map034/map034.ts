import { Tools } from '@/framework';
import { WheelLevel } from '@/sets/wheel/WheelLevel';

/** 欧气时刻 Three quarters of the wheel are keys, yet the hand always gets the gift. Unless it points elsewhere. */
export class map034 extends WheelLevel {
  override _target(): number {
    return Tools.random(-40, 40);
  }
}
