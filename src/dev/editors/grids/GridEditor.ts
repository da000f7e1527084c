import { getHost, type Node } from '@/engine';
import { bind, Const, type EventTouchEx, type PreloadEntry, Tools } from '@/framework';
import { type CellGrid, mgrDebug } from '@/shell/debug/mgrDebug';
import { addCell } from '@/stages/puzzle/table/addCell';
import { GRID_STATE, type vGrid } from '@/stages/puzzle/table/vGrid';
import { checkEditing, type DataFile } from '../kit/DataFile';
import { EditorScene } from '../kit/EditorScene';
import { addInputBox } from '../tools/vEditorInputBox';
import { Easel } from './Easel';

/** Cells of a side. No board needs more, and a slip of the finger must not make a million. */
const MOST_CELLS = 20;

/** Paints the grids of one file: a drag fills cells, with Ctrl it clears them. */
export abstract class GridEditor extends EditorScene {
  nodeInputWidth = bind();
  nodeInputHeigt = bind();
  nodeDesk = bind();

  nodeGrids: vGrid[] = [];
  /** As it was last loaded or saved. */
  mapData: CellGrid = [];
  protected easel!: Easel;
  /** Whose grid is on the screen. While the next one loads it is nobody's, and can't be saved. */
  private _shownKey: number | null = null;
  private _loads = 0;

  protected abstract readonly file: DataFile<CellGrid>;
  /** Through it the running game gets what is saved. */
  protected abstract readonly standIn: 'tempMapGridData' | 'tempTextureGridData';
  protected abstract buildList(): void;

  override _getPreloadRess(): PreloadEntry[] {
    return [{ assetType: 'prefab', path: 'view/node/vGrid' }];
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.buildUi();
  }

  buildUi(): void {
    const boxes = [
      [this.nodeInputWidth, '横排格子数', () => this.changeW()],
      [this.nodeInputHeigt, '竖排格子数', () => this.changeH()],
    ] as const;
    for (const [holder, title, onValueChanged] of boxes) {
      addInputBox(holder, { title, interval: 1, onValueChanged });
    }
    this.buildList();
    this.addMenu(
      [
        ['清除数据', () => this._clearData()],
        ['保存数据', () => this.saveData()],
        ['保存并退出', () => this._saveAndLeave()],
      ],
      250,
    );
    this.easel = this.nodeDesk.addChild(new Easel(this.layoutList));
    Tools.registerTouchHandler(this.layoutBg, this.onTouchHandler, this);
  }

  changeW(): void {
    this.initGrid();
  }

  changeH(): void {
    this.initGrid();
  }

  /** What has been painted since the last load or save is gone. */
  initGrid(): void {
    this._removeCells();
    const [width, height] = [settle(this.nodeInputWidth), settle(this.nodeInputHeigt)];
    for (let row = 0; row < height; row++) {
      for (let column = 0; column < width; column++) {
        const state = this.mapData[row]?.[column] ? GRID_STATE.GREEN : GRID_STATE.NORMAL;
        const place = [column - (width - 1) / 2, row - (height - 1) / 2] as const;
        const cell = addCell(this.easel, place, 1, state);
        cell.setSize(Const.GRID_SIZE, Const.GRID_SIZE);
        cell.setXY(row, column);
        this.nodeGrids.push(cell);
      }
    }
  }

  onTouchHandler(event: EventTouchEx): void {
    if (event.name !== 'moved') return;
    const state = mgrDebug.bPressedCtrl ? GRID_STATE.NORMAL : GRID_STATE.GREEN;
    for (const cell of this.nodeGrids) {
      if (cell.containsWorldPoint(event.getLocation())) cell.setState(state);
    }
  }

  async loadData(key: number): Promise<void> {
    this._shownKey = null;
    const load = ++this._loads;
    const data = await this.file.read();
    if (!data || !this.isValid || load !== this._loads) return;
    this._shownKey = key;
    this.mapData = data[key] ?? [];
    this.nodeInputWidth.inputBox?.setValue(this.mapData[0]?.length ?? 0);
    this.nodeInputHeigt.inputBox?.setValue(this.mapData.length);
    this.initGrid();
  }

  /** False when there is work that could have been saved, and is not. */
  async saveData(): Promise<boolean> {
    const key = this._shownKey;
    if (!checkEditing() || key === null) return true;
    const grid: number[][] = [];
    for (const cell of this.nodeGrids) {
      const [row, column] = cell.getXY();
      (grid[row] ??= [])[column] = cell.getState();
    }
    const data = await this.file.save(key, grid);
    if (!data) return false;
    if (key === this._shownKey) this.mapData = grid;
    getHost().log('log', data);
    mgrDebug[this.standIn] = data;
    return true;
  }

  private _clearData(): void {
    this._removeCells();
    this.saveData();
  }

  private async _saveAndLeave(): Promise<void> {
    if ((await this.saveData()) && this.isValid) this.leave();
  }

  private _removeCells(): void {
    for (const cell of this.nodeGrids.splice(0)) cell.destroy();
  }
}

/** Makes the number in a box one that cells can have. */
function settle({ inputBox }: Node): number {
  const count = Math.max(0, Math.min(MOST_CELLS, Math.floor(inputBox?.value ?? 0)));
  inputBox?.setValue(count);
  return count;
}
