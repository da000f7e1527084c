import { getViewClass, Tools } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCop } from '@/shell/tables/mgrCop';

/** A dialog with other games, and the remote value that gives its chance in percent. */
interface Grid {
  dialog: string;
  ratioKey: string;
}

export const PASS_GRID: Grid = {
  dialog: 'vGridPassDialog',
  ratioKey: 'open_grid_pass_dialog_ratio',
};
export const HOT_GAME_GRID: Grid = {
  dialog: 'vGridHotGameDialog',
  ratioKey: 'open_grid_hot_game_dialog_ratio',
};

/** Opens a dialog once each grid has had its chance. One that the channel hasn't brought along is passed over. */
export function openAfterGrids([grid, ...rest]: Grid[], dialog: string, context: object): void {
  const goOn = () => openAfterGrids(rest, dialog, context);
  if (!grid) mgrDirector.openDialog(dialog, context);
  else if (isDue(grid)) mgrDirector.openDialog(grid.dialog, { fOnDialogClose: goOn });
  else goOn();
}

const isDue = ({ dialog, ratioKey }: Grid) =>
  getViewClass(dialog) !== null && Tools.random(100) <= mgrCop.getNumberValue(ratioKey);
