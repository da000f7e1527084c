import { getHost } from '@/engine';
import { QVConfig } from '../config/QVConfig';
import { QVConsts } from '../consts/QVConsts';
import { plainLog } from '../services/QVLog';
import { lanConsole } from './lanConsole';

/** From which debug mode on a line is printed, and its number for the LAN console. */
const KINDS = {
  debug: { from: QVConsts.CONSOLE_OUTPUT_LEVEL_LOG, type: 1 },
  log: { from: QVConsts.CONSOLE_OUTPUT_LEVEL_LOG, type: 1 },
  warn: { from: QVConsts.CONSOLE_OUTPUT_LEVEL_WARN, type: 2 },
  error: { from: QVConsts.CONSOLE_OUTPUT_LEVEL_ERROR, type: 3 },
};

/** Silences the game's log below the debug mode of this moment, and passes the rest on to the LAN console. */
export function _hack_console_print_method(): void {
  const print = plainLog();
  const mode = QVConfig.getNumber('i_sdk_debug_mode');
  getHost().log = (level, ...data) => {
    const { from, type } = KINDS[level];
    if (mode < from) return;
    print(level, ...data);
    lanConsole().socketingWS?.send({ type, data });
  };
}
