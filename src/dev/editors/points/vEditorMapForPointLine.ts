/*
 * Loads the map chosen in the list into a sheet of points, lets the user change it in one of three
 * modes, and writes it back on demand. Touches on points arrive with their id, and the mode
 * decides what they do. Linking and swapping take two taps, with the first point remembered in
 * between. Edits stay in the sheet until a save succeeds; then the answer of the file replaces the
 * maps held in mgrDebug, from which later loads are served.
 */
import { EditBox, fadeTo, forever, Graphics, Label, type Node, seq } from '@/engine';
import { bind, type EventTouchEx, type PreloadEntry, qv, ScleableButton } from '@/framework';
import { mgrDebug, type PointRecord } from '@/shell/debug/mgrDebug';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { mgrTip } from '@/shell/tips/mgrTip';
import { DataFile } from '../kit/DataFile';
import { EditorScene } from '../kit/EditorScene';
import { PointSheet } from './PointSheet';

const START = 'cfg/data/map_pointLine_start';
const OBSTACLES = 'cfg/data/map_pointZhangAi';

/** Drag and link points; swap them as a player would; lock them. */
const MODE = { EDIT: 0, DEBUG: 1, LOCK: 2 };
/**
 * Indexed by MODE, and its length sets the cycle of the button, so a new mode needs an entry in
 * both.
 */
const MODE_NAMES = ['编辑模式', '调试模式', '上锁模式'];

/** Seconds. */
const BLINK = 0.4;

/** Draws the layouts with which point-line stages begin. */
export class vEditorMapForPointLine extends EditorScene {
  labelCurLevel = bind(Label);
  nodeinput = bind(EditBox);
  buttonShow = bind(ScleableButton, this.onTouchButtonShow);
  labelShowText = bind(Label);
  buttonDebug = bind(ScleableButton, this.onTouchButtonDebug);
  labelDebugText = bind(Label);
  nodePoints = bind();
  nodePointTemp = bind();
  nodeLock = bind();
  nodeCanvas = bind(Graphics);

  editModel = MODE.EDIT;
  selectedMapId = 1;
  /**
   * The first point of a pair, or null when the next tap begins one. While it is set, points can't
   * be dragged.
   */
  selectNode: Node | null = null;
  private readonly _file = new DataFile<PointRecord[]>(`${START}.json`);
  private _sheet!: PointSheet;
  private _menu!: Node;

  /**
   * The live records, not a copy: whoever keeps them must clone them.
   */
  get gameData(): PointRecord[] {
    return this._sheet.records;
  }

  override _getResourceName(): string {
    return '_devtest/vEditorMapForPointLine';
  }

  override _getPreloadRess(): PreloadEntry[] {
    return [OBSTACLES, START].map((path) => ({ assetType: 'json', path }));
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
  }

  /**
   * The lines are drawn anew on each update from where the nodes stand, so no edit has to ask for
   * it. Before loading ends there is no sheet to draw.
   */
  override update(): void {
    if (this.isResourceLoaded()) this._sheet.drawLinks(this.nodeCanvas);
  }

  /**
   * The sheet must exist before the list, whose first choice loads a map into it.
   */
  init(): void {
    const parts = { layer: this.nodePoints, point: this.nodePointTemp, lock: this.nodeLock };
    this._sheet = new PointSheet(parts, (id, event) => this.onTouchNode(id, event));
    this._menu = this.addMenu(
      [
        ['创建节点', () => this.createNode()],
        ['清空', () => this.onClearAll()],
        ['创建障碍', () => this.onCreateZA()],
        ['随机位置', () => this.onRandomPos()],
        ['保存地图', () => this.saveData()],
        ['退出', () => this.leave()],
      ],
      150,
    );
    // Stages whose tangle stands in a prefab have no map.
    const stages = mgrCfg.getDbAndSortByField('stage_pointline_db', 'id');
    // A missing or zero mapId becomes an empty array, which flatMap drops: 16, 0, 16 gives 16, 16,
    // and the list then shows it once.
    const mapIds = stages.flatMap(({ mapId }) => mapId || []);
    this.addList(mapIds, '地图', (mapId) => this.onSelectMap(mapId)).choose(this.selectedMapId);
  }

