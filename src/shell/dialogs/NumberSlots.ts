import { backOut, clone, Label, type Node, scaleTo } from '@/engine';

/** A row of places that are filled with numbers one after another. */
export class NumberSlots {
  readonly numbers: number[] = [];
  private readonly _labels: Label[] = [];

  /** @param template the first place, with a child "label"; copies of it make up the count */
  constructor(template: Node, count: number) {
    const places = [template];
    while (places.length < count) places.push(template.parent!.addChild(clone(template)));
    for (const place of places) {
      this._labels.push(place.getChildByName('label')!.getComponent(Label)!);
    }
    this._show();
  }

  get isFull(): boolean {
    return this.numbers.length >= this._labels.length;
  }

  enter(number: number): void {
    if (this.isFull) return;
    this.numbers.push(number);
    this._show();
    const { node } = this._labels[this.numbers.length - 1];
    node.scale = 0.4;
    node.runAction(scaleTo(0.2, 1).ease(backOut));
  }

  removeLast(): void {
    this.numbers.pop();
    this._show();
  }

  private _show(): void {
    for (const [i, label] of this._labels.entries()) label.text = String(this.numbers[i] ?? '');
  }
}
