import { QVConfig } from '../config/QVConfig';
import { fieldsOf, memberOf, numberOf } from './values';

/** Seconds, where the limits name no longest time. */
const LONGEST = 10000;

/** Whether a recording of the screen is of a length that the channel takes. */
export function recordVideoTimeLimit(type: string | number, seconds: number) {
  const limits = QVConfig.get('t_sdk_record_duration_limit_object');
  const limit = fieldsOf(memberOf(limits, String(type)) ?? memberOf(limits, '*'));
  const min = numberOf(limit.min);
  const max = numberOf(limit.max) || LONGEST;
  if (seconds < min) return { isConform: false, msg: `录屏时间少于${min}秒` };
  if (seconds > max) return { isConform: false, msg: `录屏时间大于${max}秒` };
  return { isConform: true, msg: '' };
}
