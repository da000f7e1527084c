import { all, call, delay, fadeIn, fadeOut, moveTo, on, put } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, freeHero, lockHero } from '@/level/kit';

/** Seconds of each of the four beats in which he is sent back. */
const BEAT = 0.3;

/** 一次不够，再来一次！ Here the fans want an encore of the whole level: the exit leads back to the start, once. */
export class map504 extends mapBase {
  nodeDoorEnd = bind(GameDoorEnd);
  nodeDoorFalse = bind(GameDoor);

  enterCount = 0;
  _bRoleLocked = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  onMsgGameMap1(): void {
    if (this._bRoleLocked) return;
    if (++this.enterCount === 1) this._sendBack();
    else this.sendMsg(GameMsgStrs[GameMsgIds.end]);
  }

  private _sendBack(): void {
    const { nodeRole: hero, nodeDoorEnd: exit, nodeDoorFalse: start } = this;
    this._bRoleLocked = true;
    exit.doOpen();
    cutScene(
      this,
      lockHero(),
      on(hero, delay(BEAT), all(moveTo(BEAT, exit.node.x, exit.node.y), fadeOut(BEAT))),
      call(() => exit.doClose()),
      call(() => start.doOpen()),
      on(hero, put({ x: start.node.x }), delay(BEAT)),
      call(() => start.doClose()),
      on(hero, fadeIn(BEAT)),
      freeHero(),
      call(() => (this._bRoleLocked = false)),
    );
  }
}
