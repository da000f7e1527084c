import { color, type Node } from '@/engine';
import { scaleInRange } from '../../core/tools/numbers';
import type { PickerRow } from '../IMCPanel';
import { addBox, addLabel, black } from '../nodes';
import type { Surface } from '../Surface';

/** Pixels. */
const ROW_HEIGHT = 40;
const ROW_STEP = 44;
const BORDER = 5;
/** Left and right of the dialog, where a click closes it. */
const SIDE_ROOM = 50;

/** It grows by a row with each choice from the ninth to the seventeenth. */
const heightFor = (count: number) => scaleInRange(count, 8.5, 17.5, 430, 826);

/** A list to choose from. A click beside it closes it without a choice. */
export function showPicker(
  surface: Surface,
  title: string,
  rows: PickerRow[],
  onPick: (value: unknown) => void,
  bKeepOpen = false,
): void {
  const root = surface.open('showPickerDialog');
  if (!root) return;
  const { picker, shade, noTitle } = surface.variant;
  surface.shade(root, shade, () => root.destroy());

  const height = Math.min(heightFor(rows.length), root.height);
  const dialog = addBox(root, 'dialog', { width: root.width - 2 * SIDE_ROOM, height });
  surface.onClick(surface.fill(dialog, color(167, 167, 167)));
  const width = dialog.width - 2 * BORDER;
  const titleBox = { y: height / 2 - picker.titleDepth, width, height: 40 };
  addLabel(dialog, title || noTitle, picker.title, titleBox);

  const area = { y: BORDER - picker.listInset / 2, width, height: height - picker.listInset };
  surface.fill(addBox(dialog, 'area', area), color(97, 97, 97));
  surface.list(addBox(dialog, 'list', area), (content) => {
    for (const [index, { text, value }] of rows.entries()) {
      surface.onClick(drawRow(surface, content, index, text), () => {
        onPick(value);
        if (!bKeepOpen) root.destroy();
      });
    }
    return rows.length * ROW_STEP;
  });
}

function drawRow(surface: Surface, content: Node, index: number, text: string): Node {
  const { width } = content;
  const y = -index * ROW_STEP - ROW_HEIGHT / 2;
  const row = addBox(content, 'row', { x: width / 2, y, width, height: ROW_HEIGHT });
  surface.fill(row, black(63));
  const style = {
    fontSize: 20,
    lineHeight: 20,
    horizontalAlign: 'left',
    overflow: 'none',
  } as const;
  // A line break at its end would lift the text off the row's middle.
  addLabel(row, text.trimEnd(), style, { x: BORDER - width / 2, anchorX: 0 });
  return row;
}
