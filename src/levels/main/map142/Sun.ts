import {
  Component,
  call,
  delay,
  fadeIn,
  fadeOut,
  jumpTo,
  meanwhile,
  type Node,
  on,
} from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import {
  appear,
  cutScene,
  type Draggable,
  dragAndDrop,
  hopTo,
  overlaps,
  remark,
  sound,
  vanish,
} from '@/level/kit';

const NOON = { x: 188, y: 220 };
/** Seconds in which it comes down there. */
export const DESCENT = 3;
/** Seconds that anybody bears it right over him. */
const BEARABLE = 2;
const HISS_SOUND = 311;

/** Comes down and heats the place, until it is put into the open fridge. */
export class Sun extends Component {
  nodeBingXiang: Node = null!;
  nodeSunInPos: Node = null!;
  nodeLineParent: Node = null!;
  /** Who can be struck just now. */
  people: () => Node[] = () => [];
  onStruck: (who: Node) => void = () => {};

  private _bSunInBox = false;
  private _drag: Draggable | null = null;
  private readonly _exposure = new Map<Node, number>();

  get isStored(): boolean {
    return this._bSunInBox;
  }

  sunGoOut(): void {
    const heat = () => void (this._bSunInBox || this.nodeLineParent.runAction(fadeIn(0.2)));
    cutScene(
      this.node.parent!,
      appear(this.node),
      on(this.node, jumpTo(DESCENT, NOON.x, NOON.y, 100)),
      call(() => this._letDrag()),
      delay(1),
      call(heat),
    );
  }

  override update(dt: number): void {
    if (!this._drag?.isCarried) {
      this._exposure.clear();
      return;
    }
    for (const who of this.people()) {
      const seconds = overlaps(this.node, who) ? (this._exposure.get(who) ?? 0) + dt : 0;
      this._exposure.set(who, seconds);
      if (seconds > BEARABLE) this.onStruck(who);
    }
  }

  private _letDrag(): void {
    const fridge = this.nodeBingXiang;
    const isOpen = () => this.nodeSunInPos.activeInScene;
    this._drag = dragAndDrop(this.node, {
      targets: [{ at: fridge, when: isOpen, onDrop: () => this._store() }],
      onMiss: () =>
        overlaps(this.node, fridge)
          ? remark(levelOf(this.node).nodeRole, '冰箱门还关着呢')
          : remark(this.node, '我才不下班！'),
    });
  }

  private _store(): void {
    const [blazing, chilled] = this.node.children;
    this._bSunInBox = true;
    this._drag = null;
    cutScene(
      this.node.parent!,
      hopTo(this.node, this.nodeSunInPos, { height: 0, scale: 0.75 }),
      sound(HISS_SOUND),
      vanish(blazing),
      appear(chilled),
      meanwhile(on(this.nodeLineParent, fadeOut(0.3))),
    );
  }
}
