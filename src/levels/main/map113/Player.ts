import {
  type Action,
  all,
  backOut,
  call,
  delay,
  instantiate,
  Label,
  type Node,
  scaleTo,
  seq,
} from '@/engine';
import { appear, figureOf, pose, vanish } from '@/level/kit';
import { dart, playBulletAction } from './darts';

export const THROWS = 3;

/** One side of the match: who throws, the dart in his hand, and his row of the score board. */
export class Player {
  _shootCount = 0;
  private _total = 0;
  private readonly _inHand = instantiate(dart);

  constructor(
    readonly node: Node,
    private readonly _row: Node,
    private readonly _darts: Node,
  ) {
    figureOf(node)!.getAttachedNode('chegngan2').addChild(this._inHand);
    Object.assign(this._inHand, { x: 26, y: -26, angle: -45, active: false });
  }

  aim(): Action {
    return seq(pose(this.node, 'jj_idle'), appear(this._inHand));
  }

  /** Takes 2.1 s, and the dart leaves after 0.8 s. */
  throwFor(score: number, needle?: number): Action {
    return seq(
      delay(0.6),
      pose(this.node, 'feibiao_atk', 'jj_idle'),
      delay(0.2),
      vanish(this._inHand),
      all(playBulletAction(this._darts, this.node, score, needle), delay(1)),
      call(() => this._count(score)),
      delay(0.3),
    );
  }

  private _count(score: number): void {
    this._total += score;
    this._write(this._shootCount++, score);
    this._write(THROWS, this._total);
    this._inHand.active = this._shootCount < THROWS;
  }

  private _write(column: number, points: number): void {
    const field = this._row.children[column];
    field.getComponent(Label)!.text = String(points);
    field.scale = 0;
    field.runAction(scaleTo(0.3, 1).ease(backOut));
  }
}
