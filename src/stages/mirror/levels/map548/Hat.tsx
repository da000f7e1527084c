import {
  BoxCollider,
  type Collider,
  Component,
  type Contact,
  call,
  delay,
  RigidBody,
} from '@/engine';
import { NodeGroup } from '@/framework';
import { AnswersTry, appear, cutScene, Picture, setBodily, sound, vanish } from '@/level/kit';
import { mgrGame } from '@/level/mgrGame';

const HEIGHT = 100;
/** Pixels by which his feet may be below its top. */
const STOMP = 15;
const SQUASH_SOUND = 183;

/** The hero can't walk through a hat, but flattens it when he lands on it. */
export class Squashable extends Component {
  onSquashed: () => void = () => {};
  bFlat = false;

  /** A hat on the move pushes nobody about. */
  setSolid(bSolid: boolean): void {
    setBodily(this.node, bSolid && !this.bFlat);
  }

  override onBeginContact(_contact: Contact, _self: Collider, other: Collider): void {
    const { node } = this;
    if (this.bFlat || !mgrGame.isTargetHero(other) || other.node.y < node.y + HEIGHT - STOMP)
      return;
    const [whole, squashing, flat] = node.children;
    this.bFlat = true;
    cutScene(
      node.parent!,
      call(() => this.setSolid(false)),
      sound(SQUASH_SOUND),
      vanish(whole),
      appear(squashing),
      delay(0.05),
      vanish(squashing),
      appear(flat),
      call(() => this.onSquashed()),
    );
  }
}

export const Hat = ({ number, x, y }: { number: number; x: number; y: number }) => (
  <node
    name={`CC_nodeMagicHat${number}`}
    x={x}
    y={y}
    width={112}
    height={HEIGHT}
    anchorY={0}
    group={NodeGroup.platform}
  >
    <Picture path="2d/game/hats/magicHat" y={-6} anchorY={0} />
    <Picture path="2d/map548/hatSquashing" y={-4} anchorY={0} active={false} />
    <Picture path="2d/map548/hatFlat" y={-4} anchorY={0} active={false} />
    <RigidBody type="static" enabled={false} />
    <BoxCollider width={70} height={HEIGHT} offsetY={HEIGHT / 2} friction={0} />
    <Squashable />
    <AnswersTry />
  </node>
);
