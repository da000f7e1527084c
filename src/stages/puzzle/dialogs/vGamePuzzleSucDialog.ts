import { bind, StageType } from '@/framework';
import { SucDialog, WON } from '@/level/dialogs/SucDialog';
import { mgrStagePuzzle } from '@/player/progress/mgrStagePuzzle';
import { playNextStage } from '@/player/progress/playNextStage';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { ITEM } from '../items';

/** He looks out behind the shut lid. */
const PACKED = { x: -88, y: -14, scale: 1.1 };

/** The suitcase is packed. */
export class vGamePuzzleSucDialog extends SucDialog<{ stageId: number }> {
  nodeQuibbet = bind();
  nodeWarns = bind();

  override _getResourceName(): string {
    return 'dialog/vGamePuzzleSucDialog';
  }

  /** He has seen the lid close. */
  override get glance(): number {
    return 0;
  }

  init(): void {
    const { stageId } = this.context;
    const stage = mgrCfg.get_from_puzzle_stage_db(stageId);
    if (!stage) return;
    mgrSdk.statisOnStageEnd(String(stage.statisId), 1, '成功');
    this.buttonGoOn.node.active = stageId !== mgrStagePuzzle.getCurMaxStageId();
    this.labelContent.text = WON;
    if (stage.itemIds.flat().includes(ITEM.quibbet)) this._packHim();
  }

  private _packHim(): void {
    Object.assign(this.nodeQuibbet, PACKED);
    this.nodeWarns.active = true;
  }

  doGoOn(): void {
    playNextStage(StageType.puzzle);
  }
}
