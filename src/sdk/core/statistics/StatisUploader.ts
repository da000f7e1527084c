import { bus } from '../bus/QVEventDispatcher';
import { QVConfig } from '../config/QVConfig';
import { QVConsts } from '../consts/QVConsts';
import { sdk } from '../run';
import { QVLog } from '../services/QVLog';
import { readRecord, writeRecord } from '../services/storedRecord';
import { QVTools } from '../tools/QVTools';
import type { Request } from '../tools/requests';
import { fieldsOf, textOf, toArray } from '../tools/values';

/** One row, and the service's table that it goes into. */
export interface StatisItem {
  typeid: string;
  updata: unknown[];
}

const RECORD = 'QVStatisManager';
const TEST_MODE_LINE = 'postTallyhubTestModeInfo';
const BATCH = QVConsts.STATIS_UPLOAD_SINGLE_REQUEST_MAX_COUNT;
/** Rows that are kept while the service takes none, the newest: they share the storage with the saved game. */
const CACHE_LIMIT = 500;

/** The service that takes the rows, and the one in its place in test mode. */
const SERVICES = ['s_sdk_tallyhub_url', 's_sdk_tallyhub_test_url'];

const isItem = (item: unknown): item is StatisItem =>
  typeof fieldsOf(item).typeid === 'string' && Array.isArray(fieldsOf(item).updata);

/** Keeps the rows of statistics, across restarts too, until the service has taken them. */
export class StatisUploader {
  bUploading = false;
  /** Oldest first. A batch stays at the front until it has arrived. */
  cacheItems: StatisItem[] = [];
  /** 1 while a tester's rows go to the test service, under the id that he has chosen. */
  postTallyhubTestMode = 0;
  postTallyhubTestUserId: string | null = null;
  /** The player, as rows name him. */
  channelInfoUuid = '';
  /** The game, as the service knows it. */
  tallyhubId = '';

  loadRecord(): void {
    const record = readRecord(RECORD);
    this.cacheItems = toArray(record.cacheItems).filter(isItem).slice(-CACHE_LIMIT);
    this.postTallyhubTestUserId = textOf(record.postTallyhubTestUserId) || null;
    this.setPostTallyhubMode(record.postTallyhubTestMode ? 1 : 0);
  }

  saveRecord(): void {
    const { cacheItems, postTallyhubTestUserId, postTallyhubTestMode } = this;
    writeRecord(RECORD, { cacheItems, postTallyhubTestUserId, postTallyhubTestMode });
  }

  setPostTallyhubMode(mode: number): void {
    this.postTallyhubTestMode = mode;
    this.saveRecord();
    const { channelInfo, moduleCheckerManager } = sdk();
    this.channelInfoUuid = mode ? (this.postTallyhubTestUserId ?? '') : channelInfo.uuid;
    const line = `数据上传已开启测试模式\n测试用户id:${this.channelInfoUuid}`;
    if (mode) moduleCheckerManager.addDebugInfo(TEST_MODE_LINE, line);
    else moduleCheckerManager.removeDebugInfo(TEST_MODE_LINE);
  }

  getPostTallyhubMode(): number {
    return this.postTallyhubTestMode;
  }

  get uploadUrl(): string {
    return QVConfig.getText(SERVICES[this.postTallyhubTestMode]);
  }

  /** The remote configuration may yet name a service. */
  private get _bServed(): boolean {
    return !!this.uploadUrl || sdk().copManager.isAwaited();
  }

  /** Rows that nobody will ever take only fill the player's storage. A tester's may go once the test mode ends. */
  dropUnserved(): void {
    const bNamed = SERVICES.some((key) => QVConfig.getText(key));
    if (this._bServed || bNamed || !this.cacheItems.length) return;
    this.cacheItems = [];
    this.saveRecord();
  }

  typeidOf(type: string): string {
    return `${this.tallyhubId}-${type}`;
  }

  /** Keeps a row for the next batch. */
  _report(typeid: string, updata: unknown[]): void {
    const closed = QVConfig.getText('s_sdk_tallyhub_close_table_type_ids').split(';');
    if (closed.some((type) => this.typeidOf(type) === typeid)) {
      QVLog.debug('QVStatisManager._report: the table is closed', typeid);
      return;
    }
    bus().dispatch(QVConsts.CMD_SDK_ON_REPORT_QVSDK_EVENT, { parameter: { typeid, updata } });
    if (!isOn() || !this._bServed || !updata.length) {
      QVLog.debug('QVStatisManager._report: nobody asks for this row, or it is empty', typeid);
      return;
    }
    this.cacheItems.push(this._itemOf(typeid, updata.map(textOf)));
    if (this.cacheItems.length > CACHE_LIMIT) this.cacheItems.shift();
    if (this.cacheItems.length >= BATCH) this.tryUploadToServer();
  }

  /** A batch that fails is not tried again here: the next tick does that. */
  tryUploadToServer(): void {
    if (this.bUploading || !this.cacheItems.length || !this.uploadUrl) return;
    this.bUploading = true;
    const batch = this.cacheItems.slice(0, BATCH);
    const end = (arrived: StatisItem[]) => {
      this.cacheItems = this.cacheItems.filter((item) => !arrived.includes(item));
      this.bUploading = false;
      this.saveRecord();
    };
    this.saveRecord();
    this._post(batch, { success: () => end(batch), fail: () => end([]) });
  }

  /** For what is told as the page goes, when there may be no next batch. If it fails, it is lost. */
  uploadToServerRightNow(typeid: string, updata: unknown[]): void {
    if (!isOn()) return;
    this._post([this._itemOf(typeid, updata)], {
      keepalive: true,
      success: () => QVLog.debug('QVStatisManager.uploadToServerRightNow', typeid),
      fail: (reason) => QVLog.debug('QVStatisManager.uploadToServerRightNow failed:', reason),
    });
  }

  private _itemOf(typeid: string, updata: unknown[]): StatisItem {
    const bTest = this.postTallyhubTestMode;
    return { typeid: bTest ? typeid.replace(this.typeidOf(''), '1-') : typeid, updata };
  }

  private _post(items: StatisItem[], ending: Omit<Request, 'url'>): void {
    const request = { url: this.uploadUrl, ...ending };
    const json = JSON.stringify(items);
    if (QVConfig.getNumber('i_sdk_tallyhub_encrypt')) {
      QVTools.httpPostEncryption({ ...request, postString: json });
    } else QVTools.httpPost({ ...request, postData: QVTools.encodeQuery({ updata: json }) });
  }
}

const isOn = () => QVConfig.getNumber('i_sdk_tallyhub_mode') !== 0;
