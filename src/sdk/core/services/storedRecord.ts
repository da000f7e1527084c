import { readJson } from '@/framework';
import { QVConfig } from '../config/QVConfig';
import { type Fields, fieldsOf } from '../tools/values';
import { QVStorageManager } from './QVStorageManager';

/** Games on one site share its storage, so the key holds the game's number. */
const keyOf = (owner: string) => `${owner}_record_${QVConfig.getNumber('s_sdk_tallyhub_game_id')}`;

/** What a service has stored; empty when there is nothing that can be read. */
export function readRecord(owner: string): Fields {
  return fieldsOf(readJson(QVStorageManager.getInstance().getStorage(keyOf(owner))));
}

export function writeRecord(owner: string, record: object): void {
  QVStorageManager.getInstance().setStorage(keyOf(owner), JSON.stringify(record));
}
