import { type Collider, type Contact, worldToScreen } from '@/engine';
import { CountedTrigger } from '@/level/components/CountedTrigger';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { mgrSound } from '@/shell/sound/mgrSound';

const SPLASH_SOUND = 127;

/** Who falls in makes a splash, and the level is lost. Without its exit it is lost, too. */
export class Drowning extends CountedTrigger {
  override count = 1;

  override _minds(other: Collider): boolean {
    return super._minds(other) || other.node.getComponent(GameDoorEnd) !== null;
  }

  override _answer(_contact: Contact, _self: Collider, { node }: Collider): void {
    const { x, y } = worldToScreen(node, node.worldPosition);
    playSpineOnce('splash', x, y);
    mgrSound.play(SPLASH_SOUND);
    const harm = node.getComponent(GameDoorEnd) ? undefined : 'drown';
    this.sendMsg(GameMsgStrs[GameMsgIds.dead], { harm });
  }
}
