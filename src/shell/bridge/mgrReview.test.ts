import { expect, test, vi } from 'vitest';
import { startHeadless } from '@/app/headless';
import { mgrCop } from '../tables/mgrCop';
import { mgrReview } from './mgrReview';
import { mgrSdk } from './mgrSdk';

test('a rating is asked for once in a record, whatever becomes of it', async () => {
  const host = await startHeadless();
  const ask = vi.spyOn(mgrSdk, 'openInviteComment');
  mgrReview.tryShowReviewDialog();
  expect(ask).not.toHaveBeenCalled();
  mgrCop.setRemoteValue('pop_review_ratio', '100');
  mgrReview.tryShowReviewDialog();
  const now = host.clock.now();
  host.clock.now = () => now + 3 * 24 * 3600;
  mgrReview.loadRecord();
  mgrReview.tryShowReviewDialog();
  expect(ask).toHaveBeenCalledOnce();
  mgrReview.markUnreview();
  mgrReview.tryShowReviewDialog();
  expect(ask).toHaveBeenCalledTimes(2);
});
