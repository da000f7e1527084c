import { Component, color, type Node, Skeleton, tweenTo } from '@/engine';

/** Pixels from the start to behind the finish. */
const COURSE = 550;
const DARK = color('#4a4458');

/** A race horse. Its figure is the child "spine". */
export class Horse extends Component {
  /** Seconds for the whole course. */
  time = 3;
  /** The 黑 before its 马. */
  hei: Node = null!;
  /** Where something dropped counts as on it. */
  box: Node = null!;
  saddle: Node = null!;

  private _finish: number | null = null;

  private get _figure(): Node {
    return this.node.getChildByName('spine')!;
  }

  darken(): void {
    this.hei.active = true;
    this._figure.color = DARK;
  }

  /** Also in the middle of the race, for a horse whose time has changed. */
  run(): void {
    const { node, time } = this;
    const figure = this._figure.getComponent(Skeleton)!;
    this._finish ??= node.x + COURSE;
    figure.timeScale = 1 / time + 0.5;
    figure.setAnimation('move');
    node.stopAllActions();
    node.runAction(tweenTo((time * (this._finish - node.x)) / COURSE, { x: this._finish }));
  }
}
