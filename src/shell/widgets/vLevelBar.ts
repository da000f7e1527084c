import { Layout, type LayoutType, Node, Sprite } from '@/engine';

/** A row of like icons of which the first few are shown: a level or a rating. */
export class vLevelBar extends Node {
  maxLevel = 5;
  curLevel = 5;
  space = 0;
  itemPath = '2d/icon/common/flower';
  layoutStyle: Exclude<LayoutType, 'grid'> = 'row';
  readonly levelSprites: Node[] = [];

  /** For icons that are made from now on. */
  setItemPath(path: string): void {
    this.itemPath = path;
  }

  setLayoutStyle(style: Exclude<LayoutType, 'grid'>): void {
    this.layoutStyle = style;
  }

  setSpace(space: number): void {
    this.space = space;
  }

  setLevel(maxLevel: number, curLevel: number): void {
    this.maxLevel = maxLevel;
    this.curLevel = curLevel;
    while (this.levelSprites.length < maxLevel) this._addIcon();
    for (const [i, icon] of this.levelSprites.entries())
      icon.active = i < Math.min(curLevel, maxLevel);
    this._getLayout().updateLayout();
  }

  private _addIcon(): void {
    const icon = this.addChild(new Node('icon'));
    icon.addComponent(Sprite, { path: this.itemPath });
    this.levelSprites.push(icon);
  }

  private _getLayout(): Layout {
    const { layoutStyle: type, space: gap } = this;
    const known = this.getComponent(Layout);
    return known ?? this.addComponent(Layout, { type, gap, fitToChildren: true });
  }
}
