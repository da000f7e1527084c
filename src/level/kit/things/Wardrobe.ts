import { Component, moveTo, type Node, quadOut } from '@/engine';
import { Tools } from '@/framework';
import { levelOf } from '@/level/bases/levelOf';
import { GROUND_Y } from '@/level/measures';
import { dragAndDrop } from '@/level/touch/dragAndDrop';
import { footOf } from '../actors/hopTo';
import { dropPlaceOf, takeOff, wear, wornBy } from '../actors/wear';
import { cutScene } from '../cutscene/CutScene';
import { COSTUME_FIT } from './Costume';

/** Pixels from one costume on the ground to the next. */
const APART = 100;
/** Pixels beyond which a touch is no tap any more. */
const SLIP = 21;

/**
 * Its children are `Costume`s. The hero puts on the one that is tapped or dragged onto him, and the one before lands
 * where it hides no other.
 */
export class Wardrobe extends Component {
  /** Between which what he takes off comes to lie. */
  left = -460;
  right = 460;
  /** Whether a costume may land at that x. */
  hasRoomAt: (x: number) => boolean = () => true;
  /** Whether he may change. */
  when: () => boolean = () => true;
  onWorn: (costume: Node) => void = () => {};

  /** x of each that he doesn't wear, also while it is in the air or in the player's hand. */
  private readonly _places = new Map<Node, number>();

  private get _hero(): Node {
    return levelOf(this.node).nodeRole;
  }

  override start(): void {
    for (const costume of this.node.children) {
      const putOn = () => this.touchItem(costume);
      this._places.set(costume, costume.x);
      dragAndDrop(costume, {
        when: () => this._places.has(costume) && this.when(),
        threshold: SLIP,
        targets: [{ at: this._hero, when: () => this.when(), again: true, onDrop: putOn }],
        miss: 'stay',
        onTap: () => this.when() && putOn(),
        onMiss: () => this._putBack(costume),
      });
    }
  }

  touchItem(costume: Node): void {
    const hero = this._hero;
    const before = wornBy(hero);
    const vacated = this._places.get(costume)!;
    this._places.delete(costume);
    if (before) {
      const x = this._freePlaceNear(dropPlaceOf(hero, before)) ?? vacated;
      this._places.set(before, x);
      cutScene(levelOf(hero), takeOff(hero, 'hang01', [x, x]));
    }
    cutScene(levelOf(hero), wear(hero, costume, 'hang01', COSTUME_FIT));
    this.onWorn(costume);
  }

  private _putBack(costume: Node): void {
    const y = GROUND_Y + footOf(costume);
    costume.runAction(moveTo(0.3, this._places.get(costume)!, y).ease(quadOut));
  }

  private _freePlaceNear(wanted: number): number | undefined {
    const taken = [...this._places.values()];
    const hero = this._hero.x;
    const isApart = (x: number, other: number) => Math.abs(x - other) > APART - 1;
    // Behind the hero only where there is no other room.
    const way = (x: number) =>
      Math.abs(x - wanted) + (isApart(x, hero) ? 0 : this.right - this.left);
    return [wanted, ...[hero, ...taken].flatMap((x) => [x - APART, x + APART])]
      .map((x) => Tools.clampf(x, this.left, this.right))
      .filter((x) => this.hasRoomAt(x) && taken.every((other) => isApart(x, other)))
      .sort((a, b) => way(a) - way(b))[0];
  }
}
