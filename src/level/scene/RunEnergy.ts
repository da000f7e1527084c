import type { Label, Node } from '@/engine';
import { StageType } from '@/framework';
import type { StageRow } from '@/player/progress/rows';
import { stages } from '@/player/progress/stages';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrDirector } from '@/shell/director/mgrDirector';

const VIDEO = 'video_vStageIWannerEnergyAddDialog';

interface RunScene {
  nodeEnergy: Node;
  labelEnergy: Label;
  readonly stageType: StageType;
  readonly _row: StageRow;
}

/** What a climber has left of his run: each fall costs one, and a video gives more. Not every climb counts it. */
export class RunEnergy {
  constructor(private readonly _scene: RunScene) {}

  private get _isCounted(): boolean {
    const { stageType, _row } = this._scene;
    return stageType === StageType.iwanner && !!_row?.bUseEnergy;
  }

  show(): void {
    const { nodeEnergy, labelEnergy } = this._scene;
    nodeEnergy.active = this._isCounted;
    if (nodeEnergy.active) labelEnergy.text = `x${stages[StageType.iwanner].tempStageInfo.energy}`;
  }

  /** False when it was the last one and more can be had. Where it can't, the run begins anew. */
  spend(): boolean {
    if (!this._isCounted) return true;
    const run = stages[StageType.iwanner];
    run.tempStageInfo.energy = Math.max(0, run.tempStageInfo.energy - 1);
    this.show();
    if (run.tempStageInfo.energy > 0) return true;
    if (mgrAd.preCheckCanTriggerAdEvent(VIDEO)) return false;
    run.resetTempStageInfo();
    return true;
  }

  /** He goes on with more, or from the start. */
  offer(goOn: () => void): void {
    mgrDirector.openDialog('vStageIWannerEnergyAddDialog', {
      fOnEnergyAddSuc: () => {
        this.show();
        goOn();
      },
      fOnCancel: () => {
        stages[StageType.iwanner].resetTempStageInfo();
        goOn();
      },
    });
  }
}
