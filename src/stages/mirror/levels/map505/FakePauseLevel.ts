import { Label } from '@/engine';
import { bind, type EventTouchEx, ScleableButton } from '@/framework';
import { HudLevel } from '@/level/bases/HudLevel';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrVideoRecorder } from '@/shell/bridge/mgrVideoRecorder';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { mgrCop } from '@/shell/tables/mgrCop';

/** The pause button opens a `PauseMenu` that belongs to the level. It pauses nothing; all but its sound button work. */
export abstract class FakePauseLevel extends HudLevel {
  nodePauseDialog = bind();
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  buttonHome = bind(ScleableButton, this.onTouchButtonHome);
  buttonSound = bind(ScleableButton, this.onTouchButtonSound);
  buttonVideoRecord = bind(ScleableButton, this.onTouchButtonVideoRecord);
  buttonAddToDesk = bind(ScleableButton, this.onTouchButtonAddToDesk);
  buttonZQ = bind(ScleableButton, this.onTouchButtonZQ);
  labelVideoRecord = bind(Label);
  labelKefu = bind(Label);
  nodeSoundOpen = bind();
  nodeSoundClose = bind();

  abstract onTouchButtonSound(event: EventTouchEx): void;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.labelKefu.text = String(mgrSdk.getCopByKey('s_kefu_text') ?? '');
    this.refreshSound();
    this.refreshVideoRecordState();
    this.refreshBtns();
    this.registerListeners({
      MSG_VIDEO_RECORDER_STATE_CHANGE: this.refreshVideoRecordState,
      MSG_SDK_INSTALL_SHORT_CUT_SUC: this.refreshBtns,
    });
  }

  refreshSound(): void {
    this.nodeSoundOpen.active = mgrSound.getMusicVolmue() > 0;
    this.nodeSoundClose.active = !this.nodeSoundOpen.active;
  }

  refreshVideoRecordState(): void {
    this.labelVideoRecord.text = mgrVideoRecorder.getButtonText();
  }

  refreshBtns(): void {
    this.buttonVideoRecord.node.active = mgrChannel.canUseVideoRecord();
    this.buttonAddToDesk.node.active = mgrChannel.canInstallShortcut();
    this.buttonZQ.node.active = mgrCop.getNumberValue('b_advanced_setting') === 1;
  }

  override onTouchNodeStop(event: EventTouchEx): void {
    if (event.isClick()) this.nodePauseDialog.active = true;
  }

  onTouchButtonClose(event: EventTouchEx): void {
    if (event.isClick()) this.nodePauseDialog.active = false;
  }

  onTouchButtonHome(event: EventTouchEx): void {
    if (event.isClick()) mgrDirector.warpSceneWithEffect('vHubScene');
  }

  onTouchButtonVideoRecord(event: EventTouchEx): void {
    if (event.isClick()) mgrVideoRecorder.onButtonTapped();
  }

  onTouchButtonAddToDesk(event: EventTouchEx): void {
    if (event.isClick()) mgrSdk.installShortcut();
  }

  onTouchButtonZQ(event: EventTouchEx): void {
    if (event.isClick()) mgrSdk.openAdvancedSetting();
  }
}
