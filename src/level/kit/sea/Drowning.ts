import type { Collider, Contact } from '@/engine';
import { CountedTrigger } from '@/level/components/CountedTrigger';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { lose } from '../cutscene/steps';
import { DROWNING, drown, sink } from './drown';

/** Who falls in has lost. Without its exit the level is lost, too. */
export class Drowning extends CountedTrigger {
  override count = 1;

  override _minds(other: Collider): boolean {
    return super._minds(other) || other.node.getComponent(GameDoorEnd) !== null;
  }

  override _answer(_contact: Contact, _self: Collider, { node }: Collider): void {
    const bExit = node.getComponent(GameDoorEnd) !== null;
    if (bExit) sink(node, this.node.parent!);
    else drown(node, this.node.parent!);
    this.node.runAction(lose(DROWNING, bExit ? undefined : 'drown'));
  }
}
