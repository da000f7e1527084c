/*
 * Carries the outcome of ad requests to the game through `sdk().response`, one command for each
 * kind of outcome. Replies that only hand back request fields come from one factory, `sender`;
 * those for opening are methods, since they add the drawn type and, for ordinary ads, feed the
 * limits.
 */
import { QVConsts } from '../core/consts/QVConsts';
import { sdk } from '../core/run';
import type { QVAdvNativeData } from '../panels/IMCPanel';
import type { AdvLimits } from './AdvLimits';
import type { AdError, ShowData } from './adTypes';
import { QVAdvTrimErrorManager } from './rules/QVAdvTrimErrorManager';

const SUCCESS = QVConsts.ADV_RESULT_CODE_SUCCESS;

/** By these the game knows its request again. */
const ECHOED = ['advId', 'userData', 'tag'] as const;

/**
 * Null or undefined becomes an empty text, while 0 and false stay: `{ advId: 7 }` gives advId 7,
 * userData '' and tag ''.
 */
const echo = (data: ShowData, names: readonly (keyof ShowData)[]) =>
  Object.fromEntries(names.map((name) => [name, data[name] ?? '']));

/**
 * Held back on failure, because the record may still carry the type of a template that was tried
 * in vain.
 */
const kindOf = (data: ShowData, code: number) =>
  code === SUCCESS ? echo(data, ['type', 'rewardType']) : {};

const sender =
  (cmd: string, names: readonly (keyof ShowData)[] = ECHOED) =>
  (data: ShowData, code: number, msg: string) =>
    sdk().response(cmd, { code, msg, ...echo(data, names) });

/** Everything that the game is told about ads. */
export class AdvResults {
  constructor(private readonly _limits: Pick<AdvLimits, 'countOpen'>) {}

  readonly responseRewardAdvResult = sender(QVConsts.CMD_REWARD_ADV_RESULT);
  readonly responseClickAdvResult = sender(QVConsts.CMD_CLICK_ADV_RESULT);
  readonly responseCloseAdvResult = sender(QVConsts.CMD_CLOSE_ADV_RESULT);
  readonly responseClickNativeAdvResult = sender(QVConsts.CMD_CLICK_NATIVE_ADV_RESULT, [
    'nativeType',
    ...ECHOED,
  ]);
  readonly responseCloseNativeAdvResult = sender(QVConsts.CMD_CLOSE_NATIVE_ADV_RESULT, [
    'nativeType',
    ...ECHOED,
  ]);
  readonly responseCloseAllAdvResult = sender(QVConsts.CMD_CLOSE_ALL_ADV_BY_TYPE_RESULT, [
    'type',
    'userData',
  ]);

  responseOpenAdvResult(data: ShowData, code: number, error: AdError): void {
    // An error with an empty code, as `ownError` makes it, is passed on as null.
    const msg = QVAdvTrimErrorManager.trimErrMessage(error.msg, error.code ? error : null);
    // Counted before the reply, so a game that reacts to it by opening another ad meets the new
    // count.
    if (code === SUCCESS) this._limits.countOpen(data.type ?? '');
    sdk().response(QVConsts.CMD_OPEN_ADV_RESULT, {
      code,
      msg,
      ...echo(data, ECHOED),
      ...kindOf(data, code),
    });
  }

  responseOpenNativeAdvResult(
    data: ShowData,
    nativeType: string,
    code: number,
    msg: string,
    nativeData: QVAdvNativeData = {},
  ): void {
    // Opening a native ad counts nothing here, and its message goes out as given.
    const result = { code, msg, ...echo(data, ECHOED), nativeType, nativeData };
    sdk().response(QVConsts.CMD_OPEN_NATIVE_ADV_RESULT, { ...result, ...kindOf(data, code) });
  }

  getAdvStateResult(states: object, userData: unknown = ''): void {
    sdk().response(QVConsts.CMD_GET_ADV_STATE_RESULT, { states, userData });
  }

  pauseSound(): void {
    sdk().response(QVConsts.CMD_PAUSE_SOUND_RESULT, {});
  }

  resumeSound(): void {
    sdk().response(QVConsts.CMD_RESUME_SOUND_RESULT, {});
  }
}
