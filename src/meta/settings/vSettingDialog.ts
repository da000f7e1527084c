import { Label, type Node } from '@/engine';
import {
  bind,
  DialogBase,
  type EventTouchEx,
  registerTouchHandler,
  ScleableButton,
} from '@/framework';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { DeveloperDoor } from '@/shell/debug/DeveloperDoor';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { mgrCop } from '@/shell/tables/mgrCop';
import { mgrTip } from '@/shell/tips/mgrTip';
import { STRIP_ROOM } from '../promotion/vGuessYouLike';

/** Pixels from one row to the next. */
const ROW = 84;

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
  nodeRows = bind();
  nodeTop = bind();

  private readonly _developerDoor = new DeveloperDoor(import.meta.env.VITE_SETTING_DEBUG_CODE);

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
    this._fitCard();
    if (mgrChannel.canGameInterPush3()) this._makeRoom();
    registerTouchHandler(this.nodeBg, this._onTouchBg, this);
    mgrTip.showJumpOtherGameBanner(this);
  }

  /** The card is made for two rows; for each one more it grows. */
  private _fitCard(): void {
    const { nodeBg, nodeRows, nodeTop, labelKeFu } = this;
    const more = nodeRows.children.filter(({ active }) => active).length - 2;
    nodeBg.height += more * ROW;
    nodeTop.y += (more * ROW) / 2;
    labelKeFu.node.y -= (more * ROW) / 2;
  }

  /** For the other games below: a tall card gets smaller, and its top stays where it is. */
  private _makeRoom(): void {
    const { nodeBg } = this;
    const missing = STRIP_ROOM - (mgrDirector.height - nodeBg.height) / 2;
    if (missing <= 0) return;
    nodeBg.scale = 1 - missing / nodeBg.height;
    nodeBg.y = missing / 2;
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

  private _onTouchBg(event: EventTouchEx): void {
    this._developerDoor.onTouch(event);
  }
}

function turn(open: Node, closed: Node, bOn: boolean): void {
  open.active = bOn;
  closed.active = !bOn;
}
