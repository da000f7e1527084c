import { QVConsts } from '../core/consts/QVConsts';
import { sdk } from '../core/run';
import { QVLog } from '../core/services/QVLog';
import { QVTools } from '../core/tools/QVTools';
import type { QVAdvObjectBase } from './objects/QVAdvObjectBase';
import { QVAdvExpManager } from './rules/QVAdvExpManager';
import type { Scheme, Template } from './showList';

const CERTAIN = QVConsts.ADV_MUST_DEFAULT_WEIGHT;

/** A template that a scheme may draw now. */
export interface Candidate {
  template: Template;
  weight: number;
}

/** Weights are shares up to a sum of 100, and percentages from there on: a first one of 100 always wins. */
export function draw<T extends { weight: number }>(choices: readonly T[]): T | null {
  const index = QVTools.calcWheelTargetByArray(
    choices.map(({ weight }) => weight),
    CERTAIN,
  );
  return index === null ? null : choices[index];
}

/** Those of weight 100 come first, and among them the last of the list. */
export function getValidSchemes(schemes: readonly Scheme[]): Scheme[] {
  const valid = schemes.filter(({ exp, weight }) => weight > 0 && QVAdvExpManager.calcExp(exp));
  const certain = valid.filter(({ weight }) => weight === CERTAIN).reverse();
  return [...certain, ...valid.filter(({ weight }) => weight !== CERTAIN)];
}

export function getValidTemplates(advId: string, { tids, tidWeights }: Scheme): Candidate[] {
  return tids.flatMap((tid, i) => {
    const template = sdk().advManager.getTemplateObjByTid(tid);
    if (!template) {
      const fault = '不存在模板对象，需检查模板列表中是否配置该模板id';
      QVLog.console.warn(
        `QVAdvSlot-getValidTemplates:广告位【${advId}】对应的模板【${tid}】${fault}`,
      );
    }
    const bValid = template && tidWeights[i] > 0 && QVAdvExpManager.calcExp(template.exp);
    return bValid ? { template, weight: tidWeights[tids.indexOf(tid)] } : [];
  });
}

/** The templates of a scheme that is drawn from those that have any; none when there is no such scheme. */
export function drawScheme(advId: string, schemes: readonly Scheme[]): Candidate[] {
  const choices = getValidSchemes(schemes)
    .map((scheme) => ({ weight: scheme.weight, templates: getValidTemplates(advId, scheme) }))
    .filter(({ templates }) => templates.length);
  return draw(choices)?.templates ?? [];
}

/** An ad that is ready goes before all that are not, whatever they weigh. */
export function drawObject({ items }: Template): QVAdvObjectBase | null {
  const all = items.flatMap(({ advKey, argWeight }) => {
    const object = sdk().advManager.getAdvObjectByAdvKey(advKey);
    return object ? { object, weight: argWeight } : [];
  });
  const ready = all.filter(
    ({ object }) => object.preLoadState === QVConsts.ADV_PRELOAD_STATE_READY,
  );
  return draw(ready.length ? ready : all)?.object ?? null;
}
