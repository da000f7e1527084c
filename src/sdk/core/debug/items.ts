import type { PanelItem } from '../../panels/IMCPanel';

/* The words in which the debug panel is written. */

export const NEW_LINE: PanelItem = { type: 'newLine' };
export const label = (text: string, name?: string): PanelItem => ({ type: 'label', text, name });
export const area = (text: string, name?: string): PanelItem => ({ type: 'labelArea', text, name });
export const inputBox = (name: string, text?: string | null): PanelItem => ({
  type: 'inputBox',
  name,
  text: text ?? undefined,
});
export const button = (text: string, onClick: () => void): PanelItem => ({
  type: 'button',
  text,
  onClick,
});
