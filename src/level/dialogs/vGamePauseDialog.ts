import { bind, DialogBase, type EventTouchEx, ScleableButton, StageType, Tools } from '@/framework';
import { stages } from '@/player/progress/stages';
import { DeveloperDoor } from '@/shell/debug/DeveloperDoor';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { mgrCop } from '@/shell/tables/mgrCop';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { withPauseMenu } from './withPauseMenu';

interface PauseContext {
  stageId: number;
  stageType?: StageType;
  /** For a level that is played while it rests: the dialog moves out of the way, and hardly dims it. */
  aside?: { x?: number; y: number; scale: number };
}

/** Levels that go on behind this dialog: to touch them then is their trick. */
const PLAYED_IN_PAUSE = ['map009', 'map013'];
/** Its pause button is a socket, and has power all the time. */
const POWERED_IN_PAUSE = 'map133';
const THIN_SHADOW = 60;

/** The level rests: sound, the way home, and what else the channel offers. */
export class vGamePauseDialog extends withPauseMenu(DialogBase<PauseContext>) {
  buttonAdvActivity = bind(ScleableButton, this.onTouchButtonAdvActivity);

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
    if (this._isLevelPlayedOn) Tools.unregisterTouchHandler(this.layerShadow);
    Tools.registerTouchHandler(this.nodeResource, this.onTouchNodeBg, this);
  }

  override refreshBtns(): void {
    super.refreshBtns();
    this.buttonAdvActivity.node.active = mgrCop.getNumberValue('b_open_adv_activity') === 1;
  }

  override getShadowOpacity(): number {
    return this.context.aside ? THIN_SHADOW : super.getShadowOpacity();
  }

  override stopsStage(): boolean {
    return !this._isLevelPlayedOn && this._mapName !== POWERED_IN_PAUSE;
  }

  private get _mapName(): string {
    const { stageId, stageType = StageType.normal } = this.context;
    return stages[stageType].getStageMapName(stageId);
  }

  private get _isLevelPlayedOn(): boolean {
    return !!this.context.aside || PLAYED_IN_PAUSE.includes(this._mapName);
  }

  override onTouchButtonHome(event: EventTouchEx): void {
    if (event.isClick()) stages[StageType.iwanner].resetTempStageInfo();
    super.onTouchButtonHome(event);
  }

  onTouchButtonSound(event: EventTouchEx): void {
    if (!event.isClick()) return;
    const volume = mgrSound.getMusicVolmue() > 0 ? 0 : 1;
    mgrSound.setMusicVomue(volume);
    mgrSound.setEffectVolume(volume);
    this.refreshSound();
    this.sendMsg(GameMsgStrs[GameMsgIds.btnVoice]);
  }

  onTouchButtonAdvActivity(event: EventTouchEx): void {
    if (event.isClick()) mgrDirector.openDialog('vAdvActivityDialog');
  }

  onTouchNodeBg(event: EventTouchEx): void {
    this._developerDoor.onTouch(event);
  }
}
