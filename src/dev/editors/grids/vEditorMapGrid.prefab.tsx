/*
 * Sets the shared grid desk up for painting puzzle boards.
 */
import { GridDesk } from './GridDesk';

export const vEditorMapGrid = <GridDesk name="vEditorMapGrid" title="拼图关卡地图编辑器" />;
