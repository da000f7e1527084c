import {
  all,
  backIn,
  Component,
  call,
  delay,
  fadeIn,
  fadeOut,
  on,
  scaleTo,
  type Vec2,
} from '@/engine';
import { type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { cutScene, GROUND_Y, Swings, wobble } from '@/level/kit';
import { ignite } from '@/level/kit/fire';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { SwingCounter } from '@/shell/kit/SwingCounter';
import { ICE } from '@/stages/mirror/kit/PierPond';

/** Pixels that the finger goes up before the pile comes along. */
const LIFT = 50;
/** Pixels of a shake, and how many shakes cost a log. */
const SHAKE = { reach: 10, perLog: 3 };
/** Seconds. */
const FIRE = { burns: 4, dies: 1 };
const LIT_SOUND = 123;
/** px/s² */
const GRAVITY = 960;
/** Where its foot stays: within reach, and never over the open water. */
const BOUNDS = { left: -460, right: ICE.to - 50, top: 190 };

/** Rubbed it burns, pulled up it is carried, shaken it loses logs. Its children are wood, ashes and flame. */
export class WoodPile extends Component {
  onLifted: () => void = () => {};
  /** Pulled sideways it stays where it is. */
  onPushed: () => void = () => {};
  onShaken: () => void = () => {};
  onBurntOut: () => void = () => {};

  fireState: 'unlit' | 'burning' | 'burntOut' = 'unlit';
  private fireFrictionCount = 6;
  /** A touch carries it; otherwise it rubs. */
  private bTouchFire = false;
  /** From the finger to its foot, while there is one on it. */
  private _grip: Vec2 | null = null;
  private readonly _strokes = new SwingCounter();
  private _fallSpeed = 0;
  private readonly _shakes = new Swings(SHAKE.reach);

  override onLoad(): void {
    registerTouchHandler(this.node, this.onTouchMoveFire, this);
  }

  onTouchMoveFire(event: EventTouchEx): void {
    const { node } = this;
    const finger = event.getLocationIn(node.parent!);
    const isStroke = this._strokes.onTouch(event);
    if (event.name === 'began') {
      this._grip = { x: node.x - finger.x, y: node.y - finger.y };
    } else if (event.name !== 'moved') this._letGo(event);
    else if (this.bTouchFire) this._carry(finger);
    else this.onTouchNodeFireFriction(event, isStroke);
  }

  onTouchNodeFireFriction(event: EventTouchEx, isStroke: boolean): void {
    if (event.getLocation().y - event.getStartLocation().y > LIFT) {
      this.bTouchFire = true;
      this.onLifted();
      return;
    }
    if (this.fireState !== 'unlit' || !isStroke) return;
    this._smoke();
    if (--this.fireFrictionCount === 0) this._burn();
  }

  private _smoke(): void {
    const { x, y } = this.node.worldPosition;
    wobble(this.node);
    playSpineOnce('smoke', x, y + 40, 0.8 - 0.08 * this.fireFrictionCount);
  }

  private _burn(): void {
    const [wood, ashes, flame] = this.node.children;
    this.fireState = 'burning';
    ignite(flame, 1, LIT_SOUND);
    cutScene(
      this.node.parent!,
      delay(FIRE.burns),
      all(
        on(ashes, fadeIn(FIRE.dies)),
        on(wood, fadeOut(FIRE.dies)),
        on(flame, scaleTo(FIRE.dies, 0).ease(backIn)),
      ),
      call(() => {
        this.fireState = 'burntOut';
        this.onBurntOut();
      }),
    );
  }

  private _carry(finger: Vec2): void {
    const { node, _grip: grip, _shakes: shakes } = this;
    if (!grip) return;
    node.x = Tools.clampf(finger.x + grip.x, BOUNDS.left, BOUNDS.right);
    node.y = Tools.clampf(finger.y + grip.y, GROUND_Y, BOUNDS.top);
    if (!shakes.turnsAt(finger.x) || this.fireState !== 'unlit') return;
    wobble(node, null);
    if (shakes.count % SHAKE.perLog === 0) this.onShaken();
  }

  private _letGo(event: EventTouchEx): void {
    this._grip = null;
    if (this.fireState !== 'unlit') return;
    if (event.isClick()) this._smoke();
    else if (event.isPull()) {
      wobble(this.node);
      if (!this.bTouchFire && this._strokes.count < 2) this.onPushed();
    }
    this.bTouchFire = false;
  }

  override update(dt: number): void {
    const { node } = this;
    const falls = node.y > GROUND_Y && !(this._grip && this.bTouchFire);
    this._fallSpeed = falls ? this._fallSpeed + GRAVITY * dt : 0;
    node.y = Math.max(GROUND_Y, node.y - this._fallSpeed * dt);
  }
}
