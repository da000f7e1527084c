import { Component, physics, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';

/** px/s. */
const SLIDE = 140;
/** Pixels below its foot at which it feels for what it lies on. */
const FEEL = 5;
/** Pixels from its side to the middle of a leg, and from the edge of what bears it to its middle. */
const LEG = 8;
const SAFE = 16;

/** What can't tip over would hang in the air by one corner. So it slides on until its middle is well borne, or both legs. */
export class FindsFooting extends Component {
  bOnLegs = false;
  private _bSliding = false;

  override update(): void {
    const body = this.node.getComponent(RigidBody)!;
    const way = body.gravityScale === 0 ? 0 : this._wayToFooting();
    if (way || this._bSliding) body.linearVelocity = { x: way * SLIDE, y: body.linearVelocity.y };
    this._bSliding = way !== 0;
  }

  private _wayToFooting(): number {
    if (!this.bOnLegs && this._isBorneAt(-SAFE) && this._isBorneAt(SAFE)) return 0;
    const end = this.node.width / 2 - (this.bOnLegs ? LEG : 1);
    return Number(this._isBorneAt(end)) - Number(this._isBorneAt(-end));
  }

  private _isBorneAt(x: number): boolean {
    const below = this.node.convertToWorldSpaceAR({ x, y: -FEEL });
    return physics.testPoint(below).some(({ node }) => node.group === NodeGroup.platform);
  }
}
