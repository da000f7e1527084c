/*
 * Puts the parts of statistics together and offers their operations on one object. The parts that
 * build rows all write to the same uploader, which queues the rows and sends them in batches,
 * while the tallies count what was reported in this run. `init` restores the stored queue before
 * it starts the upload timer and the visit, and its order matters.
 */
import { bus } from '../bus/QVEventDispatcher';
import { QVConfig } from '../config/QVConfig';
import { QVConsts } from '../consts/QVConsts';
import { offerSection } from '../debug/sections';
import { lend } from '../lend';
import { QVTimer } from '../services/QVTimer';
import { StatisAdRows } from './StatisAdRows';
import { StatisRows } from './StatisRows';
import { StatisShortcuts } from './StatisShortcuts';
import { StatisTallies } from './StatisTallies';
import { StatisUploader } from './StatisUploader';
import { StatisVisit } from './StatisVisit';

const SECTION_PRIORITY = 9;

/** Statistics, as the SDK's other rooms know them. Each operation is that of a part. */
export class QVStatisManager {
  /**
   * Fields are set from top to bottom, so a part must stand above those that receive it, and all
   * parts above the `lend` fields that read them.
   */
  readonly uploader = new StatisUploader();
  readonly tallies = new StatisTallies();
  readonly rows = new StatisRows(this.uploader, this.tallies);
  /**
   * Ads receive the rows only for their common head, so an ad's row begins like the others.
   */
  readonly ads = new StatisAdRows(this.uploader, this.rows);
  readonly shortcuts = new StatisShortcuts(this.rows);
  readonly visit = new StatisVisit(this.uploader, this.rows);

  init(): void {
    // `typeidOf` puts this id before the table's type, so it has to be set before the first row is
    // reported. Rows already in the queue keep the id they were given.
    this.uploader.tallyhubId = QVConfig.getText('s_sdk_tallyhub_server_type_id');
    // This replaces the queue with the stored one, so a row queued earlier would be lost. It also
    // restores the test mode and, outside that mode, copies the player's id from `channelInfo`,
    // which must be known by now.
    this.uploader.loadRecord();
    // The setting is divided by 1000 for the timer: 30000 becomes 30.
    const span = QVConfig.getNumber('i_sdk_tallyhub_upload_span') / 1000;
    // The tick sends what has not filled a batch, and tries again what failed to arrive.
    QVTimer.callLoop(span, () => this.onTimerLoop());
    this.visit.listen();
    // Queued rows are dropped here if neither the normal nor the test service has an address and
    // the remote configuration is no longer awaited.
    bus().addListener(QVConsts.CMD_SDK_ON_COP_CHANGED, QVConsts.PRIORITY_NONE, () =>
      this.uploader.dropUnserved(),
    );
    offerSection('statistics', SECTION_PRIORITY);
  }

  // --- what is kept and sent

  readonly loadRecord = lend(this.uploader, 'loadRecord');
  readonly saveRecord = lend(this.uploader, 'saveRecord');
  /**
   * The mode is an index into the two services, so only 0 and 1 are valid. It also switches the
   * player's id that rows carry, and is saved at once.
   */
  readonly setPostTallyhubMode = lend(this.uploader, 'setPostTallyhubMode');
  readonly getPostTallyhubMode = lend(this.uploader, 'getPostTallyhubMode');
  /**
   * Takes a complete table id, prefix included. The row is announced on the bus even when it is
   * then not queued, unless its table is closed.
   */
  readonly _report = lend(this.uploader, '_report');
  /**
   * Does nothing while a batch is under way, so no row is sent twice at the same time.
   */
  readonly tryUploadToServer = lend(this.uploader, 'tryUploadToServer');
  /**
   * The very function of the field above, so it must be declared after `tryUploadToServer`.
   */
  readonly onTimerLoop = this.tryUploadToServer;
  /**
   * Goes past the queue: the row is neither stored nor sent again.
   */
  readonly uploadToServerRightNow = lend(this.uploader, 'uploadToServerRightNow');

  // --- the game's start

  readonly isReady = lend(this.visit, 'isReady');
  readonly getPreparationFlags = lend(this.visit, 'getPreparationFlags');
  readonly addPreparationFlag = lend(this.visit, 'addPreparationFlag');
  readonly removePreparationFlag = lend(this.visit, 'removePreparationFlag');
  readonly setGameStartSourceMsg = lend(this.visit, 'setGameStartSourceMsg');

