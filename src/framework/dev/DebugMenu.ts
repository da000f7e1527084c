/*
 * Builds a dim panel with a column of buttons, and a touch that ends on a button calls its action.
 * Layout and handlers are set up once in the constructor, so later changes to the items don't
 * show.
 */
import { type Color, Label, Node, WHITE } from '@/engine';
import { LayerColor } from '../nodes/LayerColor';
import { registerTouchHandler } from '../touch/touchHandlers';

export type DebugMenuItem = readonly [caption: string, action: () => void];

const GREEN: Color = { r: 0, g: 255, b: 0 };

/** A column of plain buttons for those who make the game; it hangs down from the node's place. */
export class DebugMenu extends Node {
  constructor(items: readonly DebugMenuItem[], width: number, height: number, gap = 4) {
    super('DebugMenu');
    const back = this.addChild(new LayerColor({ r: 63, g: 63, b: 63, a: 191 }));
    back.setAnchorPoint(0, 1);
    // One gap more than there are buttons: 3 of height 50 with gap 4 give 150 + 16 = 166.
    back.setContentSize(width + 2 * gap, items.length * height + (items.length + 1) * gap);
    for (const [i, [caption, action]] of items.entries()) {
      const button = this.addChild(new LayerColor({ r: 0, g: 0, b: 0, a: 63 }));
      button.setContentSize(width, height);
      button.setPosition(gap + width / 2, -gap - i * (gap + height) - height / 2);
      const label = button.addChild(new Node(caption));
      label.addComponent(Label, { text: caption, fontSize: 20 });
      registerTouchHandler(button, ({ name }) => {
        if (name === 'began') label.color = GREEN;
        if (name === 'ended' || name === 'cancelled') label.color = WHITE;
        // A cancelled touch gets its colour back but runs nothing.
        if (name === 'ended') action();
      });
    }
  }
}
