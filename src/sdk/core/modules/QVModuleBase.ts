import type { QVAdvBase } from '../../ads/objects/QVAdvBase';
import type { QVAdvObjectBase } from '../../ads/objects/QVAdvObjectBase';
import type { PanelItem } from '../../panels/IMCPanel';
import type { QVEvent } from '../bus/QVEvent';
import { bus } from '../bus/QVEventDispatcher';
import { QVConsts } from '../consts/QVConsts';
import { appendSection } from '../debug/sections';
import { QVLog } from '../services/QVLog';

/** Above `PRIORITY_NONE`, so that a module hears a command before the manager does. */
export const MODULE_PRIORITY = 1;

/** One feature of the SDK: it serves commands, and may bring ads and a section of the debug panel. */
export abstract class QVModuleBase {
  abstract readonly className: string;

  init(): void {
    bus().addListener(
      QVConsts.CMD_SDK_COLLECTION_MODULE_CHECKER_CONFIG,
      this.getCollectionModuleCheckerPriority(),
      (event) => this.onCmdSdkCollectionModuleCheckerConfig(event),
    );
  }

  onDisposeModule(): void {
    QVLog.debug('QVModuleBase.onDisposeModule', this.className);
  }

  /** Modules that start right after this one. */
  loadSubModules(): QVModuleBase[] {
    return [];
  }

  // --- ads

  getSubAdModuleClassName(): string[] {
    return [];
  }

  getAdMainClassName(): string {
    return '';
  }

  createSubAdObj(_className: string, _arg: string): QVAdvObjectBase | null {
    return null;
  }

  createMainAdObj(): QVAdvBase | null {
    return null;
  }

  // --- the debug panel

  loadModuleCheckerConfig(): PanelItem[] {
    return [];
  }

  onCmdSdkCollectionModuleCheckerConfig(event: QVEvent): void {
    appendSection(event, this.loadModuleCheckerConfig());
  }

  getCollectionModuleCheckerPriority(): number {
    return QVConsts.PRIORITY_NONE;
  }
}
