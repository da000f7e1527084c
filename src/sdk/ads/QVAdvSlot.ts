import { QVConsts } from '../core/consts/QVConsts';
import { sdk } from '../core/run';
import { attempt, QVLog } from '../core/services/QVLog';
import { type AdError, ownError, type ShowData } from './adTypes';
import {
  type Candidate,
  draw,
  drawObject,
  drawScheme,
  getValidSchemes,
  getValidTemplates,
} from './draws';
import type { QVAdvObjectBase } from './objects/QVAdvObjectBase';
import type { Scheme, Template } from './showList';

interface OpenRequest {
  data: ShowData;
  /** The templates that have not been tried yet. */
  candidates: Candidate[];
  /** The ad that was told to show. */
  object: QVAdvObjectBase | null;
}

const { ADV_PRELOAD_STATE_READY, ADV_PRELOAD_STATE_LOADING, ADV_PRELOAD_STATE_NOAD } = QVConsts;
const FAILED = QVConsts.ADV_RESULT_CODE_FAILED;

const manager = () => sdk().advManager;

/** One place in the game for ads. It is busy from a request until its ad has closed or failed. */
export class QVAdvSlot {
  openingInfo: OpenRequest | null = null;
  /** That of its best ad; none until one of them has told its own. */
  preLoadState: number | undefined;
  /** The template that was drawn last. */
  showTid = '';
  validAdvKeys: string[] = [];

  constructor(
    readonly advId: string,
    readonly schemes: readonly Scheme[],
    readonly subAids: readonly string[],
    readonly rcd: number,
  ) {}

  // --- opening

  openAdv(data: ShowData): void {
    const candidates = drawScheme(this.advId, this.schemes);
    this.openingInfo = { data, candidates, object: null };
    if (candidates.length) this.showNextAdv();
    else this._fail(data, ownError(`广告位[${this.advId}]未获取到有效策略`));
  }

  /**
   * Tries the request's templates, each once, until one has an ad to show.
   * @param lastError why the ad before has passed the request on
   */
  showNextAdv(lastError?: AdError): void {
    const request = this.openingInfo;
    if (!request) return;
    request.object = null;
    const drawn = draw(request.candidates);
    if (!drawn) {
      this._fail(request.data, lastError ?? ownError(`广告位[${this.advId}]无有效模板展示`));
      return;
    }
    const { template } = drawn;
    request.candidates = request.candidates.filter((other) => other.template !== template);
    this.showTid = template.templateId;
    const objection = objectionTo(template);
    const object = objection ? null : drawObject(template);
    if (object) this._show(request, template, object);
    else {
      QVLog.console.warn(`QVAdvSlot-showNextAdv:模板[${this.showTid}]`, objection ?? 'has no ad');
      this.showNextAdv();
    }
  }

  /** The ad may report from within `showAdv`, so all is in place before. */
  private _show(request: OpenRequest, template: Template, object: QVAdvObjectBase): void {
    const { data } = request;
    request.object = object;
    data.type = manager().getAdvTypeByTemplateId(template.templateId);
    data.rewardType = template.rewardType;
    manager().onAdvObjectLifeCycleShowRequest(object.advKey, data);
    if (attempt(`${object.className}.showAdv has exception!`, () => object.showAdv(data))) return;
    manager().onAdvObjectLifeCycleFail(object.advKey, ownError(QVConsts.ADV_FAIL_TIP_NOAD), data);
  }

  private _fail(data: ShowData, error: AdError): void {
    this.openingInfo = null;
    manager().responseOpenAdvResult(data, FAILED, error);
  }

  /** True when its ad was told to close, which then reports by itself; else the game is told why not. */
  closeAdv(data: ShowData): boolean {
    const object = this.openingInfo?.object;
    if (object?.isOpened) {
      object.closeAdv(data);
      return true;
    }
    manager().responseCloseAdvResult(data, FAILED, object ? '广告未展示' : 'advobject未找到');
    return false;
  }

  // --- whether there is anything to show

  refreshValidAdvKeys(): void {
    const schemes = getValidSchemes(this.schemes);
    if (!schemes.length) return;
    const candidates = schemes.flatMap((scheme) => getValidTemplates(this.advId, scheme));
    const items = candidates.flatMap(({ template }) => template.items);
    this.validAdvKeys = [...new Set(items.map(({ advKey }) => advKey))];
  }

  onAdvObjectPreloadStateChanged(advKey: string): void {
    if (this.validAdvKeys.includes(advKey)) this.refreshPreloadState();
  }

  refreshPreloadState(): void {
    const states = this.validAdvKeys.map((key) => manager().getAdvObjPreloadStateByAdvKey(key));
    const best = [ADV_PRELOAD_STATE_READY, ADV_PRELOAD_STATE_LOADING].find((state) =>
      states.includes(state),
    );
    this.preLoadState = best ?? ADV_PRELOAD_STATE_NOAD;
  }
}

function objectionTo({ templateId, rcd }: Template): string | null {
  const { limits } = manager();
  const type = manager().getAdvTypeByTemplateId(templateId);
  const objection = limits.objectionTo(type);
  if (objection) return objection;
  if (manager().isAdvTypeOpened(type)) return `one ${type} is open`;
  return limits.passTemplate(templateId, rcd) ? null : 'in template cd';
}
