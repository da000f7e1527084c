import { DialogBase, type EventTouchEx, StageType, Tools } from '@/framework';
import { stages } from '@/player/progress/stages';
import { DeveloperDoor } from '@/shell/debug/DeveloperDoor';
import { withPauseMenu } from './withPauseMenu';

interface PauseContext {
  stageId: number;
  stageType?: StageType;
}

/** Levels that go on behind this dialog: to touch them then is their trick. */
const PLAYED_IN_PAUSE = ['map009', 'map013'];
/** Its pause button is a socket, and has power all the time. */
const POWERED_IN_PAUSE = 'map133';

/** The level rests: sound, the way home, and what else the channel offers. */
export class vGamePauseDialog extends withPauseMenu(DialogBase<PauseContext>) {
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
    if (this._isLevelPlayedOn) Tools.unregisterTouchHandler(this.layerShadow);
    Tools.registerTouchHandler(this.nodeResource, this.onTouchNodeBg, this);
  }

  override stopsStage(): boolean {
    return !this._isLevelPlayedOn && this._mapName !== POWERED_IN_PAUSE;
  }

  private get _mapName(): string {
    const { stageId, stageType = StageType.normal } = this.context;
    return stages[stageType].getStageMapName(stageId);
  }

  private get _isLevelPlayedOn(): boolean {
    return PLAYED_IN_PAUSE.includes(this._mapName);
  }

  onTouchNodeBg(event: EventTouchEx): void {
    this._developerDoor.onTouch(event);
  }
}
