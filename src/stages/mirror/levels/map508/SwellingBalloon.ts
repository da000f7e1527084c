import {
  type Collider,
  Component,
  type Contact,
  call,
  delay,
  RigidBody,
  RopeJoint,
  type Skeleton,
} from '@/engine';
import { NodeGroup } from '@/framework';
import { GameClickBalloon1 } from '@/level/components/GameClickBalloon1';
import { CONNECT, GameRope1 } from '@/level/components/GameRope1';
import { Buoyant, cutScene, onTap } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';

/** The camera's y on the screen above. */
export const UPSTAIRS = 768;
/** Where a balloon floats that carries the hero, and where he holds its rope. */
const WITH_HERO = { height: UPSTAIRS + 290, grip: { x: 0, y: 70 } };
/** Seconds in which a rope that was torn off catches nothing, so that it can be taken from the hero. */
const LIMP = 0.4;
/** Where a loose one floats, above the middle of its screen. */
const LOOSE = 200;
/** Pixels from the screen's right edge within which the buttons would hide it. */
const CORNER = 240;
const SWELL_SOUND = 192;

/** A balloon that no tap bursts: it swells, once, and pulls twice as hard. Tied to the hero it makes for the sky. */
export class SwellingBalloon extends Component {
  spineQq: Skeleton = null!;
  _bBig = false;

  get buoyant(): Buoyant {
    return this.node.getComponent(Buoyant)!;
  }

  get joint(): RopeJoint {
    return this.node.getComponent(RopeJoint)!;
  }

  /** What hangs on it. */
  get cargo(): RigidBody | null {
    return this.joint.enabled ? this.joint.connectedBody : null;
  }

  override onLoad(): void {
    // Its rope is the joint's.
    this.spineQq.setAttachment('xian', null);
    onTap(this.node, () => this.onTouchBallon());
    this.node.on(CONNECT, this._onTied, this);
  }

  override update(): void {
    const { _bDraged } = this.node.getComponent(GameClickBalloon1)!;
    if (!_bDraged && !this.cargo) this._leaveCorner();
  }

  private _leaveCorner(): void {
    const body = this.node.getComponent(RigidBody)!;
    const depth = this.node.x - mgrDirector.width / 2 + CORNER;
    if (depth > 0) body.linearVelocity = { x: -2 * depth, y: body.linearVelocity.y };
  }

  onTouchBallon(): void {
    if (this._bBig) return;
    this._bBig = true;
    this.buoyant.lift *= 2;
    this.spineQq.setAnimation('p0203', false);
    this.spineQq.addAnimation('idle03');
    mgrSound.play(SWELL_SOUND);
  }

  /** One that is off the door would drag the door along on its way past. */
  override onPreSolve(contact: Contact, _self: Collider, { node: other }: Collider): void {
    const isOff = this.node.group === NodeGroup.ball;
    const isStatic = other.getComponent(RigidBody)?.type === 'static';
    if (isOff && !isStatic && other.group !== NodeGroup.ball) contact.disabled = true;
  }

  private _onTied(): void {
    this.buoyant.height = WITH_HERO.height;
  }

  /** It has been torn off. From now on its rope can only catch the hero. */
  comeOff(): void {
    const { node } = this;
    const rope = node.getComponentInChildren(GameRope1)!;
    node.group = NodeGroup.ball;
    this.joint.connectedAnchor = WITH_HERO.grip;
    this.buoyant.height = node.y > UPSTAIRS / 2 ? UPSTAIRS + LOOSE : LOOSE;
    rope.bFindingTarget = false;
    cutScene(
      rope.node,
      delay(LIMP),
      call(() => {
        rope.bFindingTarget = true;
      }),
    );
  }
}
