/*
 * Lets a ledge bear the hero for a while, fall and return. His step starts one sequence on the
 * child "look", whose calls switch the collider on the node itself.
 */
import {
  all,
  BoxCollider,
  call,
  delay,
  fadeIn,
  fadeOut,
  moveBy,
  put,
  quadIn,
  repeat,
  rotateTo,
  seq,
} from '@/engine';
import { sound } from '@/level/kit';
import { Underfoot } from './Underfoot';

const SOUND = { creak: 270, break: 242 };
/** Seconds. */
const TREMOR = 0.1;
const DROP = 0.45;
const AWAY = 2;

/** Trembles under the hero, breaks, and is back a little later. */
export class Crumble extends Underfoot {
  /** Seconds from his first step. */
  holds = 1.4;
  private _bBreaking = false;

  protected override _onStep(): void {
    if (this._bBreaking) return;
    this._bBreaking = true;
    const look = this.node.getChildByName('look')!;
    const tremor = seq(rotateTo(TREMOR / 2, 2.5), rotateTo(TREMOR / 2, -2.5));
    // With `holds` at 1.4 the tremor runs 14 times. `look.y` is read here, before the drop, so
    // `put` restores the resting height.
    look.runAction(
      seq(
        sound(SOUND.creak),
        repeat(Math.round(this.holds / TREMOR), tremor),
        call(() => this._setSolid(false)),
        sound(SOUND.break),
        all(moveBy(DROP, 0, -150).ease(quadIn), rotateTo(DROP, 25), fadeOut(DROP)),
        delay(AWAY),
        put({ y: look.y, angle: 0 }),
        fadeIn(0.25),
        call(() => this._setSolid(true)),
      ),
    );
  }

  private _setSolid(bSolid: boolean): void {
    this.node.getComponent(BoxCollider)!.enabled = bSolid;
    // Until the ledge is solid again, further steps are ignored and can't start a second sequence.
    this._bBreaking = !bSolid;
  }
}
