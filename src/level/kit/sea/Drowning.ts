import type { Collider, Contact } from '@/engine';
import { CountedTrigger } from '@/level/components/CountedTrigger';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { splash } from './splash';

/** Who falls in makes a splash, and the level is lost. Without its exit it is lost, too. */
export class Drowning extends CountedTrigger {
  override count = 1;

  override _minds(other: Collider): boolean {
    return super._minds(other) || other.node.getComponent(GameDoorEnd) !== null;
  }

  override _answer(_contact: Contact, _self: Collider, { node }: Collider): void {
    splash(node);
    const harm = node.getComponent(GameDoorEnd) ? undefined : 'drown';
    this.sendMsg(GameMsgStrs[GameMsgIds.dead], { harm });
  }
}
