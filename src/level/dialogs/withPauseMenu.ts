import { Label } from '@/engine';
import {
  bind,
  bindOptional,
  type EventTouchEx,
  ScleableButton,
  StageType,
  type ViewBase,
} from '@/framework';
import { stages } from '@/player/progress/stages';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrVideoRecorder } from '@/shell/bridge/mgrVideoRecorder';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { mgrCop } from '@/shell/tables/mgrCop';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';

// biome-ignore lint/suspicious/noExplicitAny: the compiler asks this of every class that is built upon
type ViewClass = abstract new (...args: any[]) => ViewBase;

/** A view with a `PauseMenu` in its prefab, whether that is the real one or a level's own. */
export function withPauseMenu<Base extends ViewClass>(base: Base) {
  abstract class WithPauseMenu extends base {
    buttonClose = bind(ScleableButton, this.onTouchButtonClose);
    buttonHome = bind(ScleableButton, this.onTouchButtonHome);
    buttonSound = bind(ScleableButton, this.onTouchButtonSound);
    nodeSoundOpen = bind();
    nodeSoundClose = bind();
    buttonVideoRecord = bind(ScleableButton, this.onTouchButtonVideoRecord);
    labelVideoRecord = bind(Label);
    buttonAddToDesk = bind(ScleableButton, this.onTouchButtonAddToDesk);
    buttonZQ = bind(ScleableButton, this.onTouchButtonZQ);
    buttonAdvActivity = bindOptional(ScleableButton, this.onTouchButtonAdvActivity);
    labelKefu = bind(Label);

    abstract onTouchButtonClose(event: EventTouchEx): void;

    override onResourceLoaded(): void {
      super.onResourceLoaded();
      this.labelKefu.text = String(mgrSdk.getCopByKey('s_kefu_text') ?? '');
      this.refreshSound();
      this.refreshVideoRecordState();
      this.refreshBtns();
      this.registerListeners({
        MSG_VIDEO_RECORDER_STATE_CHANGE: this.onMsgVideoRecorderStateChange,
        MSG_SDK_INSTALL_SHORT_CUT_SUC: this.onMsgSdkInstallShortCutSuc,
      });
    }

    refreshSound(): void {
      const bOn = mgrSound.getMusicVolmue() > 0;
      this.nodeSoundOpen.active = bOn;
      this.nodeSoundClose.active = !bOn;
    }

    onTouchButtonSound(event: EventTouchEx): void {
      if (!event.isClick()) return;
      const volume = mgrSound.getMusicVolmue() > 0 ? 0 : 1;
      mgrSound.setMusicVomue(volume);
      mgrSound.setEffectVolume(volume);
      this.refreshSound();
      this.sendMsg(GameMsgStrs[GameMsgIds.btnVoice]);
    }

    onTouchButtonHome(event: EventTouchEx): void {
      if (!event.isClick()) return;
      stages[StageType.iwanner].resetTempStageInfo();
      mgrDirector.warpSceneWithEffect('vHubScene');
    }

    // --- what the channel offers

    refreshVideoRecordState(): void {
      this.labelVideoRecord.text = mgrVideoRecorder.getButtonText();
    }

    refreshBtns(): void {
      this.buttonVideoRecord.node.active = mgrChannel.canUseVideoRecord();
      this.buttonAddToDesk.node.active = mgrChannel.canInstallShortcut();
      this.buttonZQ.node.active = mgrCop.getNumberValue('b_advanced_setting') === 1;
      if (!this.buttonAdvActivity) return;
      this.buttonAdvActivity.node.active = mgrCop.getNumberValue('b_open_adv_activity') === 1;
    }

    onMsgVideoRecorderStateChange(): void {
      this.refreshVideoRecordState();
    }

    onMsgSdkInstallShortCutSuc(): void {
      this.refreshBtns();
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

    onTouchButtonAdvActivity(event: EventTouchEx): void {
      if (event.isClick()) mgrDirector.openDialog('vAdvActivityDialog');
    }
  }
  return WithPauseMenu;
}
