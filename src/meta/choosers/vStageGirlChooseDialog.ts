/*
 * One paged chooser serves several stage types. The opener passes stageType in the context, and
 * the kind read from it picks both the heading and the pictures to load ahead.
 */
import { Label } from '@/engine';
import { bind, type PreloadEntry, StageType } from '@/framework';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { PagedStageChooser } from './PagedStageChooser';

const TITLES: Partial<Record<StageType, string>> = {
  [StageType.girl]: '女友特辑',
  [StageType.monster]: '捣蛋鬼特辑',
  [StageType.difficulty]: '困难特辑',
  [StageType.dfinder]: '找茬',
};

/** Stages of the specials, and of "find the differences". The opener says which. */
export class vStageGirlChooseDialog extends PagedStageChooser {
  labelTitle = bind(Label);

  protected override readonly bCostsEnergy = true;

  protected override get kind(): StageType {
    // A missing or zero stageType falls back to the girl stages.
    return this.context.stageType || StageType.girl;
  }

  override _getResourceName(): string {
    return 'dialog/vStageGirlChooseDialog';
  }

  override _isFullscreenDialog(): boolean {
    return false;
  }

  override _getPreloadRess(): PreloadEntry[] {
    const list = super._getPreloadRess();
    // Only the find-the-differences stages add pictures of their own, one title picture for each
    // row of their table.
    if (this.kind !== StageType.dfinder) return list;
    mgrCfg.forDb_from_stage_dfinder_db((_id, { iconTitle }) => {
      list.push({ assetType: 'picture', path: iconTitle });
    });
    return list;
  }

  override buildUi(): void {
    super.buildUi();
    // A kind without an entry in TITLES gets an empty heading.
    this.labelTitle.text = TITLES[this.kind] ?? '';
  }
}
