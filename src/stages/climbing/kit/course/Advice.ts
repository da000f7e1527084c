import { Component, jumpBy } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import { type CutScene, cutScene, isSpeaking, say, TRIED } from '@/level/kit';

/** Pixels within which the hero is spoken to, and beyond which he is forgotten. */
const NEAR = { x: 210, y: 60 };
const GONE = 500;
/** Pixels beside and above the speaker at which the bubble would hide a jump. */
const BEHIND = { x: 130, y: 60 };
/** px/s up or down, below which he may have ground under his feet, and seconds of it after which he has. */
const AT_REST = { speed: 20, seconds: 0.1 };
/** Seconds for which the words stay. */
const HOLD = 2.6;
/** Pixels above the ground at which a bubble doesn't hide him. */
const ABOVE_HERO = 98;
/** Pixels to the hero at which a speaker is hidden by him; height, length and pause of the hops by which he is seen. */
const HOP = { hidden: 46, height: 46, seconds: 0.4, every: 0.6 };

/** Says its line when the hero comes by on foot, and at a tap. To one who flies past it would be wasted. */
export class Advice extends Component {
  line = '';
  /** The side of him on which the bubble lies: on the other one are the flag and the sign with the height. */
  toThe: 'left' | 'right' = 'right';
  private _bSaid = false;
  private _words: CutScene | null = null;
  private _sinceHop = 0;
  private _atRest = 0;

  override onLoad(): void {
    this.node.on(TRIED, () => this._say());
  }

  override update(dt: number): void {
    const { node } = this;
    const { nodeRole: hero, _role: role } = levelOf(node);
    const [x, y] = [Math.abs(hero.x - node.x), Math.abs(hero.y - node.y)];
    if (x < BEHIND.x && hero.y - node.y > BEHIND.y && this._words?.isPlaying) this._words.stop();
    this._sinceHop += dt;
    if (x < HOP.hidden && y < BEHIND.y && isSpeaking(node)) this._hop();
    const bStill = Math.abs(role.velocity.y) < AT_REST.speed;
    this._atRest = bStill ? this._atRest + dt : 0;
    const bOnFoot = role.jumpCount === 0 && this._atRest > AT_REST.seconds;
    if (x + y > GONE) this._bSaid = false;
    else if (!this._bSaid && bOnFoot && x < NEAR.x && y < NEAR.y) this._say();
  }

  private _hop(): void {
    if (this._sinceHop < HOP.every) return;
    this._sinceHop = 0;
    this.node.children[0].runAction(jumpBy(HOP.seconds, 0, 0, HOP.height));
  }

  private _say(): void {
    this._bSaid = true;
    const { node, line, toThe } = this;
    if (isSpeaking(node)) return;
    const at = { x: 0, y: Math.max(node.height, ABOVE_HERO) };
    this._words = cutScene(levelOf(node), say(node, line, { hold: HOLD, at, toThe }));
  }
}
