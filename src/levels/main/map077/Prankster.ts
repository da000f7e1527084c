import { type Action, Component, delay, meanwhile, type Node, on, put } from '@/engine';
import {
  appear,
  type CutScene,
  cutScene,
  face,
  fling,
  hit,
  hush,
  play,
  say,
  walkTo,
} from '@/level/kit';
import { screen } from '@/shell/frame/screen';

/** Pixels from the middle: where he stands on either side, and how far beyond the edge he goes round. */
const POST = 410;
const BEYOND = 100;
/** px/s, faster than the hero. */
const SPEED = 300;
const KICKED_SOUND = 173;
/** Degrees that he spins in his second of flight. */
const SPIN = 360 / 0.3;

/** The neighbour's brat. He runs round the world from whoever comes from the middle, and never looks behind him. */
export class Prankster extends Component {
  hero: Node = null!;
  /** He has been kicked away. */
  isGone = false;

  private _errand: CutScene | null = null;

  override update(): void {
    const { node, hero } = this;
    if (this.isGone || this._errand?.isPlaying) return;
    const side = Math.sign(node.x);
    if (hero.x * side > 0 && hero.x * side < node.x * side) this._flee(side);
  }

  private _flee(side: number): void {
    const { node } = this;
    const edge = side * (screen.width / 2 + BEYOND);
    this._do(
      hush(node),
      walkTo(node, edge, { speed: SPEED }),
      on(node, put({ x: -edge })),
      walkTo(node, -side * POST, { speed: SPEED }),
      meanwhile(say(node, '追不上我~')),
    );
  }

  /** He comes to the door's side from wherever he is, and `kicked` is what his boot does to it. */
  playMonsterAction(door: Node, kicked: Action): void {
    const { node } = this;
    const side = door.x < 0 ? -1 : 1;
    const seconds = node.active ? Math.max(0, (node.x * side - POST) / SPEED) : 0.3;
    if (!node.active) node.x = (screen.fullWidth + node.width) / 2;
    this._do(
      appear(node),
      walkTo(node, side * POST, { seconds }),
      face(node, door),
      play(node, 'timen', 'idle'),
      delay(0.2),
      kicked,
      delay(0.3),
    );
  }

  kickAway(): void {
    const { node, hero } = this;
    const to = hero.x > node.x ? 'left' : 'right';
    const flight = fling(node, { to, spin: to === 'left' ? -SPIN : SPIN, sound: KICKED_SOUND });
    this.isGone = true;
    this._do(hush(node), play(node, 'jingxia'), delay(0.2), hit(node), flight);
  }

  private _do(...steps: Action[]): void {
    if (this._errand?.isPlaying) this._errand.stop();
    this._errand = cutScene(this.node.parent!, ...steps);
  }
}
