import type { IMCPanel } from '../panels/IMCPanel';
import { attempt, QVLog } from './services/QVLog';

interface Call {
  use(panel: IMCPanel): void;
  onLost?(): void;
}

/** The panels are fetched when they are first needed. What is asked of them meanwhile waits, and keeps its order. */
export class PanelQueue {
  /** Fetches the panels' code and makes the variant of this build. */
  panelSource = async (): Promise<IMCPanel> =>
    (await import('../panels/createPanel')).createPanel();
  panel: IMCPanel | null = null;
  private readonly _waiting: Call[] = [];

  /** @param onLost is called instead when the panels can't be had; the next call tries again */
  getOrCreatePanel(use: Call['use'], onLost?: Call['onLost']): void {
    if (this.panel) use(this.panel);
    else if (this._waiting.push({ use, onLost }) === 1) void this._fetch();
  }

  /** For what closes or removes: that is no reason to fetch the panels. */
  protected _ifPanel(use: Call['use']): void {
    if (this.panel || this._waiting.length) this.getOrCreatePanel(use);
  }

  private async _fetch(): Promise<void> {
    const { warn } = QVLog.console;
    const panel = (await this.panelSource().catch((error) => warn(error))) || null;
    if (!panel) warn('QVModuleCheckerManager.getOrCreatePanel unknown platform!');
    this.panel = panel;
    for (const { use, onLost } of this._waiting.splice(0)) {
      attempt('QVModuleCheckerManager has exception!', () => (panel ? use(panel) : onLost?.()));
    }
  }
}
