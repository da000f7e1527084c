import { Label, type Node } from '@/engine';
import { isTicked } from './ticks';

const labelOf = (node: Node, name: string) => node.getChildByName(name)?.getComponent(Label);

/** Shows one riddle at a time. Any of them can be solved, whichever is shown. */
export class RiddleTabs {
  selectedName = '';

  constructor(
    private readonly _marker: Node,
    private readonly _riddle: Label,
    private readonly _doneMark: Node,
  ) {}

  select(tab: Node): void {
    this.selectedName = tab.name;
    this._marker.parent = tab.getChildByName('pos');
    this._marker.setPosition(0, 0);
    labelOf(this._marker, 'text')!.text = labelOf(tab, 'text')!.text;
    this._riddle.text = labelOf(tab, 'label')?.text ?? '';
    this._doneMark.active = isTicked(tab);
  }
}
