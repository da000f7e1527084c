/*
 * Holds the changing state of one record, with defaults for what the record leaves out, and passes
 * edits and clicks on to its callbacks.
 */
import type { Node } from '@/engine';
import type { PanelItem } from '../IMCPanel';

/** One item of the open debug panel. */
export class MCItem {
  readonly type: NonNullable<PanelItem['type']>;
  readonly name: string;
  text: string;
  width: number;
  height: number;
  renderNode: Node | null = null;

  constructor(private readonly _data: PanelItem) {
    this.type = _data.type ?? 'newLine';
    this.name = _data.name ?? '';
    this.text = _data.text ?? '';
    this.width = _data.width ?? 0;
    this.height = _data.height ?? 0;
  }

  /**
   * The record's own `text` stays as it was; its listener hears the new one.
   */
  setText(text: string): void {
    this.text = text;
    this._data.onTextChanged?.(text);
  }

  triggerOnClick(): void {
    this._data.onClick?.();
  }
}
