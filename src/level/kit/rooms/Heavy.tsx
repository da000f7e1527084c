import {
  BoxCollider,
  type Collider,
  Component,
  type Contact,
  type Node,
  type NodeProps,
  RigidBody,
} from '@/engine';
import { NodeGroup } from '@/framework';
import { LetHeroPass } from '@/level/hero/LetHeroPass';
import { GROUND_Y } from '@/level/measures';
import { mgrSound } from '@/shell/sound/mgrSound';

const THUD_SOUND = 134;

/** The life of a `Heavy`. */
export class Weight extends Component {
  /** px/s; a slower fall does nothing to what it meets. */
  hardFrom = 300;
  /** It has come down hard on something. */
  onStrike: (struck: Node) => void = () => {};

  override onBeginContact(_contact: Contact, self: Collider, other: Collider): void {
    const speed = -this.node.getComponent(RigidBody)!.linearVelocity.y;
    if (self.sensor || other.sensor || speed <= this.hardFrom) return;
    if (other.node.group === NodeGroup.platform) mgrSound.play(THUD_SOUND);
    this.onStrike(other.node);
  }
}

/** A piece of furniture for the finger to lift and let fall. The hero walks past it. */
export const Heavy = ({
  gravityScale = 2,
  hardFrom = 300,
  children,
  ...at
}: NodeProps & { gravityScale?: number; hardFrom?: number }) => (
  <node y={GROUND_Y} anchorY={0} {...at}>
    <RigidBody gravityScale={gravityScale} fixedRotation allowSleep={false} />
    <BoxCollider friction={1} />
    <LetHeroPass />
    <Weight hardFrom={hardFrom} />
    {children}
  </node>
);
