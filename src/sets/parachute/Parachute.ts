import {
  backOut,
  Component,
  fadeOut,
  type Node,
  put,
  rotateTo,
  scaleTo,
  seq,
  sineOut,
} from '@/engine';
import { ANI, GameHero } from '@/level/hero/GameHero';
import { figureOf } from '@/level/kit/actors/actor';
import { mgrSound } from '@/shell/sound/mgrSound';

const OPEN_SOUND = 144;
/** His gravity scale under the canopy, and the share of his fall that is left when it opens. */
const GLIDE = { gravity: 0.2, speed: 0.1 };

const swing = () =>
  seq(
    rotateTo(0.2, 20),
    rotateTo(0.4, -20).ease(sineOut),
    rotateTo(0.2, 0),
    rotateTo(0.2, 10).ease(sineOut),
    rotateTo(0.4, -10),
    rotateTo(0.2, 0).ease(sineOut),
    rotateTo(0.2, 3),
    rotateTo(0.4, -3).ease(sineOut),
    rotateTo(0.2, 0),
  );

/** On the holder of the canopy. */
export class Parachute extends Component {
  /** The canopy, anchored at its top. */
  nodeShan: Node = null!;
  nodePack: Node = null!;
  isOpen = false;

  private _hero: GameHero = null!;
  /** His gravity scale without the canopy. */
  private _weight = 0;

  strapOn(hero: Node): void {
    this._hero = hero.getComponent(GameHero)!;
    this._weight = this._hero.weight;
    this.nodePack.parent = figureOf(hero)!.getAttachedNode('hang01');
    this.node.parent = hero;
    this.node.setPosition(0, hero.height / 2);
    this.node.zIndex = -100;
  }

  open(): void {
    const { _hero: hero, nodeShan: canopy } = this;
    const { velocity, spineRef: figure } = hero;
    this.isOpen = true;
    mgrSound.play(OPEN_SOUND);
    figure.parent = canopy;
    figure.y = -hero.node.height / 2 - canopy.height;
    canopy.runAction(swing());
    this.node.runAction(scaleTo(0.2, 1).ease(backOut));
    hero.weight = GLIDE.gravity;
    hero.velocity = { x: velocity.x, y: velocity.y * GLIDE.speed };
    hero.playAni(ANI.jump02);
  }

  /** He has landed: he has his weight again, and the canopy fades. */
  fold(): void {
    if (!this.isOpen) return;
    const { _hero: hero } = this;
    const figure = hero.spineRef;
    this.isOpen = false;
    hero.weight = this._weight;
    figure.parent = hero.node;
    figure.y = 0;
    this.node.runAction(seq(fadeOut(0.3), put({ scale: 0, opacity: 255 })));
  }
}
