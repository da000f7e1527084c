import { backOut, Component, type Node, scaleTo, seq } from '@/engine';

const PULSE = 1.25;

/** Around a difference that has been found. Who taps that again sees the rings of both pictures pulse. */
export class FoundRing extends Component {
  /** Of the same difference. */
  rings: readonly Node[] = [];

  private _scale = 1;

  override onLoad(): void {
    this._scale = this.node.scale;
  }

  pulse(): void {
    for (const ring of this.rings) ring.getComponent(FoundRing)!._swell();
  }

  private _swell(): void {
    this.node.runAction(
      seq(scaleTo(0.12, PULSE * this._scale), scaleTo(0.2, this._scale).ease(backOut)),
    );
  }
}
