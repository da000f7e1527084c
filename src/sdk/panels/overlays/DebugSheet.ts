/*
 * Draws a scrolling panel from a list of records and keeps one item for each, in their order.
 * `show` opens the root, shades it, makes the scrolled container and only then builds the items,
 * since each is drawn into that container and measured by its width. Every drawn node's size is
 * copied back to its item, and `doLayout` places the items from those sizes. Later reads and
 * writes go by an item's name and reach both the item and its node.
 */
import { color, EditBox, Label, type Node } from '@/engine';
import type { PanelItem } from '../IMCPanel';
import { addBox, addLabel, BLACK, sizeOf } from '../nodes';
import type { Surface } from '../Surface';
import { flowLayout, MARGIN } from './flowLayout';
import { MCItem } from './MCItem';

const FONT_SIZE = 20;
const LINE_HEIGHT = 20;
/** Of a button or a box to write in. */
const USUAL_SIZE = { width: 150, height: 40 };
const GREY = color(200, 200, 200);
const PRESSED = color(0, 255, 0);
const DARKNESS = 191;

/** The debug panel: a dark sheet of labels, buttons and boxes that scrolls. */
export class DebugSheet {
  nodePanel: Node | null = null;
  items: MCItem[] = [];
  private _container!: Node;

  constructor(private readonly _surface: Surface) {}

  show(data: PanelItem[]): void {
    const sheet = this._surface.open('show');
    if (!sheet) return;
    // The old sheet goes only after a new root was opened, so without a canvas the one on screen
    // stays usable.
    this.close();
    this.nodePanel = sheet;
    this._surface.shade(sheet, DARKNESS);
    this._container = this._surface.sheet(sheet);
    this.items = data.map((each) => this.createItemByData(each));
    this.doLayout();
  }

  close(): void {
    this.nodePanel?.destroy();
    this.nodePanel = null;
    this.items = [];
  }

  /**
   * Of items with the same name the first is found. Those without a name carry the empty string.
   */
  getItemByName(name: string): MCItem | undefined {
    return this.items.find((item) => item.name === name);
  }

  /** What stands in a box counts, also before the box has told of it. */
  getItemText(name: string): string {
    const item = this.getItemByName(name);
    // With `||` an empty box falls back to the item: one that began with the text "abc" gives
    // "abc" until something is typed. An unknown name gives the empty string.
    return item?.renderNode?.getComponentInChildren(EditBox)?.text || item?.text || '';
  }

  setItemText(name: string, text: string): void {
    const item = this.getItemByName(name);
    // The item takes the text and tells its listener even if nothing is drawn for it or the
    // caption below stays as it is.
    item?.setText(text);
    if (!item?.renderNode?.isValid) return;
    if (item.type === 'button' && !this._surface.variant.sheet.bFreeButtons) return;
    const node = item.renderNode;
    const shown = node.getComponentInChildren(EditBox) ?? node.getComponentInChildren(Label);
    if (shown) shown.text = text;
    // A label without a fixed width changes with its text, so the size is read again before
    // everything is placed anew.
    Object.assign(item, sizeOf(node));
    this.doLayout();
  }

  /**
   * Needs an open sheet. The content is at least as high as the panel, however few the items are.
   */
  doLayout(): void {
    const { width, height } = this.nodePanel!;
    this._container.height = Math.max(height, flowLayout(this.items, width));
  }

  createItemByData(data: PanelItem): MCItem {
    const item = new MCItem(data);
    const line = { width: this._container.width - 2 * MARGIN, height: LINE_HEIGHT };
    if (item.type === 'newLine') Object.assign(item, line);
    if (item.type === 'label') item.renderNode = this._drawText(item, 0);
    if (item.type === 'labelArea') item.renderNode = this._drawText(item, line.width);
    if (item.type === 'button') item.renderNode = this._drawButton(item);
    if (item.type === 'inputBox') item.renderNode = this._drawInput(item);
    // A `newLine` has no node; `Object.assign` skips the null, so the full line set above remains
    // its size.
    return Object.assign(item, item.renderNode && sizeOf(item.renderNode));
  }

  /** Without a width it takes that of its text. */
  private _drawText({ text }: MCItem, width: number): Node {
    const overflow = width ? 'wrap' : 'none';
    const style = { fontSize: FONT_SIZE, horizontalAlign: 'left', overflow } as const;
    return addLabel(this._container, text, style, { width }).node;
  }

  private _drawButton(item: MCItem): Node {
    const { bFreeButtons } = this._surface.variant.sheet;
    const node = this._drawPlate(item, bFreeButtons ? item : USUAL_SIZE);
    const caption = addLabel(node, item.text, { fontSize: FONT_SIZE, color: BLACK }).node;
    // Any touch event but a move ends the green, so a touch that is cancelled turns the caption
    // black as well.
    const onPress = (bDown: boolean) => (caption.color = bDown ? PRESSED : BLACK);
    this._surface.onClick(node, () => item.triggerOnClick(), onPress);
    return node;
  }

  /** It begins empty; the item keeps its text until somebody writes. */
  private _drawInput(item: MCItem): Node {
    const { placeholder, maxLength } = this._surface.variant.sheet;
    const node = this._drawPlate(item, item);
    const style = { text: '', placeholder, maxLength, fontSize: FONT_SIZE };
    this._surface.input(addBox(node, 'input'), style, (text) => item.setText(text));
    return node;
  }

  private _drawPlate({ name, type }: MCItem, { width, height }: typeof USUAL_SIZE): Node {
    // Zero counts as not given: a free button of width 200 and height 0 becomes 200 by 40.
    const size = { width: width || USUAL_SIZE.width, height: height || USUAL_SIZE.height };
    return this._surface.fill(addBox(this._container, name || type, size), GREY);
  }
}
