import type { ButtonCallback } from '../../../panels/IMCPanel';
import { sdk } from '../../run';
import type { Fields } from '../../tools/values';

export const panels = () => sdk().moduleCheckerManager;

export const textIn = (name: string): string => panels().getItemText(name) ?? '';

export function notify(text: string, then?: ButtonCallback): void {
  panels().alertPrompt('温馨提示', text, '知道了', then);
}

type Write = (value: unknown) => string;

export const lineOf = (key: string, text: string) => `[${key}] = [${text}]\n`;

/** One line for each key, in their order as texts. */
export const listOf = (fields: Fields, write: Write = JSON.stringify): string =>
  Object.keys(fields)
    .sort()
    .map((key) => lineOf(key, write(fields[key])))
    .join('');