  // --- maps

  onSelectMap(mapId: number): void {
    this.labelCurLevel.text = `当前关卡：${mapId}`;
    this.selectedMapId = mapId;
    this.loadMap();
  }

  loadMap(): void {
    // Maps saved in this session go before the loaded file, which doesn't know of them.
    const maps = mgrDebug.tempPointLineData_Start ?? mgrDirector.tryGetRes(START, 'json');
    const records = (maps as Record<string, PointRecord[]> | null)?.[this.selectedMapId];
    // Cleared even when the new map has no data. Otherwise the old points would stay and be saved
    // under the new id.
    this.onClearAll();
    if (!records) mgrTip.showMsgTip('暂无数据！！');
    for (const record of records ?? []) this._sheet.add(record);
  }

  async saveData(): Promise<void> {
    // Cloned at once, because the save waits its turn and the user may go on editing meanwhile. A
    // failed save gives null and leaves the maps in use as they were.
    const data = await this._file.save(this.selectedMapId, qv.clone(this.gameData));
    if (data) mgrDebug.tempPointLineData_Start = data;
  }

  // --- menu and buttons

  createNode(): void {
    // An empty field parses to NaN, which is not above 0, so nothing is added. New points all lie
    // at 0, 0 until they are dragged apart.
    for (let left = Number.parseInt(this.nodeinput.text, 10); left > 0; left--) this._sheet.add();
  }

  onClearAll(): void {
    // Deselected first, while the node whose blinking has to stop still exists.
    this._select(null);
    this._sheet.clear();
  }

  onCreateZA(): void {
    mgrTip.showMsgTip(this.gameData.length ? '暂未开发！！！' : '请先创建地图！！！');
  }

  onRandomPos(): void {
    if (this.gameData.length) this._sheet.shuffle();
    else mgrTip.showMsgTip('没有节点，请先创建！');
  }

  onTouchButtonShow(event: EventTouchEx): void {
    if (!event.isClick()) return;
    this._menu.active = !this._menu.active;
    this.labelShowText.text = this._menu.active ? '隐藏' : '显示';
  }

  onTouchButtonDebug(event: EventTouchEx): void {
    if (!event.isClick()) return;
    // Goes 0, 1, 2 and back to 0.
    this.editModel = (this.editModel + 1) % MODE_NAMES.length;
    this.labelDebugText.text = MODE_NAMES[this.editModel];
    // A pair must not begin in one mode and end in another.
    this._select(null);
  }

  // --- points

  onTouchNode(id: number, event: EventTouchEx): void {
    if (event.isClick()) this._onTap(id);
    if (event.name !== 'moved' || this.editModel !== MODE.EDIT || this.selectNode) return;
    // The way is measured in the space of the points, so the board's scale is allowed for and the
    // point keeps up with the finger.
    const [point, way] = [this._sheet.nodeOf(id), event.getDeltaIn(this.nodePoints)];
    this._sheet.move(id, point.x + way.x, point.y + way.y);
  }

  private _onTap(id: number): void {
    // Locking takes a single tap and never selects.
    if (this.editModel === MODE.LOCK) this._sheet.toggleLock(id);
    else if (!this.selectNode) this._select(this._sheet.nodeOf(id));
    else this._onSecondTap(this.nodePoints.children.indexOf(this.selectNode), id);
  }

  /**
   * A second tap on the same point keeps it selected in edit mode. In debug mode it swaps the
   * point with itself, which changes nothing, and ends the selection.
   */
  private _onSecondTap(first: number, second: number): void {
    if (this.editModel === MODE.DEBUG) this._sheet.swap(first, second);
    else if (first !== second) this._sheet.link(first, second);
    else return;
    this._select(null);
  }

  /**
   * Ends the old selection before it begins the new one; null only ends it. The opacity is reset
   * because the blinking may stop anywhere between 100 and 255.
   */
  private _select(point: Node | null): void {
    this.selectNode?.stopAllActions();
    if (this.selectNode) this.selectNode.opacity = 255;
    this.selectNode = point;
    point?.runAction(forever(seq(fadeTo(BLINK, 100), fadeTo(BLINK, 255))));
  }
}
