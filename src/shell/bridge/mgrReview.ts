import { getHost } from '@/engine';
import { Manager, Tools } from '@/framework';
import { mgrRecord } from '../record/mgrRecord';
import { mgrCop } from '../tables/mgrCop';
import { mgrNetwork } from './mgrNetwork';
import { mgrSdk } from './mgrSdk';

/** Asks the player for a rating, once in a record. */
export class mgrReview extends Manager {
  /** Epoch seconds; 0 for never. */
  static lastAlertTime = 0;
  static lastReviewTime = 0;

  static override onLoad(): void {
    super.onLoad();
    this.loadRecord();
  }

  static override loadRecord(): void {
    const record = mgrRecord.getData<Record<string, number>>('review') ?? {};
    mgrReview.lastAlertTime = record.lastAlertTime ?? 0;
    mgrReview.lastReviewTime = record.lastReviewTime ?? 0;
  }

  static override getRecordShapes(): Record<string, unknown> {
    return { review: { lastAlertTime: 0, lastReviewTime: 0 } };
  }

  static override saveRecord(): void {
    const { lastAlertTime, lastReviewTime } = mgrReview;
    mgrRecord.setData('review', { lastAlertTime, lastReviewTime });
  }

  static tryShowReviewDialog(): void {
    if (Tools.random(100) > mgrCop.getNumberValue('pop_review_ratio')) return;
    if (mgrReview.lastReviewTime) {
      log('[warn] mgrReview.tryShowReviewDialog already reviewd');
    } else if (Tools.isOneDay(mgrReview.lastAlertTime, Tools.time())) {
      log('[warn] mgrReview.tryShowReviewDialog today already alerted');
    } else mgrReview.showReviewDialog();
  }

  static showReviewDialog(): void {
    mgrNetwork.tryCheckNetwork(
      () => {
        mgrReview.lastAlertTime = mgrReview.lastReviewTime = Tools.time();
        mgrReview.saveRecord();
        mgrSdk.openInviteComment();
      },
      () => log('[warn] mgrReview.showReviewDialog network faild!'),
    );
  }

  /** The player may be asked again. */
  static markUnreview(): void {
    mgrReview.lastAlertTime = 0;
    mgrReview.lastReviewTime = 0;
    mgrReview.saveRecord();
  }
}

const log = (text: string) => getHost().log('log', text);
