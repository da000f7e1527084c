import {
  type Body,
  DistanceJoint as PlanckDistanceJoint,
  type Joint as PlanckJoint,
  RevoluteJoint as PlanckRevoluteJoint,
  RopeJoint as PlanckRopeJoint,
} from 'planck';
import { Joint, type JointSettings } from './Joint';
import { DEGREES, PIXELS_PER_METER } from './units';

/** Keeps two anchors from going farther apart than the rope is long. */
export class RopeJoint extends Joint {
  /** Pixels; 0 takes the distance at the moment of tying. */
  maxLength = 0;

  protected override describe(): void {
    super.describe();
    this.uses(this.maxLength);
  }

  protected override make(def: JointSettings, a: Body, b: Body): PlanckJoint {
    const maxLength = this.maxLength / PIXELS_PER_METER || distance(a, b, def);
    return new PlanckRopeJoint({ ...def, maxLength }, a, b);
  }
}

/** Keeps two anchors as far apart as they are at the moment of tying. */
export class DistanceJoint extends Joint {
  protected override make(def: JointSettings, a: Body, b: Body): PlanckJoint {
    return new PlanckDistanceJoint({ ...def, length: distance(a, b, def) }, a, b);
  }
}

/** Pins two anchors together; the bodies turn about the pin. */
export class RevoluteJoint extends Joint {
  /** Degrees that this node may be turned against the other one, counted from the moment of tying. */
  enableLimit = false;
  lowerAngle = 0;
  upperAngle = 0;
  /** Newton metres by which the pin holds against turning. */
  friction = 0;

  protected override describe(): void {
    super.describe();
    this.uses(this.enableLimit);
    this.uses(this.lowerAngle);
    this.uses(this.upperAngle);
    this.uses(this.friction);
  }

  protected override make(def: JointSettings, a: Body, b: Body): PlanckJoint {
    // The angle of such a joint is that of its second body against its first one.
    const joint = {
      ...def,
      localAnchorA: def.localAnchorB,
      localAnchorB: def.localAnchorA,
      referenceAngle: a.getAngle() - b.getAngle(),
      enableLimit: this.enableLimit,
      lowerAngle: this.lowerAngle / DEGREES,
      upperAngle: this.upperAngle / DEGREES,
      // A motor that wants to stand still.
      enableMotor: this.friction > 0,
      maxMotorTorque: this.friction,
    };
    return new PlanckRevoluteJoint(joint, b, a);
  }
}

function distance(a: Body, b: Body, ends: JointSettings): number {
  const from = a.getWorldPoint(ends.localAnchorA);
  const to = b.getWorldPoint(ends.localAnchorB);
  return Math.max(0.01, Math.hypot(to.x - from.x, to.y - from.y));
}
