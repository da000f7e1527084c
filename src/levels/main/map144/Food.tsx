/*
 * Makes one piece of food that can be dragged, dropped, put in a box and burnt. Letting go calls
 * onRelease, through which the level decides whether the piece is fastened or falls. Burning is
 * final: it ends the dragging, and a later loosen has no effect.
 */
import { Component, call, delay, quadIn, tweenTo } from '@/engine';
import {
  appear,
  cutScene,
  type Draggable,
  dragAndDrop,
  GROUND_Y,
  Picture,
  vanish,
} from '@/level/kit';
import { Flame, ignite, putOut } from '@/level/kit/fire';

const SIZE = 64;
/**
 * The centre of a piece lying on the ground, which sinks in by 2 pixels.
 */
const FLOOR = GROUND_Y + SIZE / 2 - 2;
/** Where the finger can take things. */
export const ROOM = { left: -480, right: 480, bottom: FLOOR, top: 180 };
const BURN_TIME = 2;
const FIRE_SOUND = 124;

/** Something to put into a box, as long as it isn't burnt. */
export class Food extends Component {
  /** The finger has let go of it. */
  onRelease: () => void = () => {};

  private _kill = false;
  private _drag: Draggable | null = null;

  /**
   * True from the moment it catches fire, two seconds before the ash shows.
   */
  get isBurnt(): boolean {
    return this._kill;
  }

  override onLoad(): void {
    this.loosen();
  }

  loosen(): void {
    if (this._kill) return;
    this._drag = dragAndDrop(this.node, {
      bounds: ROOM,
      miss: 'stay',
      // A piece caught in mid-fall would otherwise go on sinking under the finger.
      onStart: () => this.node.stopAllActions(),
      onMiss: () => this.onRelease(),
    });
  }

  /** Fingers go through it, to the box behind. */
  fasten(): void {
    this._drag?.destroy();
    this._drag = null;
  }

  fall(): void {
    this.node.runAction(tweenTo(1, { y: FLOOR }).ease(quadIn));
  }

  playFire(): void {
    // Relies on the order of the pictures in Morsel: food, ash, flame.
    const [fresh, burnt, fire] = this.node.children;
    this._kill = true;
    this.fasten();
    ignite(fire, 1, FIRE_SOUND);
    const dieDown = call(() => putOut(fire, null));
    cutScene(this.node, delay(BURN_TIME), vanish(fresh), appear(burnt), dieDown);
  }
}

export const Morsel = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x} y={FLOOR} width={SIZE} height={SIZE}>
    <Picture path={`2d/map144/${name}`} />
    <Picture path="2d/map144/ash" active={false} />
    <Flame name="fire" y={-SIZE / 2} every={0.1} active={false} />
    <Food />
  </node>
);
