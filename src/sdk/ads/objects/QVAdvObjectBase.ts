import { QVConsts } from '../../core/consts/QVConsts';
import { QVModuleBase } from '../../core/modules/QVModuleBase';
import { sdk } from '../../core/run';
import { QVLog } from '../../core/services/QVLog';
import { QVTimer } from '../../core/services/QVTimer';
import { passCoolDown } from '../AdvLimits';
import { type AdError, ownError, type ShowData } from '../adTypes';

/**
 * One ad of one channel. Told to show, it reports to the manager what becomes of it, each time with the record of
 * that request: Show and later Close, or Fail, or `advSkip`. Until one of these ends it, its slot stays busy.
 */
export abstract class QVAdvObjectBase extends QVModuleBase {
  onLoadFailErr = ownError('');
  /** Whose ad it is, in statistics. */
  statisticsAdvertiser = '';
  /** Stands for `advType` in statistics, where the two differ. */
  statisticsType = '';
  /** The manager's own: the row of a load has gone out, that of its end not yet. */
  isReportLoading = false;
  isDispose = false;
  /** On the screen, and can be closed. */
  isOpened = false;
  showData: ShowData | null = null;
  initState = false;

  private _preLoadState: number = QVConsts.ADV_PRELOAD_STATE_NOAD;
  private _supportLoadTypes: readonly number[] = [];
  private _loadType: number | null = null;
  private readonly advKey_2_lastRequestTime = new Map<string, number>();

  constructor(
    readonly arg: string,
    readonly advType: string,
    readonly advKey: string,
  ) {
    super();
  }

  protected abstract getMainClassName(): string;
  /** The channel's ads have started: make ready. */
  protected abstract initAdv(): void;
  abstract showAdv(showData: ShowData): void;

  /** For ads that load ahead; called by `preLoadAdv`. */
  protected loadAdv(): void {}

  /** For ads that set `isOpened`. */
  closeAdv(_data: ShowData): void {}

  override onDisposeModule(): void {
    super.onDisposeModule();
    this.isDispose = true;
    QVLog.console.log('QVAdvObjectBase-onDisposeModule arg:', this.arg);
  }

  getMainClassNameString(): string {
    return this.getMainClassName();
  }

  receiveMainClassInitState(ok: boolean): void {
    this.receiveInitState(ok);
  }

  protected receiveInitState(ok: boolean): void {
    this.initState = ok;
    if (ok) this.initAdv();
    else QVLog.console.warn(`${this.className}-receiveInitState:初始化失败`);
  }

  advSkip(showData: ShowData, err: AdError): void {
    sdk().advManager.onAdvObjectLifeCycleSkip(this.advKey, err, showData);
  }

  // --- loading

  get preLoadState(): number {
    return this._preLoadState;
  }

  set preLoadState(state: number) {
    if (state === this._preLoadState) return;
    this._preLoadState = state;
    sdk().advManager.onAdvObjectPreloadStateChanged(this.advKey);
  }

  get getSupportLoadType(): readonly number[] {
    return this._supportLoadTypes;
  }

  set setSupportLoadType(types: readonly number[]) {
    this._supportLoadTypes = types;
  }

  /** What the show list asks for. */
  get getLoadType(): number | null {
    return this._loadType;
  }

  set setLoadType(type: number | null) {
    this._loadType = type ?? this._loadType;
  }

  preLoadAdv(): void {
    const { advKey } = this;
    const { advManager } = sdk();
    this.onLoadFailErr = ownError('');
    this.preLoadState = QVConsts.ADV_PRELOAD_STATE_LOADING;
    advManager.onAdvObjectLifeCycleRequest(advKey);
    const rcd = advManager.getRcdByAdvKey(advKey);
    if (!rcd || passCoolDown(this.advKey_2_lastRequestTime, advKey, rcd)) {
      this.loadAdv();
      return;
    }
    QVLog.console.warn(`${this.className}-preLoadAdv:模块[ + ${advKey} + ]in cd`);
    this.preLoadState = QVConsts.ADV_PRELOAD_STATE_NOAD;
    this.reLoadAdv();
  }

  reLoadAdv(): void {
    QVTimer.callLater(sdk().advManager.getAdvReloadTime() / 1000, () => {
      if (!this.isDispose) this.preLoadAdv();
    });
  }
}
