import { getHost } from '@/engine';
import { Const, readJson } from '@/framework';
import { hasKnownShapes } from './recordShapes';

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

/** The stored text as this program last read or wrote it. Any other one comes from another tab. */
let known: string | null = null;

/**
 * Gives the stored record, or null when there is none that this program can read. In place of one that broke
 * the copy is stored again, before anything makes a copy of the broken one.
 */
export function readRecord(): GameRecord | null {
  const { storage } = getHost();
  const text = (known = storage.get(recordKey()));
  const copy = storage.get(copyKey());
  if (text === null && copy === null) {
    warn('存档未找到！重置存档！');
    return null;
  }
  const record = parseRecord(text);
  if (record) return record;
  if (text !== null) keepAside(text);
  const saved = parseRecord(copy);
  if (saved) store(copy!);
  return saved;
}

export const isChangedElsewhere = () => getHost().storage.get(recordKey()) !== known;

/**
 * Gives what another tab has stored meanwhile, with the members of `own` that only this one has changed.
 * Null when there is nothing to take over; a text that can't be read is kept aside.
 */
export function readNewerRecord(own: GameRecord): { record: GameRecord; bAdded: boolean } | null {
  if (!isChangedElsewhere()) return null;
  const before = (readJson(known ?? '') ?? {}) as GameRecord;
  known = getHost().storage.get(recordKey());
  const record = parseRecord(known);
  if (!record) {
    if (known) keepAside(known);
    return null;
  }
  const isUnchanged = (now: GameRecord, key: string) =>
    JSON.stringify(now[key]) === JSON.stringify(before[key]);
  const added = Object.keys(own).filter(
    (key) => key !== '__age__' && !isUnchanged(own, key) && isUnchanged(record, key),
  );
  for (const key of added) record[key] = own[key];
  record.__age__ = (record.__age__ || 0) + added.length;
  return { record, bAdded: added.length > 0 };
}

/** False when the record could not be kept. */
export function writeRecord(record: GameRecord): boolean {
  const text = JSON.stringify(record);
  getHost().log('log', 'mgrRecord flush, length:', text.length);
  if (store(text)) return true;
  // With the storage full the copy has to make room.
  getHost().storage.remove(copyKey());
  return store(text);
}

function store(text: string): boolean {
  const bKept = getHost().storage.set(recordKey(), text);
  if (bKept) known = text;
  return bKept;
}

/** What another tab has stored is that tab's to copy. */
export function copyRecord(): void {
  if (known !== null && !isChangedElsewhere()) getHost().storage.set(copyKey(), known);
}

export function isOfNewerGame(text: string): boolean {
  const version = (readJson(text) as GameRecord | null)?.__version__;
  return typeof version === 'number' && version > RECORD_VERSION;
}

/** Null for what is no record, or one of another version. */
export function parseRecord(text: string | null): GameRecord | null {
  if (!text) return null;
  const record = readJson(text) as GameRecord | null;
  if (typeof record !== 'object' || record === null || Array.isArray(record)) {
    warn('存档数据损坏！');
    return null;
  }
  if (record.__version__ !== RECORD_VERSION) warn('存档版本改变！');
  else if (!hasKnownShapes(record)) warn('存档数据损坏！');
  else return record;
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
