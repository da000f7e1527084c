/*
 * Turns each step of an ad into a row of one table, with all steps passing through
 * `reportAdvInfo`. The branch request leaves the channel's name and ad id on the item, and success
 * leaves the title; later rows read them from there, so those calls must come first. Closing an ad
 * is sent at once, while the other steps wait in the uploader's queue.
 */
import type { QVAdvItem } from '../../ads/QVAdvItem';
import { QVConsts } from '../consts/QVConsts';
import { type StatisRows, versions } from './StatisRows';
import type { StatisUploader } from './StatisUploader';

/** Characters of an ad's title that its rows keep. */
const TITLE_LENGTH = 6;

/** What only some steps have to tell. */
interface Details {
  advType?: string;
  error?: string;
  closeInfo?: string;
}

/** One row for each step in the life of an ad. */
export class StatisAdRows {
  constructor(
    private readonly _uploader: StatisUploader,
    private readonly _rows: Pick<StatisRows, 'head'>,
  ) {}

  /** The game has asked; it is not yet known whose ad it will be. */
  reportAdvTotalRequest(item: QVAdvItem): void {
    // The type comes from `advType` here; the other steps fall back on `showAdvType`.
    this.reportAdvInfo(item, 'totalAdvRequest', { advType: item.advType });
  }

  reportAdvBranchRequest(item: QVAdvItem, channelName: string, sdkAdvId: string): void {
    // Stored before the report, which reads both from the item.
    item.statisChannelName = channelName;
    item.statisSdkAdvId = sdkAdvId;
    this.reportAdvInfo(item, 'branchAdvRequest');
  }

  reportAdvSuccess(item: QVAdvItem, nativeTitle: string): void {
    item.statisNativeAdTitle = nativeTitle;
    this.reportAdvInfo(item, 'success');
  }

  readonly reportAdvClicked = this._step('clicked');
  readonly reportAdvPlayStart = this._step('playStart');
  readonly reportAdvPlayCompletion = this._step('playCompletion');
  readonly reportAdvFail = this._step('failed');
  readonly reportAdvLoadAdvRequest = this._step('loadAdvRequest');
  readonly reportAdvLoadAdvSuccess = this._step('loadAdvSuccess');
  readonly reportAdvLoadAdvFailed = this._step('loadAdvFailed');

  private _step(result: string) {
    // An omitted error is undefined, which the defaults in `reportAdvInfo` turn into an empty
    // column.
    return (item: QVAdvItem, error?: string) => this.reportAdvInfo(item, result, { error });
  }

  reportAdvClose(item: QVAdvItem, closeInfo: string): void {
    this.reportAdvInfo(item, 'hide', { closeInfo });
  }

  reportAdvInfo(item: QVAdvItem, result: string, details: Details = {}): void {
    const { advType = item.showAdvType, error = '', closeInfo = '' } = details;
    // Spreading splits by code points, so an emoji made of a surrogate pair is not cut in half.
    // 'ABCDEFGH' becomes 'ABCDEF'.
    const title = [...item.statisNativeAdTitle].slice(0, TITLE_LENGTH).join('');
    // Columns are known by position alone, so a detail that is absent must still fill its place.
    const row = [
      ...[...this._rows.head(), item.statisChannelName, advType, result, error, ...versions()],
      ...[item.advGroupId, item.advId, item.tag, title, item.statisSdkAdvId, closeInfo],
    ];
    const typeid = this._uploader.typeidOf(QVConsts.STATIS_TYPE_ADV_INFO);
    if (result === 'hide') this._uploader.uploadToServerRightNow(typeid, row);
    else this._uploader._report(typeid, row);
  }
}
