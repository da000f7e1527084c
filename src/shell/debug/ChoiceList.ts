import type { Color, Label, Node } from '@/engine';
import { LayerColor, ReuseLayouterVBox, ReuseList, registerTouchHandler } from '@/framework';
import { makeFittedLabel, WHITE } from './makeLabel';

const GREEN: Color = { r: 0, g: 255, b: 0 };
const CELL = { width: 292, height: 50 };

/** A column of texts of which one is chosen by a tap. */
export class ChoiceList<T> extends ReuseList<T> {
  selected: T | null = null;
  private _labels = new Map<Node, Label>();

  /** It fills `area` at once. */
  constructor(
    area: Node,
    textOf: (data: T) => string,
    private readonly _onChoose: (data: T) => void,
    { width = CELL.width, height = CELL.height, fontSize = 18, chosenColor = GREEN } = {},
  ) {
    super();
    this.setLayouter(new ReuseLayouterVBox().setCellSize(width, height).setGap(4).setPending(4));
    this.setCreator((cell) => {
      cell.addChild(new LayerColor({ r: 0, g: 0, b: 0, a: 63 })).setContentSize(width, height);
      this._labels.set(cell, makeFittedLabel(cell, width - 12, height, fontSize));
      registerTouchHandler(cell, (event) => {
        if (event.isClick()) this.choose(cell.data);
      });
    });
    this.setSetter((cell, data) => {
      const label = this._labels.get(cell)!;
      label.text = textOf(data);
      label.node.color = data === this.selected ? chosenColor : WHITE;
    });
    area.addChild(this);
    this.setContentSize(area.width, area.height);
  }

  choose(data: T): void {
    this.selected = data;
    this.refreshActiveCells();
    this._onChoose(data);
  }
}
