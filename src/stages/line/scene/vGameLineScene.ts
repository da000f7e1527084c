import { app, call, fadeOut, Label, on, seq } from '@/engine';
import { bind, type EventTouchEx, StageType } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { StageScene, type StageSceneContext } from '@/level/scene/StageScene';
import { showLevelTip } from '@/level/showLevelTip';
import { GO_ON } from '@/level/startOver';
import { mgrStageLine } from '@/player/progress/mgrStageLine';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCop } from '@/shell/tables/mgrCop';
import type { LineLevel } from '../kit/LineLevel';
import { HOT_GAME_GRID, openAfterGrids, PASS_GRID } from './openAfterGrids';

interface LineSceneContext extends StageSceneContext {
  /** Only handed on: drawing costs nothing. */
  bDrawCostEnergy?: boolean;
  /** The player has the hint, and keeps it until the stage is won: it may have come when he had no stroke left. */
  bHint?: boolean;
}

/** Seconds in which the hero takes his leave after a win. */
const FADE = 0.5;
/** Seconds for which a loss is seen before the next attempt, and at most while words are open. */
const AFTERMATH = { seen: 1.2, read: 2.2 };

/** Hosts one attempt at a line stage. It has no pads: all that the player can do is draw. */
export class vGameLineScene extends StageScene<LineSceneContext> {
  labelTime = bind(Label);
  nodeLineParent = bind();
  nodePhysicLine = bind();
  nodeMask = bind();
  /** Holds what is being said. */
  nodeWords = bind();

  declare _map: LineLevel;

  override _getResourceName(): string {
    return 'scene/vGameLineScene';
  }

  get stageType(): StageType {
    return StageType.line;
  }

  init(): void {
    const { stageId } = this.context;
    this.nodeMask.active = false;
    this.labelLv.text = `第${stageId}关`;
    const { nodePhysicLine: physicLineNode, labelTime } = this;
    if (!this._createMap({ physicLineNode, labelTime })) return;
    this.nodeBtnTip.active &&= !!this._map.nodeTips;
    if (this.context.bHint) this._map.waitResourceLoaded(() => this._map.showTips());
    mgrSdk.statisOnStageStart(this._statisName, '开始关卡');
    this._openGrids();
    this.uiFadeIn();
    mgrDirector.preloadRess(
      [{ assetType: 'prefab', path: 'view/dialog/vGameLineSucDialog' }],
      () => {},
    );
    mgrStageLine.tryAlertPart(stageId);
  }

  /** What the next one is to know of this attempt. */
  private get _nextAttempt(): LineSceneContext {
    const { stageId, bHint } = this.context;
    return { stageId, bHint };
  }

  // --- buttons

  onTouchButtonRestart(event: EventTouchEx): void {
    if (!this._heeds(event)) return;
    const { bDrawCostEnergy } = this.context;
    this.sendMsg(GameMsgStrs[GameMsgIds.btnRestart]);
    mgrSdk.statisOnStageEnd(this._statisName, 0, '重来');
    mgrDirector.warpSceneWithEffect('vGameLineScene', { ...this._nextAttempt, bDrawCostEnergy });
  }

  onTouchButtonTip(event: EventTouchEx): void {
    if (!this._heeds(event)) return;
    if (this._bEndRoom) {
      showLevelTip('此关没有提示！');
      return;
    }
    mgrDirector.openDialog('vGameTipDialog', {
      stageId: this.context.stageId,
      stageType: this.stageType,
      bShowTip: this.context.bHint,
      fOnSuc: () => {
        this.context.bHint = true;
        this._map.showTips();
      },
    });
  }

  // --- the end

  onMsgGameEnd(): void {
    if (this._bEnd) return;
    this._bEnd = true;
    this._closeDialogs();
    // At once: who starts anew while the hero fades has won all the same.
    mgrStageLine.passStage(this.context.stageId);
    app.events.emit(GO_ON);
    this._map.stopCountdown();
    if (!this._map.bFadeOutRole) {
      this.enterSuc();
      return;
    }
    // The level may stop what the hero does, but not the way to the dialog.
    this.runAction(
      seq(
        on(this._map.nodeRole, fadeOut(FADE)),
        call(() => this.enterSuc(FADE)),
      ),
    );
  }

  /** @param seen seconds since the win */
  enterSuc(seen = 0): void {
    const { stageId } = this.context;
    this.uiFadeOut();
    openAfterGrids([PASS_GRID, HOT_GAME_GRID], 'vGameLineSucDialog', { stageId, seen });
  }

  onMsgGameDead(): void {
    if (this._bEnd) return;
    this._bEnd = true;
    this._map._role?.leftEnd();
    this._map._role?.rightEnd();
    this._map.stopCountdown();
    mgrSdk.statisOnStageEnd(this._statisName, 0, '失败');
    if (mgrCop.getNumberValue('b_use_game_fail_dialog') === 1) {
      openAfterGrids([HOT_GAME_GRID], 'vGameLineFailDialog', this._nextAttempt);
      return;
    }
    const { seen, read } = AFTERMATH;
    const end = (lost: number) => lost + (this.nodeWords.children.length > 0 ? read : seen);
    this._whenSeen(end, () => {
      mgrDirector.warpSceneWithEffect('vGameLineScene', { ...this._nextAttempt, bFail: true });
    });
  }
}
