import {
  color,
  EditBox,
  EditBoxEvent,
  getHost,
  Mask,
  type Node,
  type Paint,
  ScrollEvent,
  ScrollView,
  type Size,
  Sprite,
  type Vec2,
} from '@/engine';
import { QVLog } from '../core/services/QVLog';
import { isSafeAddress } from '../core/tools/addresses';
import { addBox, BLACK, type Box, black, sizeOf } from './nodes';
import { isTouchEventClick, registerTouchHandler } from './touches';
import type { Variant } from './Variant';

/** The least side of a shade, in pixels: it still covers a window that is resized meanwhile. */
const SHADE_SIDE = 2048;
const GREY = color(128, 128, 128);

export type PictureName = 'bg_01' | 'btn_01' | 'native_adv_close' | 'native_adv_tag';
export type Patch = Vec2 & Size & { paint: Paint };
export type InputStyle = Pick<EditBox, 'text' | 'placeholder' | 'maxLength' | 'fontSize'>;

/** What the overlays are drawn on and with. Each is written once against it; a variant says where it hangs. */
export abstract class Surface {
  abstract readonly variant: Variant;

  /** Its middle is that of the screen. */
  abstract getNodeCanvas(): Node | null;

  // --- sizes

  getCanvasSize(): Size {
    const canvas = this.getNodeCanvas();
    return canvas ? sizeOf(canvas) : { width: 0, height: 0 };
  }

  /** The whole visible frame, in the canvas's pixels. */
  getCanvasOriginSize(): Size {
    const { width, height } = this.getCanvasSize();
    const { view } = getHost();
    return view.width * height < width * view.height
      ? { width, height: Math.floor((width * view.height) / view.width) }
      : { width: Math.floor((height * view.width) / view.height), height };
  }

  /** Of what a rectangle's fractions are taken: its place, its size, and a point of the window. */
  getReferenceSizes(): Record<'place' | 'size' | 'view', Size> {
    return { place: this.getCanvasOriginSize(), size: this.getCanvasSize(), view: getHost().view };
  }

  // --- overlays

  /** The root of a new overlay, as large as the canvas; null without one. */
  open(operation: string, order: keyof Variant['orders'] = 'usual'): Node | null {
    const canvas = this.getNodeCanvas();
    if (!canvas) {
      this.warn(operation, 'nodeCanvas not found!');
      return null;
    }
    const root = addBox(canvas, operation);
    root.zIndex = this.variant.orders[order];
    return root;
  }

  warn(operation: string, text: string): void {
    QVLog.console.warn(`${this.variant.name}.${operation} ${text}`);
  }

  /** Darkens the whole screen, which may be larger than the canvas, and keeps all touches from what lies behind. */
  shade(root: Node, opacity = 127, onClick = () => QVLog.debug('click bg')): void {
    const { width, height } = this.getCanvasOriginSize();
    const size = { width: Math.max(width, SHADE_SIDE), height: Math.max(height, SHADE_SIDE) };
    this.onClick(this.fill(addBox(root, 'shade', size), black(opacity)), onClick);
  }

  // --- drawing

  fill(node: Node, paint: Paint): Node {
    this.paint(node, [{ x: 0, y: 0, ...sizeOf(node), paint }]);
    return node;
  }

  /** Each on a node of its own: opacity is handed down the tree. */
  paint(node: Node, patches: Patch[]): void {
    for (const { paint, ...box } of patches) {
      const patch = addBox(node, 'fill', box);
      patch.color = color(paint.r, paint.g, paint.b);
      patch.opacity = paint.a ?? 255;
      patch.addComponent(Sprite, { sizeMode: 'custom', path: '_qvsdk_ui/white_dot' });
    }
  }

  picture(node: Node, name: PictureName): Sprite {
    return node.addComponent(Sprite, { sizeMode: 'custom', path: `_qvsdk_ui/${name}` });
  }

  /** Stretches all but its edges. */
  frame(node: Node, name: 'bg_01' | 'btn_01'): Sprite {
    return Object.assign(this.picture(node, name), { type: 'sliced' });
  }

  /** Any other text than a safe address would be taken for the path of one of the game's own pictures. */
  webPicture(node: Node, url = ''): void {
    if (isSafeAddress(url)) node.addComponent(Sprite, { sizeMode: 'custom' }).loadSpriteFrame(url);
  }

  // --- fingers and keys

  /** The node takes its touches, also when nothing is to happen. */
  onClick(node: Node, onClick?: () => void, onPress?: (bDown: boolean) => void): void {
    registerTouchHandler(node, (touch) => {
      if (touch.name !== 'moved') onPress?.(touch.name === 'began');
      if (isTouchEventClick(touch)) onClick?.();
    });
  }

  input(node: Node, style: InputStyle, onChanged: (text: string) => void): EditBox {
    const { text, ...form } = style;
    const box = node.addComponent(EditBox, { ...form, fontColor: BLACK, placeholderColor: GREY });
    box.text = text;
    this._watchInput(box, () => onChanged(box.text));
    return box;
  }

  protected _watchInput(box: EditBox, onChanged: () => void): void {
    box.node.on(EditBoxEvent.changed, onChanged);
  }

  /** Gives the content of a node that is moved up and down as a whole. Things are placed from its upper left corner. */
  sheet(node: Node): Node {
    return addScrollView(node);
  }

  /** The same within a window. Only what is in sight is drawn: `fill` adds the rows and says how high they are. */
  list(node: Node, fill: (content: Node) => number): void {
    node.addComponent(Mask);
    const content = addScrollView(node);
    content.height = Math.max(node.height, fill(content));
    const showRowsInSight = () => {
      for (const row of content.children) {
        const { yMin, yMax } = row.getBoundingBox();
        row.active = content.y + yMin < node.height / 2 && content.y + yMax > -node.height / 2;
      }
    };
    node.on(ScrollEvent.scrolling, showRowsInSight);
    showRowsInSight();
  }
}

export function addContent(node: Node): Node {
  const corner: Box = { x: -node.width / 2, y: node.height / 2, anchorX: 0, anchorY: 1 };
  return addBox(node, 'content', { ...sizeOf(node), ...corner });
}

function addScrollView(node: Node): Node {
  const content = addContent(node);
  node.addComponent(ScrollView, { content, horizontal: false, cancelInnerEvents: false });
  return content;
}
