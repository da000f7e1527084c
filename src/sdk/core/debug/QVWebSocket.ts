import { getHost, type Socket, type SocketEvents } from '@/engine';
import { QVTimer } from '../services/QVTimer';

/** Seconds between two messages of a backlog. */
const DRAIN_SPAN = 0.03;
/** Messages that may wait for a server that never answers; older ones make room. */
const LONGEST_QUEUE = 500;

/** A socket that keeps what is sent before it is open. Once it has ended, it tells nothing more. */
export class QVWebSocket {
  socketingWS: Socket | null;
  /** True while it is open. */
  isOpening = false;
  readonly socketMsgCache: string[] = [];
  private readonly _drain = new QVTimer(DRAIN_SPAN, -1, () => this.clearCache());

  constructor(url: string, owner: SocketEvents) {
    const end = (tell: () => void) => {
      if (!this.socketingWS) return;
      this.close();
      tell();
    };
    this.socketingWS = getHost().socket(url, {
      onOpen: () => {
        this.isOpening = true;
        owner.onOpen();
      },
      onMessage: (text) => owner.onMessage(text),
      onClose: () => end(() => owner.onClose()),
      onError: (error) => end(() => owner.onError(error)),
    });
  }

  send(message: unknown): void {
    if (!this.socketingWS) return;
    const text = jsonOf(message);
    if (this.isOpening && !this._drain.isRunning()) {
      this.socketingWS.send(text);
      return;
    }
    if (this.socketMsgCache.push(text) > LONGEST_QUEUE) this.socketMsgCache.shift();
    if (!this._drain.isRunning()) this._drain.start();
  }

  close(): void {
    const socket = this.socketingWS;
    this.socketingWS = null;
    this.isOpening = false;
    this.socketMsgCache.length = 0;
    this._drain.stop();
    socket?.close();
  }

  clearCache(): void {
    if (!this.socketMsgCache.length) this._drain.stop();
    else if (this.isOpening) this.socketingWS?.send(this.socketMsgCache.shift()!);
  }
}

function jsonOf(message: unknown): string {
  // Left to JSON, an error would arrive as "{}".
  const readable = (_key: string, value: unknown) =>
    value instanceof Error ? (value.stack ?? String(value)) : value;
  try {
    return JSON.stringify(message, readable);
  } catch (error) {
    return JSON.stringify({ type: 3, data: [String(error)] });
  }
}
