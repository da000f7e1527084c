import type { Collider, Contact, Node } from '@/engine';
import { CountedTrigger } from '@/level/components/CountedTrigger';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { lose } from '../cutscene/steps';
import { DROWNING, drown, sink } from './drown';

/** Who falls in has lost. Without its exit the level is lost, too. Who comes after the first only goes under. */
export class Drowning extends CountedTrigger {
  private readonly _sunk = new Set<Node>();

  override _minds(other: Collider): boolean {
    if (this._sunk.has(other.node)) return false;
    return super._minds(other) || other.node.getComponent(GameDoorEnd) !== null;
  }

  override _answer(_contact: Contact, _self: Collider, { node }: Collider): void {
    const bExit = node.getComponent(GameDoorEnd) !== null;
    this._sunk.add(node);
    if (bExit) sink(node, this.node.parent!);
    else drown(node, this.node.parent!);
    if (this._sunk.size > 1) return;
    this.node.runAction(lose(DROWNING, bExit ? undefined : 'drown'));
  }
}
