import {
  type Action,
  Component,
  call,
  later,
  moveTo,
  type Node,
  on,
  quadIn,
  tweenTo,
  until,
} from '@/engine';
import { Tools } from '@/framework';
import { cutScene, GROUND_Y, onTapOrPull, play, sound, walkTo } from '@/level/kit';

/** px/s², and px/s on the way to the cage. */
const GRAVITY = 960;
const SPEED = 400;
/** Height of the cage's floor, and where they stand on it, so that each is seen. */
const IN_CAGE = { floor: 12, places: [0, -33, 33, -66, 66] };
const FOUND_SOUND = 330;

/** One of the five. Once he is found he drops to the ground and gives himself up. */
export class Hider extends Component {
  cage: Node = null!;
  onCaged: () => void = () => {};

  private _bAction = false;
  private _bUncovered = false;

  get isFound(): boolean {
    return this._bAction;
  }

  /** From now on a tap or a pull finds him. */
  uncover(): void {
    if (this._bUncovered) return;
    this._bUncovered = true;
    cutScene(this.node, play(this.node, 'jingxia'));
    onTapOrPull(this.node, () => this.setOff());
  }

  setOff(): void {
    if (this._bAction) return;
    this._bAction = true;
    const { node, cage } = this;
    const reach = cage.width / 2;
    node.stopAllActions();
    Tools.unregisterTouchHandler(node);
    cutScene(
      cage.parent!,
      sound(FOUND_SOUND),
      this._fall(),
      walkTo(node, Tools.random(cage.x - reach, cage.x + reach), { speed: SPEED }),
      call(() => this.onCaged()),
      until(() => cage.y < GROUND_Y + 5),
      call(() => {
        const inside = cage.find('inside')!;
        const x = IN_CAGE.places[inside.children.length];
        node.moveInto(inside);
        node.runAction(moveTo(0.25, x, IN_CAGE.floor));
      }),
    );
  }

  private _fall(): Action {
    const { node } = this;
    return later(() => {
      const seconds = Math.sqrt((2 * Math.max(0, node.y - GROUND_Y)) / GRAVITY);
      return [play(node, 'falling'), on(node, tweenTo(seconds, { y: GROUND_Y }).ease(quadIn))];
    });
  }
}
