import { Skeleton } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { remark } from '@/level/kit';
import { DoorGardenLevel } from '@/sets/aqueduct/DoorGardenLevel';
import { mgrSound } from '@/shell/sound/mgrSound';

const GATE_SOUND = 103;

/** 南水北调 The exit has to be grown. Water comes through the gate, or from the can. */
export class map008 extends DoorGardenLevel {
  nodeMenWater = bind(Skeleton);

  /** The bed has missed its seed. */
  private _bAsked = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.waterSwitch]]: this.onMsgGameSwitch });
  }

  override onMsgGameMap1(payload: TriggerPayload | undefined): void {
    super.onMsgGameMap1(payload);
    if (this._count === 2) remark(this.nodeRole, '噗……\n这什么味儿？');
  }

  override onMsgGameWater(): void {
    super.onMsgGameWater();
    if (this._count > 0 || this._bAsked) return;
    this._bAsked = true;
    remark(this.nodeSoil, '水来了，\n种子呢？', 1.8);
  }

  onMsgGameSwitch(payload: { bOpend?: boolean } | undefined): void {
    this.nodeMenWater.setAnimation(payload?.bOpend ? 'open' : 'close', false);
    if (payload?.bOpend) mgrSound.play(GATE_SOUND);
  }
}
