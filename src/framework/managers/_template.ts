import { Manager } from './Manager';

/** The pattern of a manager: copy it, name it, keep what it needs. */
export class _template extends Manager {
  static override onLoad(): void {
    super.onLoad();
    this.loadRecord();
  }

  static override loadRecord(): void {
    super.loadRecord();
  }

  static override saveRecord(): void {
    super.saveRecord();
  }
}
