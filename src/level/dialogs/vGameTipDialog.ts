import { call, delay, fadeTo, Label, Sprite, seq } from '@/engine';
import {
  bind,
  DialogBase,
  type EventTouchEx,
  type GameModel,
  ScleableButton,
  StageType,
} from '@/framework';
import { playNextStage } from '@/player/progress/playNextStage';
import { getStageRow, type StageRow, statisNameOf } from '@/player/progress/rows';
import { hasNextStage, stages } from '@/player/progress/stages';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrCop } from '@/shell/tables/mgrCop';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';

interface TipContext {
  stageId: number;
  stageType?: StageType;
  gameModel?: GameModel;
  /** The tip has been paid for already. */
  bShowTip?: boolean;
  /** The tip is shown; whoever has more to show does it now. */
  fOnSuc?: () => void;
}

export const TIP_VIDEO = 'video_vGameTipDialog_tip';
const JUMP_VIDEO = 'video_vGameTipDialog_jump_stage';

/** Seconds for which the way past the stage can't be hit: it comes where the player has just tapped for the tip. */
const PALE_TIME = 0.8;

/** First number of each kind's events in statistics; the tip is one more, the next stage two. */
const EVENT_IDS: Partial<Record<StageType, number>> = {
  [StageType.normal]: 50000,
  [StageType.girl]: 51000,
  [StageType.monster]: 52000,
  [StageType.difficulty]: 53000,
  [StageType.mirror]: 54000,
  [StageType.dfinder]: 55000,
  [StageType.line]: 56000,
  [StageType.pfinder]: 57000,
  [StageType.puzzle]: 58000,
  [StageType.word_game]: 59000,
};

/** Said where the level itself shows the tip. */
const SHOWN_IN_LEVEL: Partial<Record<StageType, string>> = {
  [StageType.line]: '已显示画线提示',
  [StageType.pfinder]: '已显示提示',
};

/** Chance is asked once: a button that shows a video costs one, and one that doesn't is free. */
class Offer {
  bVideo: boolean;

  constructor(private readonly _adEventId: string) {
    this.bVideo = mgrAd.preCheckAdNoCd(_adEventId);
  }

  /** Starts the video, whose reward comes as a message; without one the player has what he wants at once. */
  take(reward: () => void): void {
    if (this.bVideo && mgrAd.getAdEventRemainCount(this._adEventId) > 0) {
      mgrAd.triggerAdEvent(this._adEventId, null, true);
    } else reward();
  }

  report(): void {
    mgrSdk.statisVideoPointEvent(this._adEventId, 1);
  }
}

/** Sells a tip, and after it the way past the stage, for a video each. */
export class vGameTipDialog extends DialogBase<TipContext> {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  buttonTip = bind(ScleableButton, this.onTouchButtonTip);
  buttonNextStage = bind(ScleableButton, this.onTouchButtonNextStage);
  buttonSkip = bind(ScleableButton, this.onTouchButtonSkip);
  spriteAdIconTip = bind(Sprite);
  spriteAdIconNextStage = bind(Sprite);
  nodeTipPre = bind();
  nodeTip = bind();
  labelTip = bind(Label);

  private _tipOffer: Offer = null!;
  private _jumpOffer: Offer = null!;
  private _bJumped = false;

  constructor(context?: DialogBase<TipContext>['context']) {
    super(context);
    this.context.bImmediately = true;
  }

  override _getResourceName(): string {
    return 'dialog/vGameTipDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.fillData();
    this.registerListeners({ MSG_AD_EVENT_SUCCESSD: this.onMsgAdEventSuccessd });
  }

  get stageType(): StageType {
    return this.context.stageType ?? StageType.normal;
  }

  private get _row(): StageRow {
    return getStageRow(this.stageType, this.context.stageId)!;
  }

  /** Asks whether the player wants a tip. */
  fillData(): void {
    this.nodeTipPre.active = true;
    this.nodeTip.active = false;
    this.buttonSkip.node.active = false;
    this.buttonNextStage.node.active = false;
    for (const icon of [this.spriteAdIconTip, this.spriteAdIconNextStage]) {
      icon.loadSpriteFrame(mgrAd.getAdIconSpr());
    }
    if (this.context.bShowTip) this.doTip();
    else this._offerTip();
  }

