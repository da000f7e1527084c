/** The browser's codes for keys that go by another name here. */
const NAMES: Record<string, string> = {
  ArrowLeft: 'left',
  ArrowRight: 'right',
  ArrowUp: 'up',
  ArrowDown: 'down',
  BrowserBack: 'back',
  GoBack: 'back',
};

const ONE_OF_TWO = /^(Control|Alt|Shift)(Left|Right)$/;

/** What the game calls a key, from the `code` of the browser's event. */
export function keyName(code: string): string {
  const [, modifier] = ONE_OF_TWO.exec(code) ?? [];
  if (modifier) return modifier === 'Control' ? 'ctrl' : modifier.toLowerCase();
  return NAMES[code] ?? code.replace(/^(Key|Digit|Numpad)(?=.)/, '').toLowerCase();
}
