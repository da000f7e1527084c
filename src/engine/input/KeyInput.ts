/** On `app.events`, with a `KeyInput`. */
export const KeyEvent = { down: 'key-down', up: 'key-up' } as const;

export interface KeyInput {
  /**
   * What the key is called: "left", "right", "up", "down", "space", "enter", "escape", "back", "ctrl", "alt",
   * "shift", letters in lower case, digits. Empty for a key without a name.
   */
  readonly key: string;
}
