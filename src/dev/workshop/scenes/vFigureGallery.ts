/*
 * Shows each movement of a chosen spine_db row in a tile of its own. `openGroup` loads the
 * skeleton file and hands the movement names to `_things`; `createTile` builds an empty masked
 * tile and `fillTile` plays one movement in it. The tiles read `_file` and `_skin`, so both have
 * to be set before the names are handed over.
 */
import { assets, Mask, Node, NodeTouch, Skeleton } from '@/engine';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import type { TableRows } from '@/shell/tables/tableRows';
import { TiledGallery } from '../kit/TiledGallery';

type SpineRow = TableRows['spine_db'];

/** A character in all its movements at once. A tap on the title changes its skin. */
export class vFigureGallery extends TiledGallery<SpineRow, string, { id?: string; skin?: string }> {
  protected override _tile = 150;
  private _file = '';
  private _skin = 'normal';

  override onResourceLoaded() {
    super.onResourceLoaded();
    const rows: SpineRow[] = [];
    mgrCfg.forDb_from_spine_db((_id, row) => void rows.push(row));
    this._skin = this.context.skin ?? 'normal';
    this._build(rows, rows.find(({ id }) => id === this.context.id) ?? rows[0]!);
    this._title.node.on(NodeTouch.end, this._changeSkin, this);
  }

  groupName({ id, name }: SpineRow): string {
    return `${id}  ${name}`;
  }

  openGroup({ id, jsonFileName }: SpineRow): void {
    this._file = jsonFileName;
    assets.load(jsonFileName, 'skeleton', (_error, data) => {
      // A slow load may end after another row was opened or the gallery was destroyed; its result
      // is then dropped.
      if (!this.isValid || this._file !== jsonFileName) return;
      this._title.text = `${id}  ${data?.animationNames.length ?? 0} 个动作  ${this._skin}`;
      this._things.scrollToIndex(0, undefined, 0);
      this._things.setDatas(data?.animationNames ?? []);
    });
  }

  thingName(movement: string): string {
    return movement;
  }

  createTile(stage: Node): void {
    stage.setContentSize(this._tile, this._tile);
    stage.addComponent(Mask);
    const figure = stage.addChild(new Node('figure'));
    figure.y = -this._tile / 2 + 24;
    figure.setScale(0.8);
    figure.addComponent(Skeleton);
  }

  fillTile(stage: Node, movement: string): void {
    const skeleton = stage.getComponentInChildren(Skeleton)!;
    // A tile that held another file is reset before it gets the new one. With the same file only
    // skin and movement are set.
    if (skeleton.path !== this._file) {
      skeleton.reset();
      skeleton.path = this._file;
    }
    skeleton.skin = this._skin;
    skeleton.setAnimation(movement);
  }

  private _changeSkin(): void {
    const skins = assets.peek(this._file, 'skeleton')?.skinNames ?? [];
    // Goes round the skins: with two of them, index 1 leads to (1 + 1) % 2 = 0. An unknown skin
    // has index -1 and leads to the first. Without skins the index is NaN, and `normal` is used.
    this._skin = skins[(skins.indexOf(this._skin) + 1) % skins.length] ?? 'normal';
    // Opening the same group again brings the new skin into the title and the tiles.
    this.openGroup(this._groups.selected!);
  }
}
