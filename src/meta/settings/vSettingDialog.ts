import { getHost, Label, type Node } from '@/engine';
import {
  bind,
  DialogBase,
  type EventTouchEx,
  registerTouchHandler,
  ScleableButton,
} from '@/framework';
import { mgrChannel } from '@/shell/mgrChannel';
import { mgrCop } from '@/shell/mgrCop';
import { mgrDirector } from '@/shell/mgrDirector';
import { mgrSdk } from '@/shell/mgrSdk';
import { mgrSound } from '@/shell/mgrSound';
import { mgrTip } from '@/shell/mgrTip';

/** Opens the developers' dialog. Empty where there is none. */
const DEBUG_CODE: string = import.meta.env.VITE_SETTING_DEBUG_CODE ?? '';
/** Swings of a finger that ask for it, each so many pixels past where the finger came down. */
const SWINGS = 20;
const SWING = 20;

/** Switches music, effects and recording. */
export class vSettingDialog extends DialogBase {
  buttonMusic = bind(ScleableButton, this.onTouchButtonMusic);
  buttonEffect = bind(ScleableButton, this.onTouchButtonEffect);
  buttonVideoRecord = bind(ScleableButton, this.onTouchButtonVideoRecord);
  buttonAdvancedSetting = bind(ScleableButton, this.onTouchButtonAdvancedSetting);
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  nodeSwitchOpenMusic = bind();
  nodeSwitchCloseMusic = bind();
  nodeSwitchOpenEffect = bind();
  nodeSwitchCloseEffect = bind();
  nodeSwitchOpenVideoRecord = bind();
  nodeSwitchCloseVideoRecord = bind();
  nodeVideoRecord = bind();
  labelKeFu = bind(Label);
  nodeBg = bind();

  private _bExpectsRight = true;
  private _swings = 0;
  private _bAsking = false;

  override _getResourceName(): string {
    return 'dialog/vSettingDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.buttonAdvancedSetting.node.active = mgrCop.getBooleanValue('b_advanced_settting');
    const contact = String(mgrCop.get('kefu_text') ?? '');
    this.labelKeFu.node.active = contact !== '' && contact !== '0';
    this.labelKeFu.text = contact;
    this.nodeVideoRecord.active = mgrChannel.haveVideoRecord();
    this._showSwitches();
    registerTouchHandler(this.nodeBg, this._onTouchBg, this);
    mgrTip.showJumpOtherGameBanner(this);
  }

  private _showSwitches(): void {
    turn(this.nodeSwitchOpenMusic, this.nodeSwitchCloseMusic, mgrSound.getMusicVolmue() > 0);
    turn(this.nodeSwitchOpenEffect, this.nodeSwitchCloseEffect, mgrSound.getEffectVolume() > 0);
    const bRecords = mgrChannel.getUserOpenVideoRecord();
    turn(this.nodeSwitchOpenVideoRecord, this.nodeSwitchCloseVideoRecord, bRecords);
  }

  onTouchButtonMusic(event: EventTouchEx): void {
    if (!event.isClick()) return;
    mgrSound.setMusicVomue(mgrSound.getMusicVolmue() > 0 ? 0 : 1);
    this._showSwitches();
  }

  onTouchButtonEffect(event: EventTouchEx): void {
    if (!event.isClick()) return;
    mgrSound.setEffectVolume(mgrSound.getEffectVolume() > 0 ? 0 : 1);
    this._showSwitches();
  }

  onTouchButtonVideoRecord(event: EventTouchEx): void {
    if (!event.isClick()) return;
    const bRecords = !mgrChannel.getUserOpenVideoRecord();
    mgrChannel.setUserOpenVideoRecord(bRecords);
    mgrTip.showMsgTip(bRecords ? '开启自动录制' : '关闭自动录制');
    this._showSwitches();
  }

  onTouchButtonAdvancedSetting(event: EventTouchEx): void {
    if (event.isClick()) mgrSdk.openAdvancedSetting();
  }

  onTouchButtonClose(event: EventTouchEx): void {
    if (event.isClick()) this.closeDialog();
  }

  // --- the developers' way in: a finger that swings left and right without lifting

  private _onTouchBg(event: EventTouchEx): void {
    if (event.name === 'began') {
      this._bExpectsRight = true;
      this._swings = 0;
      this._bAsking = false;
    } else if (event.name === 'moved') this._countSwing(event);
  }

  private _countSwing(event: EventTouchEx): void {
    const way = event.getLocation().x - event.getStartLocation().x;
    if (this._bExpectsRight ? way < -SWING : way > SWING) {
      this._bExpectsRight = !this._bExpectsRight;
      this._swings++;
      getHost().log('log', this._bExpectsRight ? 'turn right' : 'turn left', this._swings);
    }
    if (this._swings >= SWINGS && !this._bAsking && DEBUG_CODE) this._askForCode();
  }

  private _askForCode(): void {
    this._bAsking = true;
    const fOnConfirm = (text: string) => {
      if (text === DEBUG_CODE) mgrDirector.openDialog('vDebugInfoDialog');
      else this._bAsking = false;
    };
    mgrDirector.openDialog('vPromptInputConfirmDialog', { fOnConfirm });
  }
}

function turn(open: Node, closed: Node, bOn: boolean): void {
  open.active = bOn;
  closed.active = !bOn;
}
