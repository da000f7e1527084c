import { getHost } from '@/engine';
import { cConfig } from '../config/cConfig';
import { QVConsts } from '../consts/QVConsts';
import { perRun } from '../run';
import { numberOf, textOf } from '../tools/values';
import { maskSecrets } from './maskSecrets';

/** The machine's log as it was before the console hook. */
export const plainLog = perRun(() => getHost().log.bind(getHost()));

const writer =
  (level: 'log' | 'warn' | 'error') =>
  (...parts: unknown[]): void => {
    if (QVLog.console.allowConsole) plainLog()(level, ...parts);
  };

/**
 * The SDK's own console. It is open in every build that may print anything; after that the level that silences the
 * game's lines does not touch it.
 */
export const QVLog = {
  console: {
    allowConsole: numberOf(cConfig().i_sdk_debug_mode) > 0,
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
