import { backOut, call, delay, fadeOut, getHost, Label, scaleTo, seq } from '@/engine';
import {
  bind,
  type EventTouchEx,
  type PreloadEntry,
  registerTouchHandler,
  StageType,
} from '@/framework';
import { TIP_VIDEO } from '@/level/dialogs/vGameTipDialog';
import { HudScene } from '@/level/scene/HudScene';
import { mgrStagePuzzle } from '@/player/progress/mgrStagePuzzle';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { IS_DEVELOPER_BUILD } from '@/shell/debug/mgrDebug';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { filesOf, getMapData, type PuzzleStage } from '../puzzleData';
import { Board } from '../table/Board';
import { fitSuitcase, shutLid } from '../table/Suitcase';
import { SOUND } from '../table/sounds';
import { Table } from '../table/Table';
import { Tray } from '../table/Tray';
import { exportFillMapItemData } from './exportFillMapItemData';
import { Hand } from './Hand';

interface PuzzleContext {
  stageId?: number;
  bFail?: boolean;
}

/** Seconds for a look at the full suitcase, and in which its lid falls shut. */
const ADMIRE = 0.75;
const SHUT = 0.55;

/** One suitcase to pack: won when no piece is left outside. */
export class vGamePuzzleScene extends HudScene<PuzzleContext> {
  labelTip = bind(Label);
  nodeTipParent = bind();
  nodeSuitcase = bind();
  nodeLid = bind();
  nodeMap = bind();
  nodeTexture = bind();
  nodeSmoke = bind();

  table: Table = null!;
  bGameEnd = false;
  /** A developer wants to lay out a solution without winning. */
  bSkipCheckEnd = false;
  /** The tip has been paid for. */
  bShowTip = false;

  get bOver(): boolean {
    return this.bGameEnd;
  }

  get stageId(): number {
    return this.context.stageId ?? 1;
  }

  getStageId(): number {
    return this.stageId;
  }

  get stage(): PuzzleStage {
    return mgrCfg.get_from_puzzle_stage_db(this.stageId)!;
  }

  override _getResourceName(): string {
    return 'scene/vGamePuzzleScene';
  }

  override _getPreloadRess(): PreloadEntry[] {
    return filesOf(this.stageId);
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { gameTipText, statisId } = this.stage;
    this.loadStage();
    this.uiFadeIn();
    this.labelLv.text = `第 ${this.stageId} 关`;
    this.labelTip.text = gameTipText;
    this.nodeTipParent.active = !!gameTipText;
    mgrSdk.statisOnStageStart(String(statisId), '开始关卡');
    this.registerListeners({
      MSG_AD_EVENT_SUCCESSD: this.onMsgAdEventSuccessd,
      MSG_ON_KEY_DOWN: this.onMsgKeyDown,
    });
  }

  override onDestroy(): void {
    super.onDestroy();
    if (this.stage) mgrSdk.statisOnStageLeft(this.stage.statisId);
  }

  loadStage(): void {
    const { stage } = this;
    const grid = getMapData(stage.mapId);
    getHost().log('log', '关卡数据', grid);
    const board = new Board(this.nodeMap, grid, 1);
    const tray = new Tray(this.nodeTexture, board.gridScale);
    fitSuitcase(this.nodeSuitcase, board);
    tray.loadTexture(stage.itemIds.flat(), stage.itemPosArr);
    this.table = new Table(board, tray, this.nodeSmoke, () => this.checkEnd());
    const hand = new Hand(this.table, stage);
    registerTouchHandler(this.nodeResource, (event) => {
      if (!this.bGameEnd) hand.onTouch(event);
    });
  }

  // --- the end

  checkEnd(): void {
    if (this.bSkipCheckEnd || this.bGameEnd) return;
    this.bGameEnd = this.table.isPacked;
    getHost().log('log', this.bGameEnd ? '拼图结束' : '尚未结束');
    if (!this.bGameEnd) return;
    const { stageId } = this;
    mgrStagePuzzle.passStage(stageId);
    mgrSound.play(SOUND.win);
    this._cheer();
    this.nodeTipParent.runAction(fadeOut(ADMIRE));
    this.runAction(
      seq(
        delay(ADMIRE),
        call(() => mgrSound.play(SOUND.lid)),
        shutLid(this.nodeLid, this.nodeSuitcase, SHUT),
        call(() => mgrDirector.openDialog('vGamePuzzleSucDialog', { stageId })),
      ),
    );
  }

  /** A wave runs through the suitcase, from left to right. */
  private _cheer(): void {
    const nodes = this.table.tray.texGridDataArr.map((piece) => piece.texGridNode);
    for (const [i, node] of nodes.sort((a, b) => a.x - b.x).entries()) {
      const wait = delay(0.15 + (0.3 * i) / nodes.length);
      node.runAction(seq(wait, scaleTo(0.1, 1.15), scaleTo(0.2, 1).ease(backOut)));
    }
  }

  // --- buttons and messages

  onTouchButtonRestart(event: EventTouchEx): void {
    if (!event.isClick() || this.bGameEnd) return;
    mgrSdk.statisOnStageEnd(String(this.stage.statisId), 0, '重来');
    mgrDirector.warpSceneWithEffect('vGamePuzzleScene', { stageId: this.stageId });
  }

  onTouchButtonStop(event: EventTouchEx): void {
    if (!event.isClick() || this.bGameEnd) return;
    mgrDirector.openDialog('vGamePauseDialog', {
      stageId: this.stageId,
      stageType: StageType.puzzle,
    });
  }

  onTouchButtonTip(event: EventTouchEx): void {
    if (!event.isClick() || this.bGameEnd) return;
    exportFillMapItemData(this.table.tray.texGridDataArr);
    mgrDirector.openDialog('vGamePuzzleTipDialog', {
      stageId: this.stageId,
      bShowTip: this.bShowTip,
    });
  }

  onMsgAdEventSuccessd({ adEventId }: { adEventId: string }): void {
    if (adEventId === TIP_VIDEO) this.bShowTip = true;
  }

  onMsgKeyDown(key: string): void {
    if (IS_DEVELOPER_BUILD && key === 'q') this.bSkipCheckEnd = true;
  }
}
