import { perRun } from '../run';
import { attempt, QVLog } from '../services/QVLog';
import { QVModuleTallyhub } from '../statistics/QVModuleTallyhub';
import { QVModule4399MiniGame } from './QVModule4399MiniGame';
import type { QVModuleBase } from './QVModuleBase';
import { QVModuleCdk } from './QVModuleCdk';
import { QVModuleClipboard } from './QVModuleClipboard';
import { QVModuleDefault } from './QVModuleDefault';
import { QVModuleUserData } from './QVModuleUserData';

/** In the order in which they start. The last one is the channel's. */
const MODULES = [
  QVModuleCdk,
  QVModuleTallyhub,
  QVModuleUserData,
  QVModuleClipboard,
  QVModuleDefault,
  QVModule4399MiniGame,
];

const tables = perRun(() => ({
  moduleName_2_object: new Map<string, QVModuleBase>(),
  moduleName_2_subAdvModuleClassName: new Map<string, string[]>(),
  moduleName_2_subAdvMainClassName: new Map<string, string>(),
}));

/** Starts the modules, and knows which of them makes which ads. */
export class QVSdkModuleLoader {
  static initAllModules(): QVModuleBase[] {
    return MODULES.flatMap((Module) => QVSdkModuleLoader.load(new Module()));
  }

  /** Gives the module and its sub-modules. One that fails to start stays among them. */
  static load(module: QVModuleBase): QVModuleBase[] {
    const { className } = module;
    tables().moduleName_2_subAdvModuleClassName.set(className, module.getSubAdModuleClassName());
    tables().moduleName_2_subAdvMainClassName.set(className, module.getAdMainClassName());
    const family = [module, ...module.loadSubModules()];
    for (const member of family) {
      tables().moduleName_2_object.set(member.className, member);
      QVLog.debug('QVSdkModuleLoader.load', member.className);
      attempt(`QVSdkModuleLoader: ${member.className} could not start`, () => member.init());
    }
    return family;
  }

  static getObjectByModuleName(className: string): QVModuleBase | undefined {
    return tables().moduleName_2_object.get(className);
  }

  static getSubAdModuleClassName(): ReadonlyMap<string, string[]> {
    return tables().moduleName_2_subAdvModuleClassName;
  }

  static getSubAdMainClassName(): ReadonlyMap<string, string> {
    return tables().moduleName_2_subAdvMainClassName;
  }
}
