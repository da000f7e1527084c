/*
 * Offers the portal's share as an ad object that is ready without loading. Once the portal is at
 * hand, showAdv shares, reports the share and runs through show and close in one go; otherwise it
 * reports a failure with the message it was given.
 */
import { QVConsts } from '../../core/consts/QVConsts';
import { withPortal } from '../../core/modules/withPortal';
import { sdk } from '../../core/run';
import { ownError, type ShowData } from '../adTypes';
import { QVAdv4399MiniGame } from './QVAdv4399MiniGame';
import { QVAdvObjectBase } from './QVAdvObjectBase';

const NAME = 'QVAdv4399MiniGameShare';

/** Sharing the game in place of watching an ad. It counts as soon as it has begun: the portal tells no more. */
export class QVAdv4399MiniGameShare extends QVAdvObjectBase {
  readonly className = NAME;

  constructor(arg: string) {
    super(arg, 'share', `${NAME}_${arg}`);
    this.statisticsAdvertiser = NAME;
  }

  protected getMainClassName(): string {
    return QVAdv4399MiniGame.NAME;
  }

  protected initAdv(): void {
    this.preLoadState = QVConsts.ADV_PRELOAD_STATE_READY;
  }

  showAdv(showData: ShowData): void {
    this.showData = showData;
    const { advManager, statisManager } = sdk();
    withPortal(
      (portal) => {
        portal.share();
        statisManager.reportShareSuccess(0);
        // The show carries the success and goes before the close, the same order in which a
        // watched video reports.
        advManager.onAdvObjectLifeCycleShow(this.advKey, QVConsts.ADV_RESULT_MSG_SUCCESS, showData);
        advManager.onAdvObjectLifeCycleClose(this.advKey, showData);
      },
      (msg) => advManager.onAdvObjectLifeCycleFail(this.advKey, ownError(msg), showData),
    );
  }
}
