import { SECTIONS } from '../core/debug/panel';
import { debugSections } from '../core/debug/sections';
import { QVTools } from '../core/tools/QVTools';
import type { IMCPanel } from './IMCPanel';
import { MCPanelAlt } from './variants/MCPanelAlt';
import { MCPanelCreator } from './variants/MCPanelCreator';
import { MCPanelCreator3x } from './variants/MCPanelCreator3x';

/** The door to the panels' code, which is fetched when it is first needed. The debug sections travel with it. */
export function createPanel(): IMCPanel {
  Object.assign(debugSections, SECTIONS);
  if (QVTools.isAltEngine()) return new MCPanelAlt();
  return QVTools.isEngine3x() ? new MCPanelCreator3x() : new MCPanelCreator();
}
