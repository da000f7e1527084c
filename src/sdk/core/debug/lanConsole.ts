import { getHost } from '@/engine';
import { QVConfig } from '../config/QVConfig';
import { perRun, sdk } from '../run';
import { QVLog } from '../services/QVLog';
import { QVStorageManager } from '../services/QVStorageManager';
import { isSafeSocketAddress } from '../tools/addresses';
import { QVWebSocket } from './QVWebSocket';

/** Names the tester's address in the storage, and the line on the screen that reminds him of it. */
export const LAN_KEY = 'console_lan_id';

/** Characters; what has no more is hardly more than a scheme. */
const NO_ADDRESS = 10;

/** The wire to a log server in the tester's network, for phones whose console nobody can see. */
export const lanConsole = perRun(() => ({ socketingWS: null as QVWebSocket | null }));

export function _start_console_print_LAN(): void {
  const lan = lanConsole();
  if (lan.socketingWS) return;
  const address = findAddress();
  const url = `${address}:${QVConfig.getNumber('i_sdk_lan_debug_port')}/websocket/test`;
  QVLog.console.log('console_lan_id:', address);
  if (!address || !isSafeSocketAddress(url)) {
    QVLog.console.log('不支持WebSocket局域网调试');
    return;
  }
  QVLog.console.log('支持WebSocket局域网调试');
  const end = (...why: unknown[]) => {
    QVLog.console.log(...why);
    _close_console_print_LAN();
  };
  lan.socketingWS = new QVWebSocket(url, {
    onOpen() {
      QVLog.console.log('Connection open ...');
      sdk().moduleCheckerManager.addDebugInfo(LAN_KEY, '已开启局域网调试');
    },
    onMessage: (text) => QVLog.console.log('Received Message:', text),
    onClose: () => end('Connection closed'),
    onError: (error) => end('局域网调试错误:', error),
  });
}

export function _close_console_print_LAN(): void {
  lanConsole().socketingWS?.close();
  lanConsole().socketingWS = null;
  sdk().moduleCheckerManager.removeDebugInfo(LAN_KEY);
}

/** The storage is also read directly, since the first lines come before the channel's module has started. */
function findAddress(): string {
  const built = QVConfig.getText('s_sdk_lan_debug_address');
  return (
    getHost().storage.get(LAN_KEY) ||
    QVStorageManager.getInstance().getStorage(LAN_KEY) ||
    (built.length > NO_ADDRESS ? built : '')
  );
}
