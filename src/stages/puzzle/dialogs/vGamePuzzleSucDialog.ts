import type { Node } from '@/engine';
import { bind, StageType } from '@/framework';
import { SucDialog, WON } from '@/level/dialogs/SucDialog';
import { mgrStagePuzzle } from '@/player/progress/mgrStagePuzzle';
import { playNextStage } from '@/player/progress/playNextStage';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { ITEM } from '../items';

/** Looks out behind the shut lid. */
const PACKED = { x: -88, y: -14, scale: 1.1 };
/** The group in `puzzle_item_db` with all his poses. */
const QUIBBETS = 2;
const FLOWERS: readonly number[] = [ITEM.sulkingFlower, ITEM.sleeplessFlower];

/** The suitcase is packed. */
export class vGamePuzzleSucDialog extends SucDialog<{ stageId: number }> {
  nodeQuibbet = bind();
  nodeFlower = bind();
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
    const items = stage.itemIds.flat();
    const { nodeQuibbet: quibbet, nodeFlower: flower } = this;
    if (items.some((id) => mgrCfg.get_from_puzzle_item_db(id)?.groupId === QUIBBETS)) {
      this._warn(quibbet);
    } else if (items.some((id) => FLOWERS.includes(id))) {
      quibbet.x = flower.x;
      this._warn(flower);
    }
  }

  /** Who was packed tells children not to do the same. */
  private _warn(packed: Node): void {
    Object.assign(packed, PACKED);
    this.nodeWarns.active = true;
  }

  doGoOn(): void {
    playNextStage(StageType.puzzle);
  }
}
