import { getHost, type HttpAnswer } from '@/engine';
import { readJson, Tools } from '@/framework';
import { mgrTip } from '@/shell/tips/mgrTip';

/** The server's side is tools/vite/dataFiles.ts. */
const DOOR = '/__files/';

/** Only the development server has the sources at hand. Anywhere else the user is told so. */
export function checkEditing(): boolean {
  if (!import.meta.env.DEV) mgrTip.showMsgTip('请在模拟器下编辑！！！');
  return import.meta.env.DEV;
}

/** One of the files that editors change: an object of entries by their keys. It tells the user what goes wrong. */
export class DataFile<Entry> {
  /** One errand after the other: a read must see what was saved before it. */
  private _errands: Promise<unknown> = Promise.resolve();

  /** @param _path below the resources */
  constructor(private readonly _path: string) {}

  /** All entries; null when they can't be had. */
  read(): Promise<Record<string, Entry> | null> {
    return this._inTurn('读取失败', () => this._fetch());
  }

  /** Replaces one entry, and gives all that the file now holds; null when it is as before. */
  save(key: number, entry: Entry): Promise<Record<string, Entry> | null> {
    return this._inTurn('保存失败', async () => {
      const data = { ...(await this._fetch()), [key]: entry };
      await this._ask(JSON.stringify(data));
      mgrTip.showMsgTip('已保存');
      return data;
    });
  }

  private async _inTurn<T>(failure: string, errand: () => Promise<T>): Promise<T | null> {
    if (!checkEditing()) return null;
    const result = this._errands.then(errand).catch((fault: Error) => {
      mgrTip.showMsgTip(`${failure}：${fault.message}`);
      return null;
    });
    this._errands = result;
    return result;
  }

  private async _fetch(): Promise<Record<string, Entry>> {
    const data = readJson((await this._ask()).trim() || '{}');
    // Taken for empty, a broken file would lose all its other entries at the next save.
    if (!data || typeof data !== 'object' || Array.isArray(data)) throw new Error('文件已损坏');
    return data as Record<string, Entry>;
  }

  /** Reads the file's text, or writes it. */
  private async _ask(body?: string): Promise<string> {
    const url = DOOR + Tools.getNativeFullpathByFileName(this._path);
    const { status, text, reason } = await new Promise<HttpAnswer>((resolve) => {
      getHost().http.send({ url, method: body ? 'POST' : 'GET', body }, resolve);
    });
    if (status !== 200) throw new Error(reason ?? text);
    return text;
  }
}
