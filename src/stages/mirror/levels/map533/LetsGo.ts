import { type Joint, type Node, RopeJoint } from '@/engine';
import { ComponentBase } from '@/framework';
import { GameClickBalloon1 } from '@/level/components/GameClickBalloon1';
import { GameHero } from '@/level/hero/GameHero';

/** Pixels to either side of its cargo from which the balloon has left that. */
const AWAY = 90;

/** On a balloon: pulled off one of these it comes off, and ties itself to it again only when it comes back. */
export class LetsGo extends ComponentBase {
  names: readonly string[] = [];

  private _left: Node | null = null;

  override onLoad(): void {
    super.onLoad();
    this.registerListeners({ GAME_JOINTREF_DISABLE: (joint) => this._leave(joint) });
  }

  private _leave(joint: Joint | null): void {
    const cargo = joint?.connectedBody?.node;
    if (!cargo || joint !== this.node.getComponent(RopeJoint)) return;
    // In the air he holds on to it.
    const isHeld = cargo.getComponent(GameHero)?.bOnFeet === false;
    if (isHeld || !this.names.includes(cargo.name)) return;
    this._left = cargo;
    const { ropeRef: rope } = this._balloon;
    rope!.targetNames = rope!.targetNames.filter((name) => name !== cargo.name);
  }

  override update(): void {
    const { _left: cargo, node, _balloon: balloon } = this;
    if (!cargo) return;
    const isAway = Math.abs(node.x - cargo.x) > AWAY;
    if (balloon._bDraged && !isAway) return;
    this._left = null;
    balloon.ropeRef!.targetNames = [...balloon.ropeRef!.targetNames, cargo.name];
  }

  private get _balloon(): GameClickBalloon1 {
    return this.node.getComponent(GameClickBalloon1)!;
  }
}
