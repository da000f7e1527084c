import { Component, color, forever, instantiate, type Node, scaleTo, seq } from '@/engine';
import { Tools } from '@/framework';
import { Picture } from '@/level/kit';

export type Key = 'jump' | 'left' | 'right';

const KEYS: Key[] = ['jump', 'right', 'left'];
const ANGLES = { jump: 0, left: 90, right: -90 };
const LENGTH = 8;
/** Pixels from arrow to arrow. */
const PITCH = 68;
const LOOKS = { due: color('#ffe08a'), played: color('#7fdc8a'), wrong: color('#ff6b6b') };

/** The row of arrows that he has to play. */
export class Score extends Component {
  currYinFuIndex = 0;
  private _keys: Key[] = [];
  private _arrows: Node[] = [];

  /** What has to be pressed now. */
  get due(): Key {
    return this._keys[this.currYinFuIndex];
  }

  initYinFu(): void {
    for (const arrow of this._arrows) arrow.destroy();
    this.currYinFuIndex = 0;
    this._keys = Array.from({ length: LENGTH }, () => Tools.randomArr(KEYS)!);
    this._arrows = this._keys.map((key, i) => {
      const x = (i - (LENGTH - 1) / 2) * PITCH;
      return this.node.addChild(
        instantiate(<Picture path="2d/map126/key" x={x} angle={ANGLES[key]} />),
      );
    });
    this._pulse();
  }

  /** The due arrow has been played. False when it was the last. */
  advance(): boolean {
    this.mark('played');
    if (this.currYinFuIndex === LENGTH - 1) return false;
    this.currYinFuIndex++;
    this._pulse();
    return true;
  }

  mark(look: keyof typeof LOOKS): void {
    const arrow = this._arrows[this.currYinFuIndex];
    arrow.stopAllActions();
    arrow.scale = 1;
    arrow.color = LOOKS[look];
  }

  private _pulse(): void {
    this.mark('due');
    this._arrows[this.currYinFuIndex].runAction(forever(seq(scaleTo(0.3, 1.2), scaleTo(0.3, 1.1))));
  }
}
