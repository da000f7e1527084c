import {
  type Action,
  all,
  Component,
  call,
  delay,
  type Node,
  on,
  rotateTo,
  Sprite,
} from '@/engine';
import { face, hold, playOnce, pose, relax, sound } from '@/level/kit';

/** Degrees between it and his arm, at rest and in the blow. */
const GRIP = { rest: 215, blow: 20 };
/** Seconds for which he takes aim; with his two movements that makes one. */
const AIM = 0.62;
const BLOW_SOUND = 172;

/** Good for one real blow. */
export class Bat extends Component {
  isOnFloor = true;

  private _holder: Node | null = null;

  get isHeld(): boolean {
    return this._holder !== null;
  }

  take(hero: Node): Action {
    this.isOnFloor = false;
    this._holder = hero;
    return hold(hero, this.node, { angle: GRIP.rest });
  }

  /** The steps of the impact run beside the end of his swing. */
  strike(target: Node, ...impact: Action[]): Action[] {
    const hero = this._holder!;
    const turn = (angle: number) => on(this.node, rotateTo(0.14, angle));
    return [
      face(hero, target),
      pose(hero, 'idle'),
      all(playOnce(hero, 'bangqiu_ji01'), turn(GRIP.blow)),
      delay(AIM),
      playOnce(hero, 'bangqiu_ji02'),
      sound(BLOW_SOUND),
      all(playOnce(hero, 'bangqiu_ji03'), ...impact),
      relax(hero),
      turn(GRIP.rest),
    ];
  }

  snap(): Action[] {
    const splinter = call(() => {
      this._holder = null;
      this.node.getComponent(Sprite)!.path = '2d/map132/batBroken';
    });
    return [splinter, delay(0.3), call(() => (this.node.active = false))];
  }
}
