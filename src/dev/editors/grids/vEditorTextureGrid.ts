/*
 * Lists the puzzle's pieces and, for the chosen one, shows its picture while GridEditor loads the
 * cells of its shape. The picture hangs on the same easel as the cells, so both move and zoom
 * together.
 */
import { Node, Sprite } from '@/engine';
import type { CellGrid } from '@/shell/debug/mgrDebug';
import { mgrPool } from '@/shell/effects/mgrPool';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { PICTURE } from '@/stages/puzzle/puzzleData';
import { DataFile } from '../kit/DataFile';
import { GridEditor } from './GridEditor';

/**
 * The cells are added after the picture and would cover it without this order.
 */
const ABOVE_CELLS = 5;

/** The shapes of the puzzle's pieces, each beneath its picture. */
export class vEditorTextureGrid extends GridEditor {
  selectedItemId: number | null = null;

  protected readonly file = new DataFile<CellGrid>('cfg/data/texture_grid.json');
  protected readonly standIn = 'tempTextureGridData';
  private _picture: Node | null = null;

  override _getResourceName(): string {
    return '_devtest/vEditorTextureGrid';
  }

  protected buildList(): void {
    const itemIds = mgrCfg.getDbAndSortByField('puzzle_item_db', 'id').map((row) => row.id);
    this.addList(itemIds, '物件', (itemId) => this.onSelectItem(itemId));
  }

  onSelectItem(itemId: number): void {
    this.selectedItemId = itemId;
    this._showPicture(itemId);
    this.loadData(itemId);
  }

  private _showPicture(itemId: number): void {
    // Goes before the lookup, so an id without a row leaves no picture of the piece before.
    this._picture?.destroy();
    const item = mgrCfg.get_from_puzzle_item_db(itemId);
    if (!item) return;
    const picture = (this._picture = this.easel.addChild(new Node('picture'), ABOVE_CELLS));
    if (item.type === PICTURE.sprite) picture.addComponent(Sprite, { path: item.resource });
    const figure = item.type === PICTURE.skeleton && mgrPool.get('spine', item.resource);
    // A skeleton without a default animation plays idle.
    if (figure) picture.addChild(figure).play(item.defaultAnim || 'idle');
  }
}
