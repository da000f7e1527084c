import { QVConfig } from '../../core/config/QVConfig';
import { QVConsts } from '../../core/consts/QVConsts';
import { QVTimer } from '../../core/services/QVTimer';

/** Gives up on a channel that does not answer. */
export class QVAdvTimeOut {
  timer: QVTimer | null = null;

  /** @param timeOut milliseconds; without it the configuration says how long */
  constructor(
    readonly onTimeOut: () => void,
    readonly timeOut = 0,
  ) {}

  createTimeOutTask(): void {
    this.destroyTimeOutTask();
    const usual =
      QVConfig.getNumber('i_sdk_adv_request_timeout') || QVConsts.QV_ADV_DEFAULT_TIMEOUT_TIME;
    this.timer = QVTimer.callLater((this.timeOut || usual) / 1000, () => this.onTimeOut());
  }

  destroyTimeOutTask(): void {
    this.timer?.stop();
    this.timer = null;
  }
}
