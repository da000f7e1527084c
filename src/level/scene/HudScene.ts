import { call, Label, seq, until } from '@/engine';
import {
  bind,
  type DialogBase,
  type EventTouchEx,
  LifeCycleMonitor,
  SceneBase,
  ScleableButton,
} from '@/framework';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrVideoRecorder } from '@/shell/bridge/mgrVideoRecorder';
import { mgrSound } from '@/shell/sound/mgrSound';
import { StageClock } from '../stageTime';
import { dropIn, popIn, popOut, popUpForAWhile } from './hudEntrance';
import { isBehindDialog } from './isBehindDialog';
import { findRoom } from './TipAlert';

const MUSIC = 1;
/** Stages that begin with a hint at the tip button. */
const HINTED_STAGES = [1, 4];
/** Seconds in which buttons come in and everybody finds his feet, even behind a guide that opens with the stage. */
const ENTRANCE = 1;

/** A scene in which stages are played, with or without a level: its `Hud`, its music, and the channel's film of it. */
export abstract class HudScene<Context extends { bFail?: boolean }> extends SceneBase<Context> {
  buttonRestart = bind(ScleableButton, this.onTouchButtonRestart);
  buttonStop = bind(ScleableButton, this.onTouchButtonStop);
  buttonTip = bind(ScleableButton, this.onTouchButtonTip);
  nodeBtnRestart = bind();
  nodeBtnStop = bind();
  nodeBtnTip = bind();
  node3 = bind();
  nodeLv = bind();
  labelLv = bind(Label);
  nodeTipAlert = bind();
  nodeBg = bind();
  node4399 = bind();

  /** Won, or lost and the player has seen how. */
  abstract get bOver(): boolean;
  abstract getStageId(): number;
  abstract onTouchButtonRestart(event: EventTouchEx): void;
  abstract onTouchButtonTip(event: EventTouchEx): void;
  abstract onTouchButtonStop(event: EventTouchEx): void;

  override onResourceLoaded(): void {
    this.addComponent(StageClock);
    // Some dialogs open together with the stage.
    this.registerListeners({ MSG_DIALOG_ONLOAD: ({ dialog }) => this._restBehind(dialog) });
    super.onResourceLoaded();
    mgrSound.play(MUSIC);
    this.node4399.active = mgrChannel._is4399Watermark;
    if (mgrChannel.canUseVideoRecord()) mgrVideoRecorder.tryStartRecordGameVideo();
  }

  /** Nobody loses while he reads, types or watches a video, nor misses how he has lost. What is over goes on. */
  private _restBehind(dialog: DialogBase): void {
    if (!dialog.stopsStage()) return;
    const rest = () => {
      if (dialog.isValid && !this.bOver)
        dialog.addComponent(LifeCycleMonitor, { fOnDestroy: this.rest() });
    };
    const hasEntered = () => this.getComponent(StageClock)!.age >= ENTRANCE;
    if (hasEntered()) rest();
    else this.runAction(seq(until(hasEntered), call(rest)));
  }

  /** Who lifts his finger from a button when the stage has just been won under it doesn't mean it any more. */
  protected _heeds(event: EventTouchEx): boolean {
    return event.isClick() && !isBehindDialog();
  }

  uiFadeIn(): void {
    dropIn(this.nodeLv);
    popIn([this.nodeBtnTip, this.nodeBtnRestart, this.nodeBtnStop], 0.2);
    this.nodeTipAlert.active = this.nodeBtnTip.active && this._isTipHinted();
    if (!this.nodeTipAlert.active) return;
    const mayHint = () => this._mayHint();
    popUpForAWhile(this.nodeTipAlert, mayHint, () => findRoom(this.nodeTipAlert));
  }

  /** Nothing lies over a win. */
  uiFadeOut(): void {
    popOut([this.nodeLv, this.nodeBtnTip, this.nodeBtnRestart, this.nodeBtnStop]);
    this.nodeTipAlert.active = false;
  }

  _isTipHinted(): boolean {
    return !!this.context.bFail || HINTED_STAGES.includes(this.getStageId());
  }

  /** Now, since nothing else is to be read or seen first. */
  protected _mayHint(): boolean {
    return !isBehindDialog();
  }
}
