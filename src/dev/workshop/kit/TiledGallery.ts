import { type Color, color, Label, Node } from '@/engine';
import { LayerColor, type ReuseCell, ReuseLayouterVGrid, ReuseList, SceneBase } from '@/framework';
import { ChoiceList } from '@/shell/debug/ChoiceList';
import { makeFittedLabel, makeLabel } from '@/shell/debug/makeLabel';
import { mgrDirector } from '@/shell/director/mgrDirector';

const SIDE = 230;
const GAP = 6;
const CAPTION = 22;

/** A list of groups at the left; all things of the chosen group side by side, each with its name. */
export abstract class TiledGallery<
  Group,
  Thing,
  Context extends object,
> extends SceneBase<Context> {
  protected _groups!: ChoiceList<Group>;
  protected _things!: ReuseList<Thing>;
  protected _title!: Label;
  protected _back: Color = color('#7fa7c4');
  protected _tile = 124;

  abstract groupName(group: Group): string;
  abstract thingName(thing: Thing): string;
  /** Builds what a tile shows, on a node in its middle. */
  abstract createTile(stage: Node): void;
  abstract fillTile(stage: Node, thing: Thing): void;
  abstract openGroup(group: Group): void;

  protected _build(groups: readonly Group[], first: Group): void {
    const { width, height } = mgrDirector.size;
    this.addChild(new LayerColor(this._back)).setContentSize(2 * width, 2 * height);
    const side = this.addChild(new Node('side'));
    side.setContentSize(SIDE, height);
    side.x = (SIDE - width) / 2;
    this._groups = new ChoiceList(
      side,
      (group) => this.groupName(group),
      (group) => this.openGroup(group),
      { width: SIDE - 8, height: 30, fontSize: 15 },
    );
    this._things = this._makeGrid(width - SIDE, height - 40);
    this._title = makeLabel(this, '', SIDE / 2, height / 2 - 20, 20);
    this._groups.setDatas(groups);
    this._groups.choose(first);
    this._groups.scrollToIndex(groups.indexOf(first), undefined, 0);
  }

  private _makeGrid(width: number, height: number): ReuseList<Thing> {
    const cols = Math.floor(width / (this._tile + GAP));
    const grid = new ReuseList<Thing>()
      .setLayouter(
        new ReuseLayouterVGrid()
          .setCellSize(this._tile, this._tile + CAPTION)
          .setCols(cols)
          .setGap(GAP, GAP)
          .setPending(GAP),
      )
      .setCreator((cell) => this._createCell(cell))
      .setSetter((cell, thing) => {
        cell.find('name')!.getComponent(Label)!.text = this.thingName(thing);
        this.fillTile(cell.find('stage')!, thing);
      });
    this.addChild(grid).setPosition(SIDE / 2, -20);
    grid.setContentSize(width, height);
    return grid;
  }

  private _createCell(cell: ReuseCell<Thing>): void {
    const back = cell.addChild(new LayerColor({ r: 0, g: 0, b: 0, a: 24 }));
    back.setContentSize(cell.width, cell.height);
    const stage = cell.addChild(new Node('stage'));
    stage.y = CAPTION / 2;
    this.createTile(stage);
    const name = makeFittedLabel(cell, cell.width - 4, CAPTION, 13).node;
    name.name = 'name';
    name.y = (CAPTION - cell.height) / 2;
  }
}
