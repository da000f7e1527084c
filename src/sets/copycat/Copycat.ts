import { Component, type Node, tweenTo } from '@/engine';
import { ANI, HeroEvent } from '@/level/hero/GameHero';
import { animate, figureOf } from '@/level/kit/actors/actor';
import { GROUND_Y } from '@/level/measures';

/** px/s and px/s²: a little lower than the hero's jump, so there is no way over him and none below. */
const JUMP_SPEED = 500;
const GRAVITY = -960;
const HIGHEST = 500;
/** He crosses so many pixels and his own width, at so many px/s. */
const CHARGE = { way: 1280, speed: 200 };
/** Seconds in which a jump fades into the walk. */
const MIX = 0.1;

/** Jumps whenever the hero does. The hero's `aniNode` is his own node. */
export class Copycat extends Component {
  hero: Node = null!;
  onLanded: () => void = () => {};

  private _curAniName: 'walk' | 'jump' = 'walk';
  private _monsterVY = 0;
  private _fallV = 0;

  override start(): void {
    const figure = figureOf(this.node)!;
    for (const jump of ['jump2_02', 'jump1_02']) figure.setMix(jump, 'walk', MIX);
    figure.setAttachment('yan', 'eyes-angry');
    figure.setAttachment('zui', 'mouth-teeth');
  }

  /** He comes in from the right, and has an eye on the hero from now on. */
  charge(): void {
    const { node } = this;
    const { way, speed } = CHARGE;
    this.hero.on(HeroEvent.ani, this._onAni, this);
    node.runAction(tweenTo((way + node.width) / speed, { x: -way / 2 - node.width }));
  }

  private _onAni([first]: string[]): void {
    const mode = first === ANI.jump01 ? 'jump' : 'walk';
    if (!this.enabled || mode === this._curAniName) return;
    this._curAniName = mode;
    if (mode === 'walk') {
      animate(this.node, 'walk');
      return;
    }
    animate(this.node, 'jump2_01', 'jump2_02');
    this._monsterVY = JUMP_SPEED;
    this._fallV = GRAVITY;
  }

  /** He comes down by himself, also when the hero never does. */
  override update(dt: number): void {
    if (this._fallV === 0) return;
    const { node } = this;
    node.y = Math.min(HIGHEST, Math.max(GROUND_Y, node.y + this._monsterVY * dt));
    this._monsterVY += this._fallV * dt;
    if (node.y > GROUND_Y || this._monsterVY > 0) return;
    this._fallV = 0;
    animate(node, 'walk');
    this.onLanded();
  }
}
