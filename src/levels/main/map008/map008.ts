import { Skeleton } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { DoorGardenLevel } from '@/sets/aqueduct/DoorGardenLevel';
import { mgrSound } from '@/shell/sound/mgrSound';

const GATE_SOUND = 103;

/** 南水北调 The exit has to be grown. Water comes through the gate, or from the can. */
export class map008 extends DoorGardenLevel {
  nodeMenWater = bind(Skeleton);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.waterSwitch]]: this.onMsgGameSwitch });
  }

  onMsgGameSwitch(payload: { bOpend?: boolean } | undefined): void {
    this.nodeMenWater.setAnimation(payload?.bOpend ? 'open' : 'close', false);
    if (payload?.bOpend) mgrSound.play(GATE_SOUND);
  }
}
