import { Component, type Node, type Vec2 } from '@/engine';

/** On a bird: it flaps for as long as it goes from place to place, and sits with its wings closed. */
export class SpreadsWings extends Component {
  sitting: Node = null!;
  flying: Node = null!;
  private _from: Vec2 = { x: 0, y: 0 };

  override onLoad(): void {
    this._from = this._place;
    this._show(false);
  }

  override lateUpdate(): void {
    const { x, y } = this._place;
    this._show(x !== this._from.x || y !== this._from.y);
    this._from = { x, y };
  }

  private _show(isFlying: boolean): void {
    this.flying.active = isFlying;
    this.sitting.active = !isFlying;
  }

  private get _place(): Vec2 {
    return { x: this.node.x, y: this.node.y };
  }
}
