/*
 * Joins the parts of the ad system into one object, so that other code needs only
 * `sdk().advManager`. The model knows the ads, the limits decide when they may open, the life
 * cycle follows them and the results tell the game. A slot, for example, asks here for a
 * template's type and its limits, announces the show request, and reports failure through the same
 * object. `init` must run before configuration changes can rebuild the ads.
 */
import { bus } from '../core/bus/QVEventDispatcher';
import { QVConsts } from '../core/consts/QVConsts';
import { offerSection } from '../core/debug/sections';
import { lend } from '../core/lend';
import { attempt } from '../core/services/QVLog';
import { AdvCommands } from './AdvCommands';
import { AdvLifeCycle } from './AdvLifeCycle';
import { AdvLimits } from './AdvLimits';
import { AdvModel } from './AdvModel';
import { AdvResults } from './AdvResults';
import { geOldAdvTypeByNew, getNewAdvTypeByOld } from './adTypes';
import { searchAdvGroupIdByAdvId, searchAdvTypeByAdvId } from './QVAdvItem';
import { QVAdvExpManager } from './rules/QVAdvExpManager';

/** Before all others who hear of a new configuration. */
const REBUILD_PRIORITY = 1;

/** The SDK's ads, as its other rooms know them. Each operation is that of a part. */
export class QVAdvManager {
  /**
   * The order of these five fields matters, as initialisers run from top to bottom: results take
   * the limits, life takes the three before it, and commands take all four. The members lent
   * further down read these fields too, so they must stay below.
   */
  readonly limits = new AdvLimits();
  readonly model = new AdvModel();
  readonly results = new AdvResults(this.limits);
  readonly life = new AdvLifeCycle(this.model, this.results, this.limits);
  readonly commands = new AdvCommands(this.limits, this.model, this.results, this.life);

  init(): void {
    this.limits.init();
    this.commands.listen();
    offerSection('ads');
    // The arrow keeps `this` and looks up `onCopChanged` only when the event arrives.
    bus().addListener(QVConsts.CMD_SDK_ON_COP_CHANGED, REBUILD_PRIORITY, () => this.onCopChanged());
  }

  /**
   * The rebuild runs inside `attempt`, as `showAdv` does in a slot, so an exception is dealt with
   * there instead of reaching the bus. Calling `initAdv` directly gives no such cover.
   */
  onCopChanged(): void {
    attempt('QVAdvManager.onCopChanged err:', () => this.initAdv());
  }

  /**
   * A getter, like the one below, so that each read gets the part's present value and not a copy
   * from construction.
   */
  get sdkInitTime(): number {
    return this.limits.sdkInitTime;
  }

  get isFirstPlayVideo(): boolean {
    return this.life.isFirstPlayVideo;
  }

  // --- which ads there are

  readonly initAdv = lend(this.model, 'initAdv');
  readonly updateAdvKeyObjMap = lend(this.model, 'updateAdvKeyObjMap');
  readonly onAdvObjectPreloadStateChanged = lend(this.model, 'onAdvObjectPreloadStateChanged');
  readonly getAdvSlotByAdvId = lend(this.model, 'getAdvSlotByAdvId');
  readonly getTemplateObjByTid = lend(this.model, 'getTemplateObjByTid');
  readonly getAdvKeysByTemplateId = lend(this.model, 'getAdvKeysByTemplateId');
  readonly getAdvObjectByAdvKey = lend(this.model, 'getAdvObjectByAdvKey');
  readonly getAdvObjsByTid = lend(this.model, 'getAdvObjsByTid');
  readonly getAdvObjectsByName = lend(this.model, 'getAdvObjectsByName');
  readonly getAdvObjectOpeningByAdvType = lend(this.model, 'getAdvObjectOpeningByAdvType');
  /**
   * A slot writes this type into the request; it is also the key for the limits, the open check
   * and the count of successful openings.
   */
  readonly getAdvTypeByTemplateId = lend(this.model, 'getAdvTypeByTemplateId');
  readonly getRewardTypeByTemplateId = lend(this.model, 'getRewardTypeByTemplateId');
  /**
   * A slot collects these for its valid keys and keeps the best: ready before loading, and no ad
   * when neither occurs. States of no ad, loading and no ad thus make loading.
   */
  readonly getAdvObjPreloadStateByAdvKey = lend(this.model, 'getAdvObjPreloadStateByAdvKey');
  readonly getRcdByAdvKey = lend(this.model, 'getRcdByAdvKey');
  readonly getAdvReloadTime = lend(this.model, 'getAdvReloadTime');
  /**
   * A slot passes over a template whose type is already open and draws the next one.
   */
  readonly isAdvTypeOpened = lend(this.model, 'isAdvTypeOpened');
  readonly searchAdvTypeByAdvId = searchAdvTypeByAdvId;
  readonly searchAdvGroupIdByAdvId = searchAdvGroupIdByAdvId;
  /**
   * Names outside the renaming table come back unchanged: 'interstitial' becomes 'inter', but
   * 'video' stays 'video'. The reverse below works alike.
   */
  readonly getNewAdvTypeByOld = getNewAdvTypeByOld;
  readonly geOldAdvTypeByNew = geOldAdvTypeByNew;

