import { Manager } from './Manager';

/** The pattern of a manager. One that keeps a part of the record reads it at the end of its `onLoad`. */
export class _template extends Manager {
  static override onLoad(): void {
    super.onLoad();
  }

  static override loadRecord(): void {
    super.loadRecord();
  }

  static override saveRecord(): void {
    super.saveRecord();
  }
}
