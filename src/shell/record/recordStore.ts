import { getHost } from '@/engine';
import { Const, readJson } from '@/framework';

/** Everything that outlives the program: one member for each manager that keeps something, and three of its own. */
export interface GameRecord {
  __version__: number;
  /** Changes since the record began. */
  __age__: number;
  /** Whose it is, once the player has logged in. */
  loginId?: string;
  [owner: string]: unknown;
}

export const RECORD_VERSION = 1;

const recordKey = () => `record_game${Const.gameId}`;
/** The record as it was when the program last started or was left: it replaces one that broke. */
const copyKey = () => `${recordKey()}_copy`;
const keptKey = (number: number) => `${recordKey()}_kept${number > 1 ? number : ''}`;

/**
 * Gives the stored record, or null when there is none that this program can read. In place of one that broke
 * the copy is stored again, before anything makes a copy of the broken one.
 */
export function readRecord(): GameRecord | null {
  const { storage } = getHost();
  const text = storage.get(recordKey());
  const copy = storage.get(copyKey());
  if (text === null && copy === null) {
    warn('存档未找到！重置存档！');
    return null;
  }
  const record = parseRecord(text);
  if (record) return record;
  if (text !== null) keepAside(text);
  const saved = parseRecord(copy);
  if (saved) storage.set(recordKey(), copy!);
  return saved;
}

/** False when the record could not be kept. */
export function writeRecord(record: GameRecord): boolean {
  const { storage } = getHost();
  const text = JSON.stringify(record);
  if (storage.set(recordKey(), text)) return true;
  // With the storage full the copy has to make room.
  storage.remove(copyKey());
  return storage.set(recordKey(), text);
}

export function copyRecord(): void {
  const { storage } = getHost();
  const text = storage.get(recordKey());
  if (text !== null) storage.set(copyKey(), text);
}

/** Null for what is no record, or one of another version. */
export function parseRecord(text: string | null): GameRecord | null {
  if (!text) return null;
  const record = readJson(text) as GameRecord | null;
  if (typeof record !== 'object' || record === null || Array.isArray(record)) {
    warn('存档数据损坏！');
    return null;
  }
  if (record.__version__ === RECORD_VERSION) return record;
  warn('存档版本改变！');
  return null;
}

/**
 * Keeps a record that is no longer the player's: one that can't be read may be mended one day, or read by the
 * newer game that wrote it. Nothing is ever written over it.
 */
export function keepAside(text: string): void {
  const { storage } = getHost();
  let number = 1;
  for (;;) {
    const kept = storage.get(keptKey(number));
    if (kept === text) return;
    if (kept === null) break;
    number++;
  }
  storage.set(keptKey(number), text);
}

const warn = (fault: string) => getHost().log('warn', `警告] mgrRecord._readRecord ${fault}`);
