import { Component, jumpTo, Node, Sprite } from '@/engine';
import { Tools } from '@/framework';
import { screen } from '@/shell/frame/screen';
import { BELT_SPEED, type Belt } from './Belt';

const PORTIONS = [
  { count: 1, ratio: 20 },
  { count: 2, ratio: 30 },
  { count: 3, ratio: 50 },
];
const KINDS = 6;
/** Pixels from one piece of the pile to the next. */
const PILE = 15;
/** Out of the machine and onto the belt. */
const HOP = { seconds: 0.3, ahead: 100, height: 100 };
/** Pixels to either side from which a guest takes a piece. */
const REACH = 30;
/** Pixels beyond the edge of the screen at which it is gone. */
const BEYOND = 100;

/** A plate of sushi on its way. Its child "food" holds the pieces. */
export class Plate extends Component {
  private _belt: Belt = null!;
  private _hopping = HOP.seconds;
  /** It came out after the belt had turned: it goes round behind the wall once, whatever happens. */
  private _bGoesRound = false;
  private _bHasBeenRound = false;
  private readonly _passing = new Set<Node>();

  get pieces(): readonly Node[] {
    return this.node.getChildByName('food')!.children;
  }

  serve(belt: Belt): void {
    const { node } = this;
    this._belt = belt;
    this._bGoesRound = belt.bLoopRight;
    this.genFoods();
    node.runAction(jumpTo(HOP.seconds, node.x + Math.sign(belt.speed) * HOP.ahead, 0, HOP.height));
  }

  genFoods(): void {
    const { count } = Tools.calcWheelTarget(PORTIONS, 'ratio')!;
    const path = `2d/map099/food${Tools.random(1, KINDS)}`;
    for (let i = 0; i < count; i++) {
      const piece = this.node.getChildByName('food')!.addChild(new Node('piece'));
      piece.addComponent(Sprite, { path });
      piece.y = PILE * i;
    }
  }

  /** The top piece, once each time that the plate comes by this guest. */
  offerTo(guest: Node): Node | undefined {
    if (Math.abs(guest.worldPosition.x - this.node.worldPosition.x) > REACH) {
      this._passing.delete(guest);
      return undefined;
    }
    if (this._passing.has(guest)) return undefined;
    this._passing.add(guest);
    return this.pieces.at(-1);
  }

  /** Whether a guest at this place may still get a piece, although the belt stands. */
  comesTo(place: Node): boolean {
    const way = Math.abs(place.worldPosition.x - this.node.worldPosition.x);
    return this.pieces.length > 0 && (this._bGoesRound || way <= REACH);
  }

  override update(dt: number): void {
    const { node } = this;
    this._hopping -= dt;
    if (this._hopping > 0) return;
    const speed = this._bGoesRound ? BELT_SPEED : this._belt.speed;
    node.x += dt * speed;
    // Only the edge ahead counts: a window that has just become narrower leaves it farther behind the other one.
    const end = screen.fullWidth / 2 + BEYOND;
    if (node.x * Math.sign(speed) <= end) return;
    if (this._bGoesRound && !this._bHasBeenRound) {
      this._bHasBeenRound = true;
      node.x = -end;
    } else node.destroy();
  }
}
