import { moveTo, rotateBy, scaleTo, worldToScreen } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { GROUND_Y } from '@/level/kit';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { startLoop, stopLoop } from '@/shell/sound/LoopSound';
import { mgrSound } from '@/shell/sound/mgrSound';

const SOUND = { tap: 110, stream: 111, hiss: 183 };
/** Drops that put the fire out, and that fill the pit. */
const DROPS = { quench: 10, fill: 22 };

/** 远水救不了近火 Not as long as it stays far away: the player drags the pipe to the fire. Then the pit fills, and the raft in it becomes a bridge. */
export class map007 extends mapBase {
  nodeGroudUp = bind();
  nodeWave = bind();
  nodeFire = bind();
  nodeHandle = bind();

  private _drops = 0;
  /** Height of the empty pit's raft. */
  private _lowest = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._lowest = this.nodeGroudUp.y;
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.water]]: this.onMsgGameWater,
      [GameMsgStrs[GameMsgIds.waterSwitch]]: this.onMsgGameWaterSwitch,
    });
  }

  onMsgGameWaterSwitch(payload: { bOpend?: boolean } | undefined): void {
    mgrSound.play(SOUND.tap);
    this.nodeHandle.runAction(rotateBy(0.4, payload?.bOpend ? 180 : -180));
    if (payload?.bOpend) startLoop(this, SOUND.stream);
    else stopLoop(this, SOUND.stream);
  }

  onMsgGameWater(): void {
    if (this._drops === DROPS.fill) return;
    this._drops++;
    this._rise(this._drops / DROPS.fill);
    if (this._drops === DROPS.quench) this._quench();
    else if (this._drops < DROPS.quench) {
      this.nodeFire.runAction(scaleTo(0.1, 1 - (0.6 * this._drops) / DROPS.quench));
    }
  }

  private _rise(share: number): void {
    const way = share * (GROUND_Y - this._lowest);
    this.nodeGroudUp.runAction(moveTo(0.15, this.nodeGroudUp.x, this._lowest + way));
    this.nodeWave.runAction(moveTo(0.15, 0, way));
  }

  private _quench(): void {
    const { nodeFire } = this;
    const { x, y } = worldToScreen(nodeFire, nodeFire.worldPosition);
    playSpineOnce('smoke', x, y);
    mgrSound.play(SOUND.hiss);
    nodeFire.parent!.active = false;
  }
}
