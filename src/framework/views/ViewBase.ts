import { assets, getHost, instantiate, Node, type PrefabElement } from '@/engine';
import { bindHandlers } from '../messages/bindHandlers';
import type { MessageHandlers, MessageName, PayloadArgument } from '../messages/Messages';
import { MsgHandler } from '../messages/MsgHandler';
import { type PreloadEntry, services } from '../services';
import { Timer } from '../timers/Timer';
import {
  type BindingConfig,
  type Bindings,
  bindMembers,
  readConfig,
  takeBindings,
  writeConfig,
} from './bindMembers';
import { placeAtEdge } from './boundNodes';
import { LifeCycleMonitor } from './LifeCycleMonitor';
import { requireResourceLoaded } from './requireResourceLoaded';
import { SyncMonitor } from './SyncMonitor';
import type { ViewContext } from './ViewContext';
import { reportClosing, reportOpening, reportTap, showEventIds } from './viewStatistics';

/** Ticks of 1/60 s after which waiting for children is worth a warning. */
const LONG_WAIT = 1000;

/**
 * Anything on the screen with a logic of its own: a node that loads its prefab, binds members to it
 * (see `bind`) and speaks on the bus. It begins to live when it becomes active in the running scene.
 * Whoever overrides an operation calls the base first.
 */
export class ViewBase<Context extends object = object> extends Node {
  static GLOBAL_CUSTOM_UUID = 1;
  static readonly requireResourceLoaded = requireResourceLoaded;

  readonly context: Context & ViewContext;
  readonly _customUuid = ++ViewBase.GLOBAL_CUSTOM_UUID;
  _msgHander = new MsgHandler();
  _monitor = new SyncMonitor(this);
  /** Root of the prefab's instance, or the view itself when it has no prefab. Null until then. */
  nodeResource: Node = null!;

  private _bindings: Bindings = {};
  /** Also true when the prefab can't be had. */
  private _bLoadingFinished = false;
  /** Whoever opened the view has heard how its loading ended. */
  private _bOpenerTold = false;

  constructor(context?: Context & ViewContext) {
    super();
    this.context = context ?? ({} as Context & ViewContext);
    this._bindLifeCycle();
  }

  // --- life

  onLoad(): void {
    this.startProcMsg();
    this._loadResource();
  }

  /** The prefab stands and all members are bound. */
  onResourceLoaded(): void {
    this._bOpenerTold = true;
    this.context.fOnLoadFinished?.();
    reportOpening(this);
    this.registerListeners({ MSG_SHOW_POINT_DEBUG_INFO: this.onMsgShowPointDebugInfo });
  }

  start(): void {}

  /** @param _dt seconds since the last frame. Runs before the prefab is there, too: see `isResourceLoaded`. */
  update(_dt: number): void {}

  onDestroy(): void {
    this.stopProcMsg();
    reportClosing(this);
  }

  protected override _onPreDestroy(): void {
    this.onDestroy();
    super._onPreDestroy();
  }

  _bindLifeCycle(): void {
    const monitor = this.addComponent(LifeCycleMonitor);
    monitor.setOnLoadCallback(() => {
      this._takeBindings();
      this._guard(() => this.onLoad());
    });
    monitor.setStartCallback(() => this.start());
    monitor.setUpdateCallback((dt) => this.update(dt));
  }

  /** @internal Bound members are null until the prefab is there. Not before the view is wholly made. */
  _takeBindings(): void {
    Object.assign(this._bindings, takeBindings(this));
  }

  /** A view that breaks on its way must not keep its opener waiting. */
  private _guard(step: () => void): void {
    try {
      step();
    } catch (error) {
      getHost().log('error', `${this.constructor.name} broke while it loaded`, error);
      if (!this._bOpenerTold) this._onLoadingFailed(error);
    }
  }

  getNodeCustomUuid(): number {
    return this._customUuid;
  }

  isFullscreenView(): boolean {
    return false;
  }

  // --- messages

  registerListeners<N extends string>(map: MessageHandlers<N>): void {
    this._msgHander.registerListeners(bindHandlers(map, this));
  }

  startProcMsg(): void {
    this._msgHander.startProcMsg();
  }

  stopProcMsg(): void {
    this._msgHander.stopProcMsg();
  }

  sendMsg<N extends MessageName>(name: N, ...payload: PayloadArgument<N>): void {
    this._msgHander.sendMsg(name, ...payload);
  }

  // --- prefab

  /** Path of the prefab below `view/`; empty for a view without one. */
  _getResourceName(): string {
    return '';
  }

  /** What has to be there before the prefab is shown. */
  _getPreloadRess(): PreloadEntry[] {
    return [];
  }