  // --- rows

  readonly reportGameStart = lend(this.rows, 'reportGameStart');
  readonly reportOnlineTime = lend(this.rows, 'reportOnlineTime');
  readonly reportUserChannelId = lend(this.rows, 'reportUserChannelId');
  readonly reportCopSuccess = lend(this.rows, 'reportCopSuccess');
  readonly reportCopFail = lend(this.rows, 'reportCopFail');
  readonly reportCopResult = lend(this.rows, 'reportCopResult');
  readonly reportPayRequest = lend(this.rows, 'reportPayRequest');
  readonly reportPaySuccess = lend(this.rows, 'reportPaySuccess');
  readonly reportPayCancel = lend(this.rows, 'reportPayCancel');
  readonly reportPayFail = lend(this.rows, 'reportPayFail');
  readonly reportPayResult = lend(this.rows, 'reportPayResult');
  /**
   * Expects the table's id with its prefix already in place, unlike the reports that add it
   * themselves.
   */
  readonly reportUserActionEvent = lend(this.rows, 'reportUserActionEvent');
  readonly rebuildData = lend(this.rows, 'rebuildData');
  readonly reportJumpGame = lend(this.rows, 'reportJumpGame');
  readonly reportUserEvent = lend(this.rows, 'reportUserEvent');
  readonly reportPointEvent = lend(this.rows, 'reportPointEvent');

  // --- an ad's steps

  readonly reportAdvTotalRequest = lend(this.ads, 'reportAdvTotalRequest');
  /**
   * This step and `reportAdvSuccess` also write to the ad item, and later steps read what they
   * left there.
   */
  readonly reportAdvBranchRequest = lend(this.ads, 'reportAdvBranchRequest');
  readonly reportAdvSuccess = lend(this.ads, 'reportAdvSuccess');
  readonly reportAdvClicked = lend(this.ads, 'reportAdvClicked');
  readonly reportAdvPlayStart = lend(this.ads, 'reportAdvPlayStart');
  readonly reportAdvPlayCompletion = lend(this.ads, 'reportAdvPlayCompletion');
  readonly reportAdvFail = lend(this.ads, 'reportAdvFail');
  readonly reportAdvLoadAdvRequest = lend(this.ads, 'reportAdvLoadAdvRequest');
  readonly reportAdvLoadAdvSuccess = lend(this.ads, 'reportAdvLoadAdvSuccess');
  readonly reportAdvLoadAdvFailed = lend(this.ads, 'reportAdvLoadAdvFailed');
  readonly reportAdvClose = lend(this.ads, 'reportAdvClose');
  readonly reportAdvInfo = lend(this.ads, 'reportAdvInfo');

  // --- the SDK's own events

  readonly reportShareSuccess = lend(this.shortcuts, 'reportShareSuccess');
  /**
   * Apart from clicks on the older service, these travel over the bus as commands and come back as
   * rows through the module that serves them.
   */
  readonly reportShareFail = lend(this.shortcuts, 'reportShareFail');
  readonly reportAppShare = lend(this.shortcuts, 'reportAppShare');
  readonly reportShareClick = lend(this.shortcuts, 'reportShareClick');
  readonly reportAddSubcrible = lend(this.shortcuts, 'reportAddSubcrible');
  readonly reportSubcribleClick = lend(this.shortcuts, 'reportSubcribleClick');
  readonly reportOpenCdk = lend(this.shortcuts, 'reportOpenCdk');
  readonly reportClickMoreGameIcon = lend(this.shortcuts, 'reportClickMoreGameIcon');
  readonly reportClickMoreGameButtonToChannelSystem = lend(
    this.shortcuts,
    'reportClickMoreGameButtonToChannelSystem',
  );
  readonly reportToufang = lend(this.shortcuts, 'reportToufang');

  // --- what a tester reads

  readonly genPointEventLog = lend(this.tallies, 'genPointEventLog');
  readonly getCommonEventLog = lend(this.tallies, 'getCommonEventLog');
  readonly getLevelStartLog = lend(this.tallies, 'getLevelStartLog');
  readonly getLevelCompletetLog = lend(this.tallies, 'getLevelCompletetLog');
  readonly getVideoPointLog = lend(this.tallies, 'getVideoPointLog');
  readonly getBuyActionLog = lend(this.tallies, 'getBuyActionLog');
  readonly getCoinChangeLog = lend(this.tallies, 'getCoinChangeLog');
}
