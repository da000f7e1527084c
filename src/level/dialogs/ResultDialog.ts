import { call, delay, Label, seq } from '@/engine';
import { bind, Const, DialogBase, type EventTouchEx, ScleableButton, ViewBase } from '@/framework';
import { mgrBannerInt } from '@/shell/ads/mgrBannerInt';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCop } from '@/shell/tables/mgrCop';
import { mgrGame } from '../mgrGame';

/** Pixels by which the content makes room at the top. */
const LOW = 140;

/** What all dialogs at the end of an attempt have in common: their place, the way home, and the other games beside them. */
export abstract class ResultDialog<
  Context extends { stageId: number },
> extends DialogBase<Context> {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  labelContent = bind(Label);
  nodeWhole = bind();
  nodeBg = bind();
  nodeSimple = bind();

  /** The content sits low and the banner stays away. */
  _bToBottom = false;

  constructor(context?: DialogBase<Context>['context']) {
    super(context);
    this.context.bImmediately = true;
  }

  /** Fills what is this kind's own. */
  abstract init(): void;

  /** Where the content sits is settled before anybody hears of the dialog and places a banner for it. */
  override onLoad(): void {
    this._decidePlace();
    super.onLoad();
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
    this.refreshWhole();
    if (mgrChannel.canGameInterPush1(3)) mgrSdk.openGrid(0.01, 0.9, 'game_left_list', 'list');
  }

  override onDestroy(): void {
    super.onDestroy();
    mgrSdk.closeGridAd('list');
  }

  override onTouchButtonClose(event: EventTouchEx): void {
    if (event.isClick()) mgrDirector.warpSceneWithEffect('vHubScene');
  }

  // --- place

  private _decidePlace(): void {
    const [bToBottom, bRecover] = mgrGame.getGameSucToBottomInfo();
    const wait = mgrCop.getNumberValue('game_suc_recover_delay');
    this._bToBottom = bToBottom && (!bRecover || wait > 0);
    if (this._bToBottom && bRecover)
      this.runAction(
        seq(
          delay(wait),
          call(() => this._rise()),
        ),
      );
    if (this._bToBottom) mgrBannerInt.addCustomDisableBannerViewName(this.getDialogName());
    else mgrBannerInt.removeCustomDisableBannerViewName(this.getDialogName());
  }

  /** Tells once more that the dialog has opened, so that it gets the banner it went without. */
  private _rise(): void {
    this._bToBottom = false;
    mgrBannerInt.removeCustomDisableBannerViewName(this.getDialogName());
    this.sendMsg('MSG_DIALOG_ONLOAD', {
      viewName: this.getDialogName(),
      dialog: this,
      customUuid: this.getNodeCustomUuid(),
      zIndex: this.context.globalDialogzIndex ?? Const.GLOBAL_ORDER_DIALOG,
      bDisableInt: this.context.bDisableInt ?? false,
    });
    this.refreshWhole();
  }

  @ViewBase.requireResourceLoaded
  refreshWhole(): void {
    this.nodeWhole.y = this._bToBottom ? -LOW : 0;
  }
}
