import { call, seq, until } from '@/engine';
import {
  bind,
  DialogBase,
  type EventTouchEx,
  type GameModel,
  type PreloadEntry,
  type StageType,
} from '@/framework';
import { KINDS } from '@/player/progress/kinds';
import { getStageRow, type StageRow, statisNameOf } from '@/player/progress/rows';
import { stages } from '@/player/progress/stages';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrBannerInt } from '@/shell/ads/mgrBannerInt';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { createView } from '@/shell/frame/createView';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { mgrCop } from '@/shell/tables/mgrCop';
import { mgrTip } from '@/shell/tips/mgrTip';
import type { LevelContext } from '../bases/LevelContext';
import type { mapBase } from '../bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { stageTime } from '../stageTime';
import { HudScene } from './HudScene';

export interface StageSceneContext {
  stageId: number;
  gameModel?: GameModel;
  /** Another level than the one in the stage's row: a variant that is being tried out. */
  mapName?: string;
  /** The last attempt was lost. */
  bFail?: boolean;
}

/** The rooms behind the last level of a run. */
const END_ROOMS = ['map998', 'map3998'];

/** What all scenes that host a level have in common: the level, its pause, and the ads around it. */
export abstract class StageScene<Context extends StageSceneContext> extends HudScene<Context> {
  nodeGame = bind();
  nodeCamera = bind();

  _map: mapBase = null!;
  /** Won or lost; what comes after that doesn't count. */
  _bEnd = false;
  /** Opens the next attempt, as long as the player sees how this one was lost. */
  protected _goOn: (() => void) | null = null;

  get bOver(): boolean {
    return this._bEnd && !this._goOn;
  }

  abstract get stageType(): StageType;
  /** Creates the level, and fills what is this scene's own. */
  abstract init(): void;
  abstract onMsgGameEnd(): void;
  abstract onMsgGameDead(): void;

  override _getPreloadRess(): PreloadEntry[] {
    const mapName = this._mapName;
    if (!mapName) return [];
    return [
      { assetType: 'code', path: mapName },
      { assetType: 'prefab', path: `view/map/${mapName}` },
    ];
  }

  override onResourceLoaded(): void {
    this.tryCloseBanner();
    super.onResourceLoaded();
    this.init();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.end]]: this.onMsgGameEnd,
      [GameMsgStrs[GameMsgIds.dead]]: this.onMsgGameDead,
    });
  }

  override onDestroy(): void {
    super.onDestroy();
    closeGrids();
    if (this._row) mgrSdk.statisOnStageLeft(this._statisName);
  }

  // --- the stage

  getStageId(): number {
    return this.context.stageId;
  }

  get _mapName(): string {
    return this.context.mapName ?? stages[this.stageType].getStageMapName(this.context.stageId);
  }

  get _row(): StageRow {
    return getStageRow(this.stageType, this.context.stageId)!;
  }

  get _statisName(): string {
    return statisNameOf(this._row, this.context.gameModel);
  }

  get _bEndRoom(): boolean {
    return END_ROOMS.includes(this._mapName);
  }

  /** False for a stage that does not exist; the player is led back then. */
  _createMap(more: Partial<LevelContext>): boolean {
    const { stageId } = this.context;
    const context = { stageId, gameSceneRef: this, camera: this.nodeCamera, ...more };
    const map = this._row ? createView(this._mapName, context) : null;
    if (!map) {
      mgrTip.showMsgTip('关卡不存在');
      mgrDirector.warpSceneWithEffect('vHubScene');
      return false;
    }
    this._map = map as mapBase;
    this.nodeGame.addChild(map);
    return true;
  }

  hideBg(): void {
    this.nodeBg.active = false;
  }

  /** Before the next attempt the player sees how this one was lost, and reads the last words, until the moment `end`. */
  protected _whenSeen(end: (lost: number) => number, goOn: () => void): void {
    const lost = stageTime(this);
    this._goOn = () => {
      this._goOn = null;
      goOn();
    };
    this.runAction(
      seq(
        until(() => stageTime(this) >= end(lost)),
        call(() => this._goOn?.()),
      ),
    );
  }

  /** What was open when the stage was won is over, too: a pause, or a keypad. */
  protected _closeDialogs(): void {
    for (const view of [...mgrDirector.getUIRoot().children]) {
      if (view instanceof DialogBase) view.closeDialog(true);
    }
  }

  // --- ads

  /** Whether this stage goes without a banner. */
  tryCloseBanner(): void {
    const name = this.context.__viewName!;
    const row = mgrCfg.get_from_ad_banner_int_ui_db(name);
    if (!row || !mgrAd.preCheckAdNoCd(row.bannerEventId)) return;
    if (this._isWithoutBanner()) mgrBannerInt.addCustomDisableBannerViewName(name);
    else mgrBannerInt.removeCustomDisableBannerViewName(name);
  }

  private _isWithoutBanner(): boolean {
    const { noBannerKey } = KINDS[this.stageType];
    if (!noBannerKey) return true;
    const stageId = this._row?.normalStageId ?? this.context.stageId;
    return String(mgrCop.get(noBannerKey) ?? '')
      .split(';')
      .includes(String(stageId));
  }

  /** Other games, which are shown in the end room only. */
  _openGrids(): void {
    if (!this._bEndRoom) return;
    if (mgrChannel.canGameInterPush1(4)) {
      mgrSdk.openGrid(0.62, 0.9, 'game_right_table', 'table', 0.38, 0.38);
    }
    if (mgrChannel.canGameInterPush1(5)) mgrSdk.openGrid(0.01, 0.8, 'game_left_list', 'list');
  }

  // --- buttons

  onTouchButtonStop(event: EventTouchEx): void {
    if (!this._heeds(event)) return;
    this.sendMsg(GameMsgStrs[GameMsgIds.btnPause]);
    closeGrids();
    mgrDirector.openDialog('vGamePauseDialog', {
      stageId: this.context.stageId,
      stageType: this.stageType,
      fOnDialogClose: () => {
        if (!this.isValid) return;
        this.sendMsg(GameMsgStrs[GameMsgIds.pauseEnd]);
        this._openGrids();
      },
    });
  }
}

function closeGrids(): void {
  mgrSdk.closeGridAd('table');
  mgrSdk.closeGridAd('list');
}
