import {
  BoxCollider,
  Component,
  call,
  delay,
  destroySelf,
  instantiate,
  type Node,
  RigidBody,
  Skeleton,
  seq,
  type Vec2,
} from '@/engine';
import { dragAndDrop, figureOf, LetHeroPass, setBodily } from '@/level/kit';

/** Seconds after which it can be caught, and for which. */
const AGE = { ripe: 0.5, left: 1 };
/** That of its movement at which it is fully seen. */
const CLEAR = 0.8;
const SCALE = 1.5;
/** Pixels of its picture from the bone up to the middle. */
const MIDDLE = 14;
const REACH = { left: -480, right: 480, top: 260 };

/** A note floats up and fades. Once caught it is a thing, and a heavy one. */
export class Note extends Component {
  onGrab = () => {};
  private _bCaught = false;
  private _origin: Vec2 = { x: 0, y: 0 };
  private _figure: Skeleton = null!;
  private _bone: Node = null!;

  override onLoad(): void {
    this._origin = this.node.position;
    this._figure = figureOf(this.node)!;
    this._bone = this._figure.getAttachedNode('yin');
    setBodily(this.node, false);
    let bRipe = false;
    dragAndDrop(this.node, {
      ready: () => bRipe,
      bounds: REACH,
      miss: 'fall',
      onStart: () => this._catch(),
    });
    const ripen = () => (bRipe = true);
    this.node.runAction(seq(delay(AGE.ripe), call(ripen), delay(AGE.left), destroySelf()));
  }

  /** Its movement carries the picture away; the node goes along, so that it is touched where it is seen. */
  override lateUpdate(): void {
    const [x, y] = [this._bone.x * SCALE, this._bone.y * SCALE];
    this._figure.node.setPosition(-x, -y - MIDDLE * SCALE);
    if (!this._bCaught) this.node.setPosition(this._origin.x + x, this._origin.y + y);
  }

  private _catch(): void {
    this._bCaught = true;
    this.node.stopAllActions();
    this._figure.setTime(CLEAR);
    this._figure.timeScale = 0;
    setBodily(this.node, true);
    this.onGrab();
  }
}

export const makeNote = (at: Vec2, animation: string): Node =>
  instantiate(
    <node name="nodeYFSpine" {...at} width={100} height={100}>
      <node scale={SCALE}>
        <Skeleton path="skeleton/note" animation={animation} loop={false} />
      </node>
      <RigidBody gravityScale={3} fixedRotation />
      <BoxCollider width={44} height={60} />
      <LetHeroPass />
      <Note />
    </node>,
  );
