import { Label, type Node } from '@/engine';
import { ComponentBase, ScleableButton, ViewBase } from '@/framework';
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
    this._onClick('buttonVideoRecord', () => mgrVideoRecorder.onButtonTapped());
    this._onClick('buttonAddToDesk', () => mgrSdk.installShortcut());
    this._onClick('buttonZQ', () => mgrSdk.openAdvancedSetting());
    this.labelKefu.getComponent(Label)!.text = String(mgrSdk.getCopByKey('s_kefu_text') ?? '');
    this.refreshVideoRecordState();
    this.refreshBtns();
    this.registerListeners({
      MSG_VIDEO_RECORDER_STATE_CHANGE: this.refreshVideoRecordState,
      MSG_SDK_INSTALL_SHORT_CUT_SUC: this.refreshBtns,
    });
  }

  private _onClick(
    member: 'buttonVideoRecord' | 'buttonAddToDesk' | 'buttonZQ',
    act: () => void,
  ): void {
    this[member].getComponent(ScleableButton)!.registerOnTouchCallback((event) => {
      if (!event.isClick()) return;
      viewAround(this.node)?.staticsButtonClick(member);
      act();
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

function viewAround(node: Node): ViewBase | null {
  for (let at = node.parent; at; at = at.parent) if (at instanceof ViewBase) return at;
  return null;
}
