import { type EditBox, EditBoxEvent, Graphics, getHost, type Node, type Sprite } from '@/engine';
import { addBox } from '../nodes';
import { PanelCreator } from '../PanelCreator';
import { addContent, type Patch } from '../Surface';
import { registerTouchHander } from '../touches';
import type { Variant } from '../Variant';
import { ALT } from './altVariant';
import { lastingRoot } from './lastingRoot';

const ROOT_ORDER = 40000;
/** The edges that don't stretch, in pixels. */
const BORDERS = { bg_01: 40, btn_01: 27 };

/** Draws on a stage of its own, with drawn fills, and with a pointer in place of touches. */
export class MCPanelAlt extends PanelCreator {
  get variant(): Variant {
    return ALT;
  }

  getNodeCanvas(): Node {
    return lastingRoot('__qvsdk_ui_node_root__', ROOT_ORDER);
  }

  /** It knows only its stage, and how large that is shown in the window. */
  override getReferenceSizes() {
    const stage = this.getCanvasSize();
    const { view } = getHost();
    const scale = Math.min(view.width / stage.width, view.height / stage.height);
    const shown = { width: stage.width * scale, height: stage.height * scale };
    return { place: stage, size: shown, view: shown };
  }

  override paint(node: Node, patches: Patch[]): void {
    const graphics = addBox(node, 'fill').addComponent(Graphics);
    for (const { x, y, width, height, paint } of patches) {
      graphics.fillColor = paint;
      graphics.rect(x - width / 2, y - height / 2, width, height);
      graphics.fill();
    }
  }

  override frame(node: Node, name: keyof typeof BORDERS): Sprite {
    const edge = BORDERS[name];
    const insets = { left: edge, top: edge, right: edge, bottom: edge };
    return Object.assign(super.frame(node, name), { insets });
  }

  override onClick(node: Node, onClick?: () => void, onPress?: (bDown: boolean) => void): void {
    registerTouchHander(node, ({ name }) => {
      if (name === 'click') onClick?.();
      else if (name !== 'moved') onPress?.(name === 'began');
    });
  }

  /** When a key is released; and at the end, since a phone's keyboard and a pasted text release none. */
  protected override _watchInput(box: EditBox, onChanged: () => void): void {
    box.node.on(EditBoxEvent.keyReleased, onChanged);
    box.node.on(EditBoxEvent.ended, onChanged);
  }

  /** Dragged, without swing. It is the node that listens, so a content that was pushed out of sight can be pulled back. */
  override sheet(node: Node): Node {
    const content = addContent(node);
    const rest = content.y;
    let grip = 0;
    registerTouchHander(node, ({ name, pos }) => {
      if (name === 'began') grip = content.y - pos.y;
      if (name === 'moved') content.y = Math.max(rest, grip + pos.y);
    });
    return content;
  }
}
