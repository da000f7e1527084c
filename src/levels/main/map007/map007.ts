import { call, delay, moveTo, rotateBy, scaleTo, worldToScreen } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { SHOWERED } from '@/level/components/GameWater';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, GROUND_Y, remark } from '@/level/kit';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { startLoop, stopLoop } from '@/shell/sound/LoopSound';
import { mgrSound } from '@/shell/sound/mgrSound';

const SOUND = { tap: 110, stream: 111, hiss: 183 };
/** Seconds for which the water runs before the door says what it thinks of that. */
const PATIENCE = 1.4;
/** Drops that put the fire out, and that fill the pit. */
const DROPS = { quench: 10, fill: 22 };

/** 远水救不了近火 Not as long as it stays far away: the player drags the pipe to the fire. Then the pit fills, and the raft in it becomes a bridge. */
export class map007 extends mapBase {
  nodeGroudUp = bind();
  nodeWave = bind();
  nodeFire = bind();
  nodeHandle = bind();
  nodeDoorEnd = bind();

  private _bRuns = false;
  private _drops = 0;
  private _bMocked = false;
  /** Height of the empty pit's raft. */
  private _lowest = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._lowest = this.nodeGroudUp.y;
    this.nodeRole.once(SHOWERED, () =>
      remark(this.nodeRole, this._drops < DROPS.quench ? '别浇我，浇火呀！' : '火都灭了，还浇呀！'),
    );
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.water]]: this.onMsgGameWater,
      [GameMsgStrs[GameMsgIds.waterSwitch]]: this.onMsgGameWaterSwitch,
    });
  }

  onMsgGameWaterSwitch(payload: { bOpend?: boolean } | undefined): void {
    mgrSound.play(SOUND.tap);
    this._bRuns = !!payload?.bOpend;
    this.nodeHandle.runAction(rotateBy(0.4, this._bRuns ? 180 : -180));
    if (!this._bRuns) {
      stopLoop(this, SOUND.stream);
      return;
    }
    startLoop(this, SOUND.stream);
    cutScene(
      this,
      delay(PATIENCE),
      call(() => this._mock()),
    );
  }

  /** As long as the water runs far away, the title is right. */
  private _mock(): void {
    if (this._bMocked || !this._bRuns || this._drops > 0) return;
    this._bMocked = true;
    remark(this.nodeDoorEnd, '看吧，远水\n救不了近火~', 1.8);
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
    if (this._bMocked) remark(this.nodeDoorEnd, '……我收回\n刚才那句');
  }
}
