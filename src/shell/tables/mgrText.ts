import { Manager, qv } from '@/framework';
import { mgrCfg } from './mgrCfg';

/** Texts by their keys in the table `text_db`. */
export class mgrText extends Manager {
  static textMapping = new Map<string, string>();

  static override onLoad(): void {
    super.onLoad();
    mgrText.textMapping.clear();
    mgrCfg.forDb_from_text_db((key, { text }) => void mgrText.textMapping.set(key, text));
  }

  /** The key itself where there is no text. */
  static get(key: string): string {
    return mgrText.textMapping.get(key) || key;
  }

  static format(key: string, ...args: unknown[]): string {
    return qv.format(mgrText.get(key), ...args);
  }
}
