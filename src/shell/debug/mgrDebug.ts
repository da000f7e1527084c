import { app, getHost, input, KeyEvent, type KeyInput, type LogLevel, type Node } from '@/engine';
import { Const, loadView, Manager, StageType } from '@/framework';
import { above } from '../above';
import { mgrSdk } from '../bridge/mgrSdk';
import { mgrDirector } from '../director/mgrDirector';
import { showPhysics } from './showPhysics';

declare module '@/framework' {
  interface Messages {
    /** A key with the modifiers held: "left", "space", "ctrl_q", "shift_left". Comes again while the key is held. */
    MSG_ON_KEY_DOWN: string;
    MSG_ON_KEY_UP: string;
  }
}

/** True in development, and in builds made with `VITE_DEVELOPER=1`. */
export const IS_DEVELOPER_BUILD: boolean =
  import.meta.env.DEV || import.meta.env.VITE_DEVELOPER === '1';

/** Rows of cells, the lowest first: 0 is empty, anything else filled. */
export type CellGrid = readonly (readonly number[])[];

/** A ball of yarn in a map; it stands at the index of its id. */
export interface PointRecord {
  pointId: number;
  startPosX: number;
  startPosY: number;
  locked?: number;
  /** Every link is listed at one of its two ends. */
  allTargetPointId: number[];
}

const MODIFIERS = ['ctrl', 'alt', 'shift'];
const OVERLAY = 'vStatisticsInfo';

const UNLOCKED_KINDS = [
  StageType.normal,
  StageType.girl,
  StageType.monster,
  StageType.difficulty,
  StageType.mirror,
  StageType.iwanner,
  StageType.dfinder,
  StageType.pfinder,
  StageType.word_game,
];

const GRANTED_ITEMS = [
  Const.ITEM_ID_STAGE_COUNT,
  Const.ITEM_ID_RANK_COUNT,
  Const.ITEM_ID_CHARM_LIFE_COUNT,
  Const.ITEM_ID_APPOINTMENT_COUNT,
];
const GRANT = 100;

/** Tells everybody which keys are pressed, and holds what developers change while the game runs. */
export class mgrDebug extends Manager {
  // What an editor has saved stands in for its whole data file, until the program ends.
  static tempMapGridData?: Record<string, CellGrid>;
  static tempTextureGridData?: Record<string, CellGrid>;
  static tempPointLineData_Start?: Record<string, PointRecord[]>;

  static bShowStatisticsInfo = false;
  /** The statistics overlay, while it is shown. */
  static uiTipInfoDialog: Node | null = null;
  /** Of the debug log, which tells every key. */
  static logLevel: LogLevel = 'debug';

  static override onLoad(): void {
    super.onLoad();
    mgrDebug.registerKeyboardListener();
    this.registerListeners({ MSG_SHOW_POINT_DEBUG_INFO: this.onMsgShowPointDebugInfo });
  }

  // --- keys

  // Asked of the input, which also knows when the window has lost a key.
  static get bPressedCtrl(): boolean {
    return input.isKeyDown('ctrl');
  }
  static get bPressedAlt(): boolean {
    return input.isKeyDown('alt');
  }
  static get bPressedShift(): boolean {
    return input.isKeyDown('shift');
  }

  static registerKeyboardListener(): void {
    app.events.on(KeyEvent.down, mgrDebug.onSystemKeyDown, mgrDebug);
    app.events.on(KeyEvent.up, mgrDebug.onSystemKeyUp, mgrDebug);
  }

  static onSystemKeyDown({ key }: KeyInput): void {
    if (MODIFIERS.includes(key)) return;
    const keyDesc = mgrDebug._genKeyDesc(key);
    mgrDebug.onKeyDown(keyDesc);
    getHost().log(mgrDebug.logLevel, `key down ${keyDesc}`);
    mgrDebug.sendMsg('MSG_ON_KEY_DOWN', keyDesc);
  }

  static onSystemKeyUp({ key }: KeyInput): void {
    if (MODIFIERS.includes(key)) return;
    const keyDesc = mgrDebug._genKeyDesc(key);
    getHost().log(mgrDebug.logLevel, `key up ${keyDesc}`);
    mgrDebug.sendMsg('MSG_ON_KEY_UP', keyDesc);
  }

  static _genKeyDesc(key: string): string {
    return [...MODIFIERS.filter((modifier) => input.isKeyDown(modifier)), key].join('_');
  }

  /** The developers' keys. */
  static onKeyDown(keyDesc: string): void {
    if (!IS_DEVELOPER_BUILD) return;
    if (keyDesc === 'ctrl_q') mgrDirector.warpSceneWithEffect('vDevTestScene');
    if (keyDesc === '1') showPhysics(true);
    if (keyDesc === '2') showPhysics(false);
  }

  // --- the statistics overlay

  static onMsgShowPointDebugInfo({ state }: { state: number }): void {
    mgrDebug.bShowStatisticsInfo = mgrSdk.bShowStatisticsInfo = !!state;
    if (state) {
      loadView(OVERLAY).then(mgrDebug._showOverlay);
      return;
    }
    mgrDebug.uiTipInfoDialog?.destroy();
    mgrDebug.uiTipInfoDialog = null;
  }

  /** The switch may have been thrown again while the overlay's code was on its way. */
  private static _showOverlay(): void {
    if (!mgrDebug.bShowStatisticsInfo || mgrDebug.uiTipInfoDialog?.isValid) return;
    const overlay = mgrDirector.createView(OVERLAY);
    mgrDebug.uiTipInfoDialog = overlay;
    if (overlay) mgrDirector.getRoot().addChild(overlay, Const.GLOBAL_ORDER_TIP);
  }

  // --- gifts

  static debugUnlockAll1(): void {
    for (const kind of UNLOCKED_KINDS) above.stage.setStageTypeUnlocked(kind);
    for (const kind of UNLOCKED_KINDS) above.stageKinds[kind]?.unlockAllStage();
  }

  static debugUnlockAll2(): void {
    above.tip.showMsgTip('加各种次数');
    for (const itemId of GRANTED_ITEMS) above.player.addItemAmount(itemId, GRANT, 'demo');
  }
}
