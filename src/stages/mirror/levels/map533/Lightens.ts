import { Component, type Node, RopeJoint } from '@/engine';
import { GameClickBalloon1 } from '@/level/components/GameClickBalloon1';
import { GameHero } from '@/level/hero/GameHero';
import { Buoyant } from '@/level/kit';

/** Of the hero's gravity scale, while he hangs on the balloon. */
const LIGHT = 0.55;
/** Where the rope is tied to him, and how high the balloon then wants to go: he never catches up with it. */
const KNOT = { x: 0, y: 78 };
const SKY = 900;

/** On a balloon: tied to the hero, it takes nearly half of his weight. */
export class Lightens extends Component {
  hero: Node = null!;
  private _untie: (() => void) | null = null;

  get isTied(): boolean {
    return this._untie !== null;
  }

  override update(): void {
    this._keepOffHim();
    const rope = this.node.getComponent(RopeJoint)!;
    const body = rope.connectedBody;
    // He lets go of it in the doorway.
    if (body?.node === this.hero && !body.enabled) rope.enabled = false;
    const bTied = rope.enabled && body?.node === this.hero;
    if (bTied === this.isTied) return;
    this._untie?.();
    this._untie = bTied ? this._tie(rope) : null;
  }

  /** It is tied to him when the finger lets go: before, it could neither be pulled off him nor leave him behind. */
  private _keepOffHim(): void {
    const { ropeRef, _bDraged } = this.node.getComponent(GameClickBalloon1)!;
    const others = ropeRef!.targetNames.filter((name) => name !== this.hero.name);
    ropeRef!.targetNames = _bDraged || this.isTied ? others : [...others, this.hero.name];
  }

  private _tie(rope: RopeJoint): () => void {
    const hero = this.hero.getComponent(GameHero)!;
    const buoyant = this.node.getComponent(Buoyant)!;
    const [{ weight }, { height }, { connectedAnchor }] = [hero, buoyant, rope];
    hero.weight *= LIGHT;
    buoyant.height = SKY;
    rope.connectedAnchor = KNOT;
    return () => {
      hero.weight = weight;
      buoyant.height = height;
      rope.connectedAnchor = connectedAnchor;
    };
  }
}
