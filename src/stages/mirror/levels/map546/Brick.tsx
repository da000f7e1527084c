import { BoxCollider, type Collider, Component, type Contact, RigidBody } from '@/engine';
import { Draggable, LetHeroPass, Picture, setBodily } from '@/level/kit';
import { mgrGame } from '@/level/mgrGame';
import { mgrSound } from '@/shell/sound/mgrSound';

const CRUMBLE_SOUND = 107;
/** Below this height it is in the cave. */
const LOST = -500;

/** A brick bears nobody: it crumbles when the hero touches it, unless a finger holds it, and when it falls into the cave. */
export class Brittle extends Component {
  bWhole = true;
  get isHeld(): boolean {
    return this.node.getComponent(Draggable)?.isCarried ?? false;
  }

  override onBeginContact(_contact: Contact, _self: Collider, other: Collider): void {
    if (!this.bWhole || this.isHeld) return;
    if (this.node.y < LOST || mgrGame.isTargetHero(other)) this._crumble();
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
    if (this.node.y < LOST) setBodily(this.node, false);
    else this._letThrough();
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