  private _offerTip(): void {
    this._tipOffer = new Offer(TIP_VIDEO);
    const { bVideo } = this._tipOffer;
    this.spriteAdIconTip.node.active = bVideo;
    this.buttonTip.node.active = bVideo || mgrCop.getNumberValue('b_no_ad_tip') === 1;
    if (bVideo) this._tipOffer.report();
  }

  doTip(): void {
    const { tip, bCanSkip, type = 1 } = this._row;
    if (this.stageType === StageType.pfinder) {
      this.sendMsg(GameMsgStrs[GameMsgIds.getTipFromPFinder]);
    }
    this.context.fOnSuc?.();
    this.labelTip.text = tip || SHOWN_IN_LEVEL[this.stageType] || '';
    this.nodeTipPre.active = false;
    this.nodeTip.active = true;
    this.buttonTip.node.active = false;
    const bFree = !!bCanSkip && mgrCop.getNumberValue('b_can_skip_stage') === 1;
    this.buttonSkip.node.active = bFree;
    this._offerJump(!bFree && type === 1 && this._hasNext());
    for (const button of [this.buttonSkip, this.buttonNextStage]) startPale(button);
  }

  private _offerJump(bPossible: boolean): void {
    this._jumpOffer = new Offer(JUMP_VIDEO);
    const bOffered = bPossible && this._jumpOffer.bVideo;
    this.buttonNextStage.node.active = bOffered;
    this.spriteAdIconNextStage.node.active = bOffered;
    if (bOffered) this._jumpOffer.report();
  }

  private _hasNext(): boolean {
    const nextModel = stages[StageType.pfinder].getCurGameModel() + 1;
    return hasNextStage(this.stageType, this.context.stageId, nextModel);
  }

  /** This stage counts as won, and the next one opens. If that can't be had, the player may try again for nothing. */
  doJumpStage(): void {
    if (!this._bJumped) this._passStage();
    this._bJumped = true;
    this._jumpOffer.bVideo = false;
    this.spriteAdIconNextStage.node.active = false;
    playNextStage(this.stageType);
  }

  private _passStage(): void {
    const { stageId, gameModel } = this.context;
    stages[this.stageType].passStage(stageId);
    mgrSdk.statisOnStageEnd(statisNameOf(this._row, gameModel), 1, '跳关');
  }

  override onTouchButtonClose(event: EventTouchEx): void {
    if (!event.isClick() || this.bClosing) return;
    this.sendMsg(GameMsgStrs[GameMsgIds.pauseEnd]);
    this.closeDialog();
  }

  onTouchButtonTip(event: EventTouchEx): void {
    if (!event.isClick()) return;
    this._reportTap(1);
    this._tipOffer.take(() => this.doTip());
  }

  onTouchButtonNextStage(event: EventTouchEx): void {
    if (!event.isClick()) return;
    this._reportTap(2);
    this._jumpOffer.take(() => this.doJumpStage());
  }

  onTouchButtonSkip(event: EventTouchEx): void {
    if (event.isClick()) this.doJumpStage();
  }

  private _reportTap(button: 1 | 2): void {
    const { stageId, gameModel } = this.context;
    const text = gameModel === undefined ? String(stageId) : `${stageId}_${gameModel}`;
    const kind = EVENT_IDS[this.stageType];
    if (kind) mgrSdk.statisCommonEvent(kind + button, text);
  }

  onMsgAdEventSuccessd({ adEventId }: { adEventId: string }): void {
    if (adEventId === TIP_VIDEO) this.doTip();
    if (adEventId === JUMP_VIDEO) this.doJumpStage();
  }
}

function startPale(button: ScleableButton): void {
  const { node } = button;
  const wake = call(() => (button.enabled = true));
  button.enabled = false;
  node.opacity = 90;
  node.runAction(seq(delay(PALE_TIME), wake, fadeTo(0.2, 255)));
}
