import { QVConfig } from '../core/config/QVConfig';
import { QVConsts } from '../core/consts/QVConsts';
import { QVSdkModuleLoader } from '../core/modules/QVSdkModuleLoader';
import { QVLog } from '../core/services/QVLog';
import { textOf, toArray } from '../core/tools/values';
import { rewardType, type ShowData } from './adTypes';
import type { QVAdvBase } from './objects/QVAdvBase';
import type { QVAdvObjectBase } from './objects/QVAdvObjectBase';
import { QVAdvSlot } from './QVAdvSlot';
import { counterNames } from './rules/counterNames';
import { QVAdvExpManager } from './rules/QVAdvExpManager';
import { readShowList, type SlotPlan, type Template, type TemplateItem } from './showList';

/** Milliseconds from a load that was refused to the next. */
const ADV_RELOAD_DEFAULT_TIME = 15000;

/**
 * The slots, templates and ads of the show list in force. An ad that the next list names too lives on, and what is open
 * stays until it has closed.
 */
export class AdvModel {
  readonly advId_2_advSlot = new Map<string, QVAdvSlot>();
  templateId_2_advTemplate = new Map<string, Template>();
  readonly advKey_2_advObject = new Map<string, QVAdvObjectBase>();
  /** Each channel's own start for all of its ads; made once. */
  readonly adMainName_2_obj = new Map<string, QVAdvBase>();
  /** What the list names; anything else only waits for its end. */
  private _listed = { advIds: new Set<string>(), advKeys: new Set<string>() };

  /** A list that can't be read changes nothing. */
  initAdv(): void {
    const list = readShowList(QVConfig.get('o_sdk_adv_show_list'));
    if (!list) return;
    QVAdvExpManager.updateExpKeys(counterNames(list.templateIds));
    this.templateId_2_advTemplate = new Map(list.templates.map((t) => [t.templateId, t]));
    const open = [...this.advId_2_advSlot.values()].filter(({ openingInfo }) => openingInfo);
    const templates = list.templates.filter(usedBy(list.slots));
    this._buildSlots(list.slots);
    this._listed = {
      advIds: new Set(this.advId_2_advSlot.keys()),
      advKeys: new Set(templates.flatMap(({ items }) => items.map(({ advKey }) => advKey))),
    };
    this._keepOpen(open);
    this.dropUnlisted();
    const known = [...this.advKey_2_advObject.keys()];
    const created = this._buildObjects(templates);
    this.refreshSlots();
    // The slots are new, and have yet to hear which ads are ready.
    for (const advKey of known) this.onAdvObjectPreloadStateChanged(advKey);
    this._introduceToMainObjects(created);
    QVLog.debug('QVAdvManager-initAdv', list);
  }

  /** The first to name an id has it. */
  private _buildSlots(plans: SlotPlan[]): void {
    this.advId_2_advSlot.clear();
    for (const { advId, schemes, subAids, rcd } of plans) {
      const family = [advId, ...subAids];
      for (const id of family) {
        if (this.advId_2_advSlot.has(id)) continue;
        const siblings = family.filter((other) => other !== id);
        this.advId_2_advSlot.set(id, new QVAdvSlot(id, schemes, siblings, rcd));
      }
    }
  }

  /** The new slots go on with the old ones' requests, so that nothing opens over an ad and it can still be closed. */
  private _keepOpen(slots: QVAdvSlot[]): void {
    for (const { advId, openingInfo } of slots) {
      const slot = this.advId_2_advSlot.get(advId) ?? new QVAdvSlot(advId, [], [], 0);
      slot.openingInfo = openingInfo;
      this.advId_2_advSlot.set(advId, slot);
    }
  }

  /** Lets go of all that the list doesn't name, but for what is open. */
  dropUnlisted(): void {
    const open = new Set<QVAdvObjectBase | null>();
    for (const { advId, openingInfo } of this.advId_2_advSlot.values()) {
      if (openingInfo) open.add(openingInfo.object);
      else if (!this._listed.advIds.has(advId)) this.advId_2_advSlot.delete(advId);
    }
    for (const [advKey, object] of this.advKey_2_advObject) {
      if (this._listed.advKeys.has(advKey) || open.has(object)) continue;
      this.advKey_2_advObject.delete(advKey);
      object.onDisposeModule();
    }
  }

  /** Gives those that are new. */
  private _buildObjects(templates: Template[]): QVAdvObjectBase[] {
    const isNew = ({ advKey }: TemplateItem) => !this.advKey_2_advObject.has(advKey);
    return templates.flatMap(({ moduleName, items }) =>
      items.filter(isNew).flatMap((item) => createObject(moduleName, item) ?? []),
    );
  }

  /** A main object that is made now tells its ads by itself. */
  private _introduceToMainObjects(created: QVAdvObjectBase[]): void {
    const known = new Map(this.adMainName_2_obj);
    for (const object of created) {
      const name = object.getMainClassNameString();
      const main = known.get(name);
      if (main) object.receiveMainClassInitState(main.initState);
      else if (!this.adMainName_2_obj.has(name)) this._createMainObject(name);
    }
  }

