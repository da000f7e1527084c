import { getHost } from '@/engine';
import { cConfig } from '../config/cConfig';
import { QVConsts } from '../consts/QVConsts';
import { perRun } from '../run';
import { numberOf, textOf } from '../tools/values';
import { maskSecrets } from './maskSecrets';

/** The machine's log as it was before the console hook. */
export const plainLog = perRun(() => getHost().log.bind(getHost()));

/** The `i_sdk_debug_mode` in force; `QVConfig` keeps it so. */
export const debugMode = perRun(() => ({ level: numberOf(cConfig().i_sdk_debug_mode) }));

const writer =
  (level: 'log' | 'warn' | 'error') =>
  (...parts: unknown[]): void => {
    if (QVLog.console.allowConsole && debugMode().level > 0) plainLog()(level, ...parts);
  };

/** The SDK's own console. Debug mode 0 silences it; above that, the mode sorts out only the game's lines. */
export const QVLog = {
  console: {
    /** A tester's switch. */
    allowConsole: true,
    info: writer('log'),
    log: writer('log'),
    warn: writer('warn'),
    error: writer('error'),
  },

  /** A line for the highest debug mode only. */
  debug(...parts: unknown[]): void {
    if (QVConsts.B_INNER_DEBUG) QVLog.console.log(...parts.map(textOf).map(maskSecrets));
  },
};

/** Runs what must not take its caller down with it. False when it threw. */
export function attempt(complaint: string, work: () => void): boolean {
  try {
    work();
    return true;
  } catch (error) {
    QVLog.console.error(complaint, error);
    return false;
  }
}
