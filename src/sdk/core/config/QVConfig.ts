import { qv } from '@/framework';
import { QVConsts } from '../consts/QVConsts';
import { offerSection } from '../debug/sections';
import { perRun } from '../run';
import { debugMode, QVLog } from '../services/QVLog';
import { isSafeAddress } from '../tools/addresses';
import { type Fields, isAbsent, memberOf, numberOf, textOf } from '../tools/values';
import { cConfig } from './cConfig';
import { ADDRESSES, BUILD_ONLY } from './defaults';

/** How the server says that a key is to be empty. */
const NOTHING = 'nil';

const state = perRun(() => {
  offerSection('config');
  return { currConfig: qv.clone(cConfig()) };
});

/** The configuration in force: that of the build, with the remote one laid over it. Read it anew at each use. */
export class QVConfig {
  static getConfig(): Readonly<Fields> {
    return state().currConfig;
  }

  static get(key: string): unknown {
    return memberOf(QVConfig.getConfig(), key);
  }

  static getText(key: string): string {
    return textOf(QVConfig.get(key));
  }

  static getNumber(key: string, otherwise = 0): number {
    return numberOf(QVConfig.get(key), otherwise);
  }

  /** Begins at the build's values again: what the server no longer says no longer holds. */
  static updateValueByCop(cop: Fields): void {
    const given = Object.entries(cop)
      .filter(([key, value]) => !isAbsent(value) && isAcceptable(key, value))
      .map(([key, value]) => [key, value === NOTHING ? '' : value]);
    state().currConfig = { ...qv.clone(cConfig()), ...Object.fromEntries(given) };
    refreshDebugMode();
  }

  /** A tester's choice. It holds for this run, unless the server names a mode itself. */
  static setDebugMode(level: number): void {
    cConfig().i_sdk_debug_mode = level;
    state().currConfig.i_sdk_debug_mode = level;
    refreshDebugMode();
  }
}

function isAcceptable(key: string, value: unknown): boolean {
  const fault = faultOf(key, value);
  if (fault) QVLog.console.warn(`QVConfig: the remote ${key} is left out: ${fault}`);
  return !fault;
}

function faultOf(key: string, value: unknown): string | null {
  if (Object.hasOwn(BUILD_ONLY, key)) return 'only the build sets it';
  if (value === NOTHING) return null;
  if (key.startsWith('i_') && Number.isNaN(numberOf(value, Number.NaN))) return 'it is no number';
  const bAddress = Object.hasOwn(ADDRESSES, key) && value !== '';
  return bAddress && !isSafeAddress(textOf(value)) ? 'it is no https address' : null;
}

function refreshDebugMode(): void {
  const level = QVConfig.getNumber('i_sdk_debug_mode');
  debugMode().level = level;
  QVConsts.B_INNER_DEBUG = level >= QVConsts.CONSOLE_OUTPUT_LEVEL_INNER_DEBUG;
}
