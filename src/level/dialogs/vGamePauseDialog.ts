import { Label } from '@/engine';
import { bind, DialogBase, type EventTouchEx, ScleableButton, StageType, Tools } from '@/framework';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrVideoRecorder } from '@/shell/bridge/mgrVideoRecorder';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { DeveloperDoor } from '@/shell/kit/DeveloperDoor';
import { mgrSound } from '@/shell/sound/mgrSound';
import { mgrCop } from '@/shell/tables/mgrCop';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { stages } from '../scene/stages';

interface PauseContext {
  stageId: number;
  stageType?: StageType;
  /** For a level that is played while it rests: the dialog moves out of the way, and hardly dims it. */
  aside?: { y: number; scale: number };
}

/** Levels that go on behind this dialog: to touch them then is their trick. */
const PLAYED_IN_PAUSE = ['map009', 'map013'];
const THIN_SHADOW = 60;

/** The level rests: sound, the way home, and what else the channel offers. */
export class vGamePauseDialog extends DialogBase<PauseContext> {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  buttonHome = bind(ScleableButton, this.onTouchButtonHome);
  buttonSound = bind(ScleableButton, this.onTouchButtonSound);
  nodeSoundOpen = bind();
  nodeSoundClose = bind();
  buttonVideoRecord = bind(ScleableButton, this.onTouchButtonVideoRecord);
  labelVideoRecord = bind(Label);
  buttonAddToDesk = bind(ScleableButton, this.onTouchButtonAddToDesk);
  buttonZQ = bind(ScleableButton, this.onTouchButtonZQ);
  buttonAdvActivity = bind(ScleableButton, this.onTouchButtonAdvActivity);
  labelKefu = bind(Label);

  private readonly _developerDoor = new DeveloperDoor(import.meta.env.VITE_DEBUG_CODE);

  constructor(context?: DialogBase<PauseContext>['context']) {
    super(context);
    this.context.bImmediately = true;
  }

  override _getResourceName(): string {
    return 'dialog/vGamePauseDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    Object.assign(this.nodeResource, this.context.aside);
    this.refreshSound();
    this.refreshVideoRecordState();
    this.refreshBtns();
    if (this._isLevelPlayedOn()) Tools.unregisterTouchHandler(this.layerShadow);
    this.labelKefu.text = String(mgrSdk.getCopByKey('s_kefu_text') ?? '');
    Tools.registerTouchHandler(this.nodeResource, this.onTouchNodeBg, this);
    this.registerListeners({
      MSG_VIDEO_RECORDER_STATE_CHANGE: this.refreshVideoRecordState,
      MSG_SDK_INSTALL_SHORT_CUT_SUC: this.refreshBtns,
    });
  }

  override getShadowOpacity(): number {
    return this.context.aside ? THIN_SHADOW : super.getShadowOpacity();
  }

  private _isLevelPlayedOn(): boolean {
    const { stageId, stageType = StageType.normal, aside } = this.context;
    return !!aside || PLAYED_IN_PAUSE.includes(stages[stageType].getStageMapName(stageId));
  }

  refreshSound(): void {
    const bOn = mgrSound.getMusicVolmue() > 0;
    this.nodeSoundOpen.active = bOn;
    this.nodeSoundClose.active = !bOn;
  }

  refreshVideoRecordState(): void {
    this.labelVideoRecord.text = mgrVideoRecorder.getButtonText();
  }

  refreshBtns(): void {
    this.buttonVideoRecord.node.active = mgrChannel.canUseVideoRecord();
    this.buttonAddToDesk.node.active = mgrChannel.canInstallShortcut();
    this.buttonZQ.node.active = mgrCop.getNumberValue('b_advanced_setting') === 1;
    this.buttonAdvActivity.node.active = mgrCop.getNumberValue('b_open_adv_activity') === 1;
  }

  onTouchButtonHome(event: EventTouchEx): void {
    if (!event.isClick()) return;
    stages[StageType.iwanner].resetTempStageInfo();
    mgrDirector.warpSceneWithEffect('vHubScene');
  }

  onTouchButtonSound(event: EventTouchEx): void {
    if (!event.isClick()) return;
    const volume = mgrSound.getMusicVolmue() > 0 ? 0 : 1;
    mgrSound.setMusicVomue(volume);
    mgrSound.setEffectVolume(volume);
    this.refreshSound();
    this.sendMsg(GameMsgStrs[GameMsgIds.btnVoice]);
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

  onTouchNodeBg(event: EventTouchEx): void {
    this._developerDoor.onTouch(event);
  }
}
