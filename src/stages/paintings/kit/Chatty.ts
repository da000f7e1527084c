import { Component, destroySelf, type Node, Sprite, seq, tweenFloat } from '@/engine';
import { remark } from '@/level/kit';
import { cutOut } from './cutOut';

/** How often it hops, how high, and in what time. */
const HOP = { count: 2, height: 10, seconds: 0.6 };
/** How much of the painting gives way around it, in its own sizes. */
const AROUND = 1.5;

/** Painted there, and yet it has a word for who taps it, and hops. */
export class Chatty extends Component {
  says = '';
  /** What it says from when its prop has come. */
  thanks = '';
  /** The painting in which it is drawn. */
  canvas: Node = null!;

  override onLoad(): void {
    this.node.on('playAni', () => {
      this.says = this.thanks;
      this._speak();
    });
  }

  answer(): void {
    this._speak();
    this._hop();
  }

  private _speak(): void {
    if (this.says) remark(this.node, this.says, undefined, { about: this.node });
  }

  /** What is painted can't leave the painting, so that stretches around it. */
  private _hop(): void {
    const { x, y, width, height } = this.node;
    const { canvas } = this;
    const at = { x: canvas.width / 2 + x, y: canvas.height / 2 - y };
    const cutting = cutOut(canvas, [at.x, at.y, width * AROUND, height * AROUND]);
    const sprite = cutting.getComponent(Sprite)!;
    const leap = tweenFloat(HOP.seconds, 0, 1, (share) => {
      const up = (1 - share) * Math.abs(Math.sin(share * HOP.count * Math.PI));
      sprite.push = { x: 0, y: HOP.height * up };
    });
    cutting.runAction(seq(leap, destroySelf()));
  }
}
