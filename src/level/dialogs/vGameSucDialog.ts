import {
  bind,
  type EventTouchEx,
  type GameModel,
  ScleableButton,
  StageType,
  Tools,
} from '@/framework';
import { openChooser } from '@/player/progress/kinds';
import { fetchNextStage, playNextStage } from '@/player/progress/playNextStage';
import { getStageRow, statisNameOf } from '@/player/progress/rows';
import { hasNextStage, stages } from '@/player/progress/stages';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { createView } from '@/shell/frame/createView';
import { mgrGame } from '../mgrGame';
import { SucDialog, WON } from './SucDialog';

interface SucContext {
  stageId: number;
  stageType?: StageType;
  gameModel?: GameModel;
}

const SPECIAL = '神龙召唤成功！\n给你新的一年许个愿望吧！';

/** The level is won: on to the next one. */
export class vGameSucDialog extends SucDialog<SucContext> {
  buttonGoOnSpecial = bind(ScleableButton, this.onTouchButtonGoOnSpecial);
  nodeTitleBar = bind();
  nodeTouchMask = bind();

  override _getResourceName(): string {
    return 'dialog/vGameSucDialog';
  }

  get stageType(): StageType {
    return this.context.stageType ?? StageType.normal;
  }

  init(): void {
    const { stageId, gameModel } = this.context;
    const row = getStageRow(this.stageType, stageId)!;
    mgrSdk.statisOnStageEnd(statisNameOf(row, gameModel), 1, '成功');
    const bCounted = row.type === 1;
    const bNext = bCounted && this._hasNext();
    if (bNext) fetchNextStage(this.stageType);
    this.buttonGoOn.node.active = bNext;
    this.buttonGoOnSpecial.node.active = !bNext;
    const wonText = this.stageType === StageType.word_game ? row.sucText : WON;
    this.labelContent.text = (bCounted ? wonText : SPECIAL) ?? WON;
    this._showEnergy();
    const unlock = () => void (this.nodeTouchMask.active = false);
    unlock();
    this.registerListeners({ MSG_WARP_SCENE_ABANDONED: unlock });
  }

  private _hasNext(): boolean {
    const nextModel = stages[StageType.pfinder].getCurGameModel();
    return hasNextStage(this.stageType, this.context.stageId, nextModel);
  }

  private _showEnergy(): void {
    const titleBar = mgrGame.isOpenEnergy() && createView('vTitleBar', { bHideRecorver: true });
    if (titleBar) this.nodeTitleBar.addChild(titleBar);
  }

  // --- on to the next stage

  doGoOn(): void {
    if (!mgrGame.isOpenEnergy()) {
      this.doRealGoOn();
      return;
    }
    if (!mgrGame.tryTakeOffEnergy()) return;
    this.nodeTouchMask.active = true;
    const place = Tools.getNodeWorldPosAR(this.buttonGoOn.node);
    mgrGame.playTakeOffEnergy(place, () => this.doRealGoOn());
  }

  doRealGoOn(): void {
    playNextStage(this.stageType);
  }

  /** Back to where stages of this kind are chosen. */
  onTouchButtonGoOnSpecial(event: EventTouchEx): void {
    if (!event.isClick()) return;
    const { stageType } = this;
    mgrDirector.warpSceneWithEffect('vHubScene', {}, () => openChooser(stageType));
  }

  /** Who has paid already is on his way. */
  override onMsgEnergyAdd(): void {
    if (!this.nodeTouchMask.active) super.onMsgEnergyAdd();
  }
}