  private _createMainObject(name: string): void {
    const offers = [...QVSdkModuleLoader.getSubAdMainClassName()];
    const [moduleName = ''] = offers.find(([, offered]) => offered === name) ?? [];
    const main = QVSdkModuleLoader.getObjectByModuleName(moduleName)?.createMainAdObj();
    if (main) this.adMainName_2_obj.set(name, main);
  }

  updateAdvKeyObjMap(advKey: string, object: QVAdvObjectBase): void {
    this.advKey_2_advObject.set(advKey, object);
  }

  /** The rules may hold otherwise now. */
  refreshSlots(): void {
    for (const slot of this.advId_2_advSlot.values()) slot.refreshValidAdvKeys();
  }

  onAdvObjectPreloadStateChanged(advKey: string): void {
    for (const slot of this.advId_2_advSlot.values()) slot.onAdvObjectPreloadStateChanged(advKey);
  }

  // --- looking up

  getAdvSlotByAdvId(advId: ShowData['advId']): QVAdvSlot | undefined {
    return this.advId_2_advSlot.get(textOf(advId));
  }

  getTemplateObjByTid(tid: string): Template | undefined {
    return this.templateId_2_advTemplate.get(tid);
  }

  getAdvKeysByTemplateId(tid: string): string[] {
    return this.getTemplateObjByTid(tid)?.items.map(({ advKey }) => advKey) ?? [];
  }

  getTemplatesByAdvKey(advKey: string): Template[] {
    const templates = [...this.templateId_2_advTemplate.values()];
    return templates.filter(({ items }) => items.some((item) => item.advKey === advKey));
  }

  getAdvObjectByAdvKey(advKey: string): QVAdvObjectBase | undefined {
    return this.advKey_2_advObject.get(advKey);
  }

  getAdvObjsByTid(tid: string): QVAdvObjectBase[] {
    return this.getAdvKeysByTemplateId(tid).flatMap((key) => this.getAdvObjectByAdvKey(key) ?? []);
  }

  getAdvObjectsByName(mainName: string): QVAdvObjectBase[] {
    const objects = [...this.advKey_2_advObject.values()];
    return objects.filter((object) => object.getMainClassNameString() === mainName);
  }

  getAdvObjectOpeningByAdvType(type: string): QVAdvObjectBase | undefined {
    return [...this.advKey_2_advObject.values()].find((ad) => ad.advType === type && ad.isOpened);
  }

  /** Whether an ad of this type is on the screen, and in the way of another. */
  isAdvTypeOpened(type: string): boolean {
    const exempt = toArray(QVConfig.get('t_sdk_exempt_advType_limit_arrays'));
    return !exempt.includes(type) && !!this.getAdvObjectOpeningByAdvType(type);
  }

  getAdvTypeByTemplateId(tid: string): string {
    return this.getAdvObjsByTid(tid)[0]?.advType ?? '';
  }

  getRewardTypeByTemplateId(tid: string): string {
    return this.getTemplateObjByTid(tid)?.rewardType ?? rewardType.show;
  }

  getAdvObjPreloadStateByAdvKey(advKey: string): number {
    return this.getAdvObjectByAdvKey(advKey)?.preLoadState ?? QVConsts.ADV_PRELOAD_STATE_NOAD;
  }

  /** The shortest cool-down among the templates of this ad. */
  getRcdByAdvKey(advKey: string): number {
    const coolDowns = this.getTemplatesByAdvKey(advKey).map(({ rcd }) => rcd);
    return coolDowns.length ? Math.min(...coolDowns) : 0;
  }

  getAdvReloadTime(): number {
    return QVConfig.getNumber('i_sdk_adv_reload_time') || ADV_RELOAD_DEFAULT_TIME;
  }
}

function usedBy(slots: SlotPlan[]): (template: Template) => boolean {
  const named = slots.flatMap(({ schemes }) => schemes.flatMap(({ tids }) => tids));
  return ({ templateId }) => {
    const bUsed = named.includes(templateId);
    if (!bUsed) QVLog.console.warn(`QVAdvManager-initAdv:tid [${templateId}] no advId use`);
    return bUsed;
  };
}

function createObject(className: string, { arg, loadType }: TemplateItem) {
  const offers = [...QVSdkModuleLoader.getSubAdModuleClassName()];
  const [moduleName = ''] = offers.find(([, offered]) => offered.includes(className)) ?? [];
  const object = QVSdkModuleLoader.getObjectByModuleName(moduleName)?.createSubAdObj(
    className,
    arg,
  );
  if (object) object.setLoadType = loadType;
  else QVLog.console.warn(`QVAdvManager-initAdv: class ${className} not found ,continue`);
  return object;
}
