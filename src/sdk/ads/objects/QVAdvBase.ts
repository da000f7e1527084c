import { QVModuleBase } from '../../core/modules/QVModuleBase';

/** A channel's one start for all of its ads. It tells each of them how that went. */
export abstract class QVAdvBase extends QVModuleBase {
  initState = false;

  constructor() {
    super();
    this.onInitModule();
  }

  /** Runs within the constructor, before the fields of the subclass are there. */
  protected abstract onInitModule(): void;
}
