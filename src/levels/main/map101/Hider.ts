import {
  type Action,
  Component,
  call,
  later,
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
/** Pixels that he keeps from the cage's sides, and the height of its floor. */
const IN_CAGE = { margin: 30, floor: 12 };
/** Pixels between two who are in it. */
const ELBOW_ROOM = 33;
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
    const reach = cage.width / 2 - IN_CAGE.margin;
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
        node.moveInto(cage.find('inside')!);
        node.y = IN_CAGE.floor;
        moveUp(node.parent!);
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

/** Each of them is to be seen. */
function moveUp(inside: Node): void {
  const inmates = [...inside.children].sort((one, other) => one.x - other.x);
  const first = (-ELBOW_ROOM * (inmates.length - 1)) / 2;
  for (const [i, one] of inmates.entries()) {
    one.stopAllActions();
    one.runAction(tweenTo(0.25, { x: first + i * ELBOW_ROOM }));
  }
}
