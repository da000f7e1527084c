import type { EditBox } from './EditBox';

/** How a player types into an edit box: the browser lays a text field of its own over it. */
export interface TextEntry {
  /** Begins to type; the returned function ends it. */
  open(box: EditBox): () => void;
}

/** Without a screen there is none, and tests type by `EditBox.type`. */
export const textEntry: { current: TextEntry | null } = { current: null };
