import { Component, call, type Node, ref, Sprite, seq, tweenTo } from '@/engine';
import { type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { AnswersTry, Picture, Retort, wobble } from '@/level/kit';
import { Bulb } from '@/level/kit/rooms';

/** The y from which it hangs, above every screen, and that of its rail. */
const CEILING = 392;
const RAIL = 258;
const LENGTH = { least: 200, atFirst: 270, most: 420 };
/** Pixels that a finger goes before the way of the drag is decided. */
const DECIDES = 20;
/** It stays on the screen. */
const FARTHEST = 450;
/** Let go within so many pixels of a seat, it rolls right above it. */
const NOTCH = 60;
/** Pulled down to within so many pixels of its full length, it sinks the rest by itself. */
const SAG = 40;

/** Somewhere to pull the hood down. */
export interface Seat {
  at: Node;
  /** Pixels by which the stand may be off to either side. */
  reach: number;
  /** The hood has come all the way down. */
  onCovered: () => void;
}

/** The life of a `Lamp`'s shade. Its node's height is how far it hangs down; its parent is the stand on the rail. */
export class Hood extends Component {
  /** While it is at work, no finger moves it. */
  isTouchDengZhao = false;

  private _seats: Seat[] = [];
  /** What the present drag does. */
  private _way: 'sideways' | Seat | null = null;
  private _bRefused = false;
  /** The present drag has brought it down on somebody. */
  private _bCovers = false;

  private get _stand(): Node {
    return this.node.parent!;
  }

  /** What it hangs above. */
  private get _seat(): Seat | undefined {
    return this._seats.find(({ at, reach }) => Math.abs(at.x - this._stand.x) < reach);
  }

  /** From now on it can be pushed along its rail, and pulled down over these seats. */
  loosen(seats: Seat[]): void {
    this._seats = seats;
    registerTouchHandler(this.node, this.onTouchnodeDengZhao, this);
  }

  /** Somebody has sat down, maybe right under it. */
  tryCover(): void {
    if (this.node.height === LENGTH.most) this._seat?.onCovered();
  }

  override lateUpdate(): void {
    const [rod, shade] = this.node.children;
    rod.height = this.node.height - shade.height / 2;
    shade.y = -this.node.height;
  }

  onTouchnodeDengZhao(event: EventTouchEx): void {
    if (event.name === 'began') [this._way, this._bRefused, this._bCovers] = [null, false, false];
    if (this.isTouchDengZhao) return;
    if (event.name === 'began') this._stand.stopAllActions();
    else if (event.name === 'moved') this._move(event);
    else this._settle();
  }

  private _move(event: EventTouchEx): void {
    const { _stand: stand, node } = this;
    const way = (this._way ??= this._decide(event));
    if (way === 'sideways') {
      stand.x = Tools.clampf(stand.x + event.getDeltaX(), -FARTHEST, FARTHEST);
    } else if (way) {
      const length = node.height - event.getDeltaY();
      node.height = Tools.clampf(length, LENGTH.least, LENGTH.most);
      if (length > LENGTH.most) way.onCovered();
      this._bCovers ||= this.isTouchDengZhao;
    }
  }

  private _decide(event: EventTouchEx): Hood['_way'] {
    const [from, at] = [event.getStartLocation(), event.getLocation()];
    if (Math.abs(at.x - from.x) > DECIDES) return 'sideways';
    if (Math.abs(at.y - from.y) <= DECIDES) return null;
    const seat = this._seat ?? null;
    if (!seat && !this._bRefused) wobble(this.node);
    this._bRefused = !seat;
    return seat;
  }

  private _settle(): void {
    const isPulled = this._way && this._way !== 'sideways' && !this._bCovers;
    if (isPulled && this.node.height > LENGTH.most - SAG) {
      const cover = call(() => this.tryCover());
      this.node.runAction(seq(tweenTo(0.15, { height: LENGTH.most }), cover));
    }
    const seat = this._seats.find(({ at }) => Math.abs(at.x - this._stand.x) < NOTCH);
    if (seat) this._stand.runAction(tweenTo(0.15, { x: seat.at.x }));
  }
}

/** It passes for a lamp as long as there is a bulb in it. */
export const Lamp = ({ x }: { x: number }) => (
  <node name="CC_nodeLight" x={x} y={CEILING}>
    <Picture
      name="CC_nodeLighting"
      path="2d/map125/light"
      y={4 - LENGTH.atFirst}
      anchorY={1}
      scaleY={1.07}
    />
    <Bulb y={12 - LENGTH.atFirst} />
    <node name="CC_nodeDengZhao" width={130} height={LENGTH.atFirst} anchorY={1}>
      <Hood />
      <AnswersTry />
      <Retort line="装着灯泡，它就只是盏灯" by={ref('CC_nodeNpc')} />
      <node width={8} anchorY={1}>
        <Sprite path="2d/map125/cord" sizeMode="custom" />
      </node>
      <Picture name="shade" path="2d/map125/hood" anchorY={0} />
    </node>
    <Picture path="2d/map125/trolley" y={RAIL - CEILING} />
  </node>
);
