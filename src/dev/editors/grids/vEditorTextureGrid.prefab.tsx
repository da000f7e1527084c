/*
 * Sets the shared grid desk up for shaping puzzle pieces.
 */
import { GridDesk } from './GridDesk';

export const vEditorTextureGrid = <GridDesk name="vEditorTextureGrid" title="拼图物件编辑器" />;
