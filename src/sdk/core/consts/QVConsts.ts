import { adConsts } from './adConsts';
import { commands } from './commands';
import { reservedCommands } from './reservedCommands';
import { statisticsConsts } from './statisticsConsts';

/** The SDK's vocabulary. */
export const QVConsts = {
  ...commands,
  ...reservedCommands,
  ...statisticsConsts,
  ...adConsts,

  /** Switches a listener off. */
  PRIORITY_DISABLE: -2,
  PRIORITY_NONE: -1,

  /** From which `i_sdk_debug_mode` on each kind of line is printed. */
  CONSOLE_OUTPUT_LEVEL_WARN: 1,
  CONSOLE_OUTPUT_LEVEL_ERROR: 1,
  CONSOLE_OUTPUT_LEVEL_LOG: 2,
  CONSOLE_OUTPUT_LEVEL_INNER_DEBUG: 3,
  /** The one that changes: whether the SDK tells its every step. */
  B_INNER_DEBUG: false,

  COP_RETRY_TIME_SEC: 30,
  DEFAULT_REFERANCE_BANNER_HEIGHT: 200,

  QV_EVENT_ONREQUEST: 'onRequest',
  QV_EVENT_SHOW_PRIVACY_POLICY: 'showPrivacyPolicy',
  QV_EVENT_SHOW_PRIVACY_POLICY_WAIT: 'showPrivacyPolicyWait',
};