  // --- when they may open

  readonly getLaunchCdByType = lend(this.limits, 'getLaunchCdByType');
  readonly getAdvTypeCd = lend(this.limits, 'getAdvTypeCd');
  readonly getAdvTypeDailyLimit = lend(this.limits, 'getAdvTypeDailyLimit');
  readonly getAdvTypeLastTriggerTimeLog = lend(this.limits, 'getAdvTypeLastTriggerTimeLog');
  readonly getAdvTypeDailyCountLog = lend(this.limits, 'getAdvTypeDailyCountLog');
  readonly loadRecord = lend(this.limits, 'loadRecord');
  readonly saveRecord = lend(this.limits, 'saveRecord');
  readonly tryDailyRefresh = lend(this.limits, 'tryDailyRefresh');
  /**
   * The instance is fetched at each call, not when this object is built.
   */
  readonly getAdvExpKeyArray = () => QVAdvExpManager.getInstance().getExpKeys();

  // --- what becomes of them

  readonly onAdvObjectLifeCycleShowRequest = lend(this.life, 'onAdvObjectLifeCycleShowRequest');
  readonly onAdvObjectLifeCycleShow = lend(this.life, 'onAdvObjectLifeCycleShow');
  readonly onAdvObjectLifeCycleClick = lend(this.life, 'onAdvObjectLifeCycleClick');
  readonly onAdvObjectLifeCycleClose = lend(this.life, 'onAdvObjectLifeCycleClose');
  readonly onAdvObjectLifeCycleSkip = lend(this.life, 'onAdvObjectLifeCycleSkip');
  readonly onAdvObjectLifeCycleFail = lend(this.life, 'onAdvObjectLifeCycleFail');
  readonly onAdvObjectLifeCycleReuse = lend(this.life, 'onAdvObjectLifeCycleReuse');
  readonly onAdvObjectLifeCycleRequest = lend(this.life, 'onAdvObjectLifeCycleRequest');
  readonly onAdvObjectLifeCycleRequestSuccess = lend(
    this.life,
    'onAdvObjectLifeCycleRequestSuccess',
  );
  readonly onAdvObjectLifeCycleRequestFailed = lend(this.life, 'onAdvObjectLifeCycleRequestFailed');
  readonly addAdvCountLog = lend(this.life, 'addAdvCountLog');
  readonly addAdvFailCount = lend(this.life, 'addAdvFailCount');
  readonly reportBannerShowTime = lend(this.life, 'reportBannerShowTime');

  // --- what the game is told

  readonly responseOpenAdvResult = lend(this.results, 'responseOpenAdvResult');
  readonly responseOpenNativeAdvResult = lend(this.results, 'responseOpenNativeAdvResult');
  /**
   * These six are functions held in fields of the results, already complete with command and field
   * names, so they are shared as they are.
   */
  readonly responseRewardAdvResult = this.results.responseRewardAdvResult;
  readonly responseClickAdvResult = this.results.responseClickAdvResult;
  readonly responseCloseAdvResult = this.results.responseCloseAdvResult;
  readonly responseClickNativeAdvResult = this.results.responseClickNativeAdvResult;
  readonly responseCloseNativeAdvResult = this.results.responseCloseNativeAdvResult;
  readonly responseCloseAllAdvResult = this.results.responseCloseAllAdvResult;
  readonly getAdvStateResult = lend(this.results, 'getAdvStateResult');
  readonly pauseSound = lend(this.results, 'pauseSound');
  readonly resumeSound = lend(this.results, 'resumeSound');
}
