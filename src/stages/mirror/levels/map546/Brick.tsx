import { BoxCollider, type Collider, Component, type Contact, RigidBody } from '@/engine';
import { isBelow } from '@/level/hero/GameHero';
import { Draggable, LetHeroPass, Picture, setBodily } from '@/level/kit';
import { mgrGame } from '@/level/mgrGame';
import { mgrSound } from '@/shell/sound/mgrSound';

const CRUMBLE_SOUND = 107;
/** Below this height it is in the cave. */
const LOST = -500;

/** A brick bears nobody: it crumbles when the hero touches it, unless a finger holds it, and when it lands in the cave. */
export class Brittle extends Component {
  bWhole = true;
  get isHeld(): boolean {
    return this.node.getComponent(Draggable)?.isCarried ?? false;
  }

  override onBeginContact(contact: Contact, _self: Collider, other: Collider): void {
    if (!this.bWhole || this.isHeld) return;
    if (mgrGame.isTargetHero(other)) {
      this._crumble();
      this._letThrough();
    } else if (this.node.y < LOST && isBelow(contact)) {
      this._crumble();
      setBodily(this.node, false);
    }
  }

  /** It is a part of something else from now on. */
  settle(): void {
    this.bWhole = false;
    this.node.name = 'brick1';
    this.node.getComponent(Draggable)?.destroy();
  }

  private _crumble(): void {
    const [whole, pieces] = this.node.children;
    this.settle();
    whole.active = false;
    pieces.active = true;
    mgrSound.play(CRUMBLE_SOUND);
  }

  private _letThrough(): void {
    const shape = this.node.getComponent(BoxCollider)!;
    shape.sensor = true;
    shape.apply();
  }
}

export const Brick = () => (
  <node name="CC_nodeZhuanKuai" width={72} height={60} active={false}>
    <Picture path="2d/map546/brick" />
    <Picture path="2d/map546/rubble" active={false} />
    <RigidBody fixedRotation />
    <BoxCollider width={60} height={30} friction={1} />
    <LetHeroPass />
    <Brittle />
  </node>
);