  /** The members declared with `bind`. A view may add others by the names of their nodes. */
  _getResourceBindingConfig(): BindingConfig {
    return writeConfig(this._bindings);
  }

  _loadResource(): void {
    const name = this._getResourceName();
    if (!name) {
      this._finishLoading(this);
      return;
    }
    services.preloadRess(this._getPreloadRess(), () => {
      if (!this.isValid) return;
      assets.load(`view/${name}`, 'prefab', (error, prefab) => {
        if (!this.isValid) return;
        if (!prefab) {
          this._onLoadingFailed(error);
          return;
        }
        this._beforeShown(prefab, () => {
          if (this.isValid) this._guard(() => this._showPrefab(prefab));
        });
      });
    });
  }

  /** Calls back when the prefab may be seen. */
  protected _beforeShown(_prefab: PrefabElement, show: () => void): void {
    show();
  }

  /** Members are bound before the instance goes live, so that its components load in their final places. */
  private _showPrefab(prefab: PrefabElement): void {
    const instance = instantiate(prefab);
    instance.setPosition(0, 0);
    instance.walk(placeAtEdge);
    const listed = readConfig(this, this._getResourceBindingConfig());
    bindMembers(this, { ...listed, ...this._bindings }, instance);
    this.addChild(instance);
    if (this.isValid) this._finishLoading(instance);
  }

  private _finishLoading(root: Node): void {
    this.nodeResource = root;
    this.tryShowStatisticsInfo();
    this.onResourceLoaded();
    this.registerAsyncValue('nodeResource', root);
    this.registerAsyncValue('_bLoadingFinished', true);
  }

  /** The view stays empty; whoever opened it is told, so that no curtain stays down. */
  _onLoadingFailed(error: unknown): void {
    getHost().log('warn', '警告] view load prefab:', error);
    this._bOpenerTold = true;
    const { context } = this;
    if (context.fOnLoadFailed) context.fOnLoadFailed(error);
    else context.fOnLoadFinished?.();
    this.registerAsyncValue('_bLoadingFinished', true);
  }

  // --- waiting

  registerAsyncValue(key: string, value: unknown): void {
    this._monitor.registerAsyncValue(key, value);
  }

  unregisterAsyncValue(key: string): void {
    this._monitor.unregisterAsyncValue(key);
  }

  getCurrentAsyncValue(key: string): unknown {
    return this._monitor.getCurrentAsyncValue(key);
  }

  monitorAsyncValue(key: string, test: unknown, callback: (value: unknown) => void): void {
    this._monitor.monitorAsyncValue(key, test, callback);
  }

  monitorAsyncValueExists(key: string, callback: (value: unknown) => void): void {
    this._monitor.monitorAsyncValueExists(key, callback);
  }

  monitorAsyncValueValid(key: string, callback: (value: unknown) => void): void {
    this._monitor.monitorAsyncValueValid(key, callback);
  }

  isResourceLoaded(): boolean {
    return !!this.nodeResource?.isValid;
  }

  /** Calls back at once when the prefab is there already. */
  waitResourceLoaded(callback: () => void): void {
    this.monitorAsyncValueValid('nodeResource', callback);
  }

  /** Like `isResourceLoaded`, but also true when the prefab can't be had. */
  isLoadingFinished(): boolean {
    return this._bLoadingFinished;
  }

  waitLoadingFinished(callback: () => void): void {
    this.monitorAsyncValue('_bLoadingFinished', true, callback);
  }

  /** Whether this view and all views below it are done. Those that are hidden don't load and don't count. */
  isAllChildrenLoadingFinished(): boolean {
    let finished = this._bLoadingFinished;
    this.walk((node) => {
      if (node instanceof ViewBase && node.activeInScene) finished &&= node._bLoadingFinished;
    });
    return finished;
  }

  waitAllChildrenLoadingFinished(callback: () => void): void {
    if (typeof callback !== 'function') return;
    if (this.isAllChildrenLoadingFinished()) {
      callback();
      return;
    }
    const poll = (timer: Timer) => {
      if (timer.count >= LONG_WAIT) {
        getHost().log('warn', 'ViewBase.waitAllChildren timer loop so much!', this.name);
      }
      if (!this.isAllChildrenLoadingFinished()) return;
      timer.stop();
      callback();
    };
    Timer.callLoop(1 / 60, poll, this);
  }

  // --- statistics

  staticsButtonClick(member: string): void {
    reportTap(this, member);
  }

  tryShowStatisticsInfo(): void {
    if (services.statistics.bShowStatisticsInfo) showEventIds(this);
  }

  onMsgShowPointDebugInfo(): void {
    this.tryShowStatisticsInfo();
  }
}
