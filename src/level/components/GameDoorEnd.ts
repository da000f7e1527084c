import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { DoorLeaf } from './DoorLeaf';

/** The exit: opens when the level is won, or when a key or the level opens it. */
export class GameDoorEnd extends DoorLeaf {
  override onLoad(): void {
    super.onLoad();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.end]]: this.doOpen,
      [GameMsgStrs[GameMsgIds.keyOpenDoor]]: this.doOpen,
      [GameMsgStrs[GameMsgIds.openDoor]]: this.doOpen,
    });
  }
}
