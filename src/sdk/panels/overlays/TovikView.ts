/*
 * Draws a card with a title row, one row for each field and a row of buttons. What is typed goes
 * straight into the field records, and a button's action gets the whole list of them, so nothing
 * is gathered at the end. The card stays until `close` is called or the shade around it is
 * clicked. While it is open, further calls of `show` do nothing, and their `onCancel` is not kept.
 */
import { type Node, WHITE } from '@/engine';
import { qv } from '@/framework';
import type { FormButton, FormField } from '../IMCPanel';
import { addBox, addLabel, BLACK, cardWidthIn } from '../nodes';
import type { Surface } from '../Surface';
import { addButtonRow } from './buttonRow';

/** Pixels. */
const ROW_HEIGHT = 70;
const NAME_WIDTH = 120;
const FRAME_MARGIN = 10;
const BACKING = { r: 0, g: 100, b: 0, a: 127 };

/** A form of named texts. Its buttons get the fields and leave it open; a click beside it cancels. */
export class TovikView {
  tovikView: Node | null = null;

  constructor(private readonly _surface: Surface) {}

  show(title: string, given: FormField[], buttons: FormButton[], onCancel?: () => void): void {
    if (this.tovikView?.isValid) return;
    const surface = this._surface;
    const root = surface.open('showTovikLoginView', 'form');
    if (!root) return;
    this.tovikView = root;
    surface.shade(root, undefined, () => {
      // Closed first, so that `onCancel` may open the form again at once.
      this.close();
      onCancel?.();
    });

    const { bCopies, bFramed } = surface.variant.form;
    // With copies, the caller's records stay untouched and the edits reach him only through a
    // button's action.
    const fields = bCopies ? qv.clone(given) : given;
    const width = cardWidthIn(root);
    // Two fields make four rows, 280 high, or 290 with the frame. The title's middle is then at
    // 110 and the buttons' at -100, which leaves the 10 pixels below the last row.
    const height = ROW_HEIGHT * (fields.length + 2) + (bFramed ? FRAME_MARGIN : 0);
    const card = addBox(root, 'card', { width, height });
    if (bFramed) surface.frame(card, 'bg_01');
    else surface.fill(card, WHITE);
    // Without a handler of its own the card would let clicks through to the shade, which cancels
    // the form.
    surface.onClick(card);

    const rowY = (row: number) => height / 2 - ROW_HEIGHT * (row + 0.5);
    addLabel(
      card,
      title,
      { fontSize: 32, color: BLACK },
      { y: rowY(0), width, height: ROW_HEIGHT },
    );
    for (const [index, field] of fields.entries()) {
      const box = { y: rowY(index + 1), width: 0.9 * width, height: ROW_HEIGHT };
      this._drawField(addBox(card, 'row', box), field);
    }
    const names = buttons.map(({ name }) => name);
    const nodes = addButtonRow(surface, card, rowY(fields.length + 1), names);
    for (const [index, node] of nodes.entries()) {
      surface.onClick(node, () => buttons[index].action?.(fields));
    }
  }

  close(): void {
    this.tovikView?.destroy();
    this.tovikView = null;
  }

  private _drawField(row: Node, record: FormField): void {
    const surface = this._surface;
    const { name, field, backing } = surface.variant.form;
    // In a row 520 wide the input gets 400. The name reaches from -260 to -140, before its shift,
    // and the input from there to 260.
    const width = row.width - NAME_WIDTH;
    addLabel(
      row,
      `${record.name}:`,
      { fontSize: 24, lineHeight: 24, color: BLACK, horizontalAlign: 'right' },
      { x: -width / 2 - name.shift, width: NAME_WIDTH, height: name.height },
    );
    const x = NAME_WIDTH / 2;
    const plate = { x, width: width + backing.overhang, height: backing.height };
    // At 0 the backing lies behind the input, which is added later; at 1 it covers it, and the
    // text shows through its half opacity.
    surface.fill(addBox(row, 'backing', plate), BACKING).zIndex = backing.bInFront ? 1 : 0;
    const { maxLength, height } = field;
    surface.input(
      addBox(row, 'input', { x, width, height }),
      { text: record.value ?? '', placeholder: '<<输入框>>', maxLength, fontSize: 24 },
      (text) => (record.value = text),
    );
  }
}
