import type { IMCPanel } from './IMCPanel';
import { panelOn } from './panelOn';
import { Surface } from './Surface';

abstract class SurfaceWithPanels extends Surface {
  constructor() {
    super();
    Object.assign(this, panelOn(this));
  }
}

/** A surface that has all overlays on it as operations of its own. */
export const PanelCreator = SurfaceWithPanels as unknown as abstract new () => Surface & IMCPanel;
