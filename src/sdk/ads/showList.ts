import { QVConsts } from '../core/consts/QVConsts';
import { QVLog } from '../core/services/QVLog';
import { type Fields, isAbsent, isTable, numberOf, textOf, toArray } from '../core/tools/values';

/*
 * The show list says which ads run where. A slot draws one of its schemes, the scheme one of its templates, the
 * template one of its args; each arg is one ad of a channel. Cool-downs (`rcd`) are milliseconds; `exp` is a rule
 * over the counters that must hold.
 */

export interface TemplateItem {
  arg: string;
  advKey: string;
  argWeight: number;
  loadType: number | null;
}

export interface Template {
  templateId: string;
  /** The class of its ads. */
  moduleName: string;
  rewardType: string;
  exp: unknown;
  rcd: number;
  items: TemplateItem[];
}

export interface Scheme {
  tids: string[];
  tidWeights: number[];
  exp: unknown;
  weight: number;
}

export interface SlotPlan {
  advId: string;
  schemes: Scheme[];
  /** Further slots with the same schemes. */
  subAids: string[];
  rcd: number;
}

export interface ShowList {
  /** Also of the templates that were left out. */
  templateIds: string[];
  templates: Template[];
  slots: SlotPlan[];
}

/** Says what is wrong at one place of the list; gives null, for "leave it out". */
type Complain = (fault: string) => null;

const { ADV_MUST_DEFAULT_WEIGHT: CERTAIN, ADV_RANDOM_DEFAULT_WEIGHT: EVEN } = QVConsts;

function complain(fault: string): null {
  QVLog.console.warn(`QVAdvManager-initAdv:${fault}`);
  return null;
}

const isThere = <T>(value: T | null): value is T => value !== null;
const isName = (value: unknown): value is string => typeof value === 'string' && value !== '';

/** Null when it is no list at all; throws when it is no JSON. Faulty parts are left out or mended. */
export function readShowList(text: unknown): ShowList | null {
  if (!isName(text)) return complain('adv show list error');
  const { templates, advSlots } = JSON.parse(text) ?? {};
  if (!isTable(templates)) return complain('templates error');
  if (!isTable(advSlots)) return complain('advSlots error');
  return {
    templateIds: Object.keys(templates),
    templates: Object.entries(templates).map(readTemplate).filter(isThere),
    slots: Object.entries(advSlots).map(readSlot).filter(isThere),
  };
}

function readTemplate([templateId, template]: [string, unknown]): Template | null {
  const say: Complain = (fault) => complain(`模板【 ${templateId} 】${fault}`);
  if (!isTable(template)) return say('格式配置非法');
  const { moduleName, rewardType, args } = template;
  if (!isName(moduleName)) return say('缺少必配字段moduleName');
  if (!isName(rewardType)) return say('缺少必配字段rewardType');
  if (!Array.isArray(args)) return say('缺少必配字段args，或格式非法');
  if (!args.length) return say('必配字段args长度不能为0');
  const items = readItems(template, say);
  const rcd = readCoolDown(template, say);
  return { templateId, moduleName, rewardType, exp: template.exp ?? '', rcd, items };
}

/** An arg that is named twice is one ad, with its first load type and its last weight. */
function readItems(
  { moduleName, args, argWeights, loadTypes }: Fields,
  say: Complain,
): TemplateItem[] {
  const weights = toArray(argWeights);
  const types = typeof loadTypes === 'string' ? [...loadTypes] : toArray(loadTypes);
  const items = new Map<string, TemplateItem>();
  for (const [i, written] of toArray(args).entries()) {
    const arg = textOf(written);
    if (arg !== written) say(`参数${arg}，为非字符串类型`);
    const argWeight = weights.length ? numberOf(weights[i], Number.NaN) : EVEN;
    const loadType = isAbsent(types[i]) ? null : numberOf(types[i]);
    items.set(arg, { arg, advKey: `${moduleName}_${arg}`, loadType, ...items.get(arg), argWeight });
  }
  return [...items.values()];
}

function readSlot([advId, slot]: [string, unknown]): SlotPlan | null {
  const say: Complain = (fault) => complain(`广告位【 ${advId} 】${fault}`);
  if (!isTable(slot)) return say('格式配置非法');
  if (!Array.isArray(slot.schemes)) return say('缺少必配字段schemes,或该字段格式非法');
  const rcd = readCoolDown(slot, say);
  const schemes = slot.schemes
    .map((scheme, i) => readScheme(scheme ?? {}, (fault) => say(`第【 ${i + 1} 】条策略${fault}`)))
    .filter(isThere);
  return { advId, schemes, subAids: toArray(slot.subAids).map(textOf), rcd };
}

function readScheme({ tids, tidWeights, exp, weight }: Fields, say: Complain): Scheme | null {
  if (!Array.isArray(tids)) return say('缺少必配字段tids,或该字段格式非法');
  if (!tids.length) return say('必配字段tids长度不能为0');
  const weights = toArray(tidWeights);
  const fault = weights.length ? '格式异常' : '未配置';
  const weightAt = (i: number) =>
    numberOr(weights[i], CERTAIN, say, `第【 ${i + 1} 】个模板权重${fault}，`);
  return {
    tids: tids.map(textOf),
    tidWeights: tids.map((_, i) => weightAt(i)),
    exp: exp ?? '',
    weight: numberOr(weight, EVEN, say, '字段weight格式异常，'),
  };
}

function readCoolDown({ rcd }: Fields, say: Complain): number {
  return numberOr(rcd, 0, say, '字段rcd未配置或格式错误，');
}

/** Here a text is no number, whatever it says. */
function numberOr(value: unknown, otherwise: number, say: Complain, fault: string): number {
  if (typeof value === 'number') return value;
  say(`${fault}写入默认值${otherwise}`);
  return otherwise;
}
