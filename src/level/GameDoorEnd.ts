import { Skeleton } from '@/engine';
import { ComponentBase } from '@/framework';
import { mgrSound } from '@/shell/mgrSound';
import { GameMsgIds, GameMsgStrs } from './GameMsgIds';

const DOOR_SOUND = 103;

/** The exit: opens when the level is won, or when a key or the level opens it. */
export class GameDoorEnd extends ComponentBase {
  spineRef: Skeleton | null = null;
  private _bOpened = false;

  override onLoad(): void {
    super.onLoad();
    this.spineRef = this.node.getComponent(Skeleton);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.end]]: this.doOpen,
      [GameMsgStrs[GameMsgIds.keyOpenDoor]]: this.doOpen,
      [GameMsgStrs[GameMsgIds.openDoor]]: this.doOpen,
    });
  }

  doOpen(): void {
    if (this._bOpened) return;
    this._bOpened = true;
    this.spineRef?.setAnimation('open', false);
    mgrSound.play(DOOR_SOUND);
  }

  doClose(): void {
    if (!this._bOpened) return;
    this._bOpened = false;
    this.spineRef?.setAnimation('close', false);
  }
}
