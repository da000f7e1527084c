import { Label, type Node } from '@/engine';
import { ComponentBase, ScleableButton } from '@/framework';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrVideoRecorder } from '@/shell/bridge/mgrVideoRecorder';
import { mgrCop } from '@/shell/tables/mgrCop';

/** What the channel offers below a pause menu, whether that is the real one or a level's own. */
export class PauseOffers extends ComponentBase {
  buttonVideoRecord: Node = null!;
  buttonAddToDesk: Node = null!;
  buttonZQ: Node = null!;
  labelVideoRecord: Node = null!;
  labelKefu: Node = null!;

  override onLoad(): void {
    super.onLoad();
    onClick(this.buttonVideoRecord, () => mgrVideoRecorder.onButtonTapped());
    onClick(this.buttonAddToDesk, () => mgrSdk.installShortcut());
    onClick(this.buttonZQ, () => mgrSdk.openAdvancedSetting());
    this.labelKefu.getComponent(Label)!.text = String(mgrSdk.getCopByKey('s_kefu_text') ?? '');
    this.refreshVideoRecordState();
    this.refreshBtns();
    this.registerListeners({
      MSG_VIDEO_RECORDER_STATE_CHANGE: this.refreshVideoRecordState,
      MSG_SDK_INSTALL_SHORT_CUT_SUC: this.refreshBtns,
    });
  }

  refreshVideoRecordState(): void {
    this.labelVideoRecord.getComponent(Label)!.text = mgrVideoRecorder.getButtonText();
  }

  refreshBtns(): void {
    this.buttonVideoRecord.active = mgrChannel.canUseVideoRecord();
    this.buttonAddToDesk.active = mgrChannel.canInstallShortcut();
    this.buttonZQ.active = mgrCop.getNumberValue('b_advanced_setting') === 1;
  }
}

function onClick(button: Node, act: () => void): void {
  button.getComponent(ScleableButton)!.registerOnTouchCallback((event) => {
    if (event.isClick()) act();
  });
}
