import {
  BoxCollider,
  bounceOut,
  Component,
  call,
  destroySelf,
  moveBy,
  type Node,
  on,
  type PrefabChild,
  RigidBody,
  scaleTo,
} from '@/engine';
import { setBodily, stageOf } from '@/level/kit/actors/actor';
import { cutScene } from '@/level/kit/cutscene/CutScene';
import { sound } from '@/level/kit/cutscene/steps';
import { Picture } from '@/level/kit/things/Picture';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { onShot, STRIKE_SOUND, stick } from './Shot';

const SLIDE = { way: 200, seconds: 0.5 };

/** The life of a `PullDoor`. */
export class Pulled extends Component {
  bOpened = false;
  /** When the leaf has come off. */
  onOpened: (() => void) | null = null;

  override onLoad(): void {
    onShot(this.node, (shot) => this._pull(shot));
  }

  private _pull(shot: Node): void {
    if (this.bOpened) return;
    this.bOpened = true;
    const leaf = this.node.find('CC_nodeMen')!;
    const toShooter = -Math.sign(shot.scaleX);
    stick(shot);
    shot.moveInto(leaf);
    shot.x = toShooter * 30;
    setBodily(this.node, false);
    cutScene(
      stageOf(this.node),
      sound(STRIKE_SOUND),
      on(leaf, moveBy(SLIDE.seconds, toShooter * SLIDE.way, 0)),
      on(shot, destroySelf()),
      call(() => this.onOpened?.()),
      on(leaf, scaleTo(0.5, 1, 0.07).ease(bounceOut)),
    );
  }
}

/** A door in the way that has lost its handle: a plunger pulls it off. Its children are painted on the leaf. */
export const PullDoor = ({ x, children }: { x: number; children?: PrefabChild }) => (
  <node name="CC_nodeDoorFalse" x={x} y={GROUND_Y} width={104} height={138} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider width={90} height={600} offsetY={300} friction={0} />
    <Pulled />
    <AnswersTry />
    <Picture path="2d/game/guns/doorway" anchorY={0} />
    <Picture name="CC_nodeMen" path="2d/game/guns/doorLeaf" anchorY={0}>
      {children}
    </Picture>
  </node>
);
