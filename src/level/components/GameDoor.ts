import { DoorLeaf } from './DoorLeaf';

/** A door that the level opens and closes. */
export class GameDoor extends DoorLeaf {
  /** Counts as open, whatever it looks like. */
  get bOpened(): boolean {
    return this._bOpened;
  }
  set bOpened(bOpened: boolean) {
    this._bOpened = bOpened;
  }
}
