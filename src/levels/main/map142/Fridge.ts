import { all, Component, call, clone, jumpTo, type Node, on, scaleTo } from '@/engine';
import { cutScene, sound } from '@/level/kit';
import type { Choices } from '@/level/kit/choices';
import { STEPS } from './IceCream';

const POP_SOUND = 121;

/** While it is open, an ice cream is made of three choices. */
export class Fridge extends Component {
  /** Where it is put together. */
  nodeBingQiLin: Node = null!;
  /** With the numbers of the buttons that were pressed, such as "132". */
  onMade: (iceCream: Node, propStr: string) => void = () => {};

  private _row: Choices = null!;
  private propStr = '';

  use(row: Choices): void {
    this._row = row;
    row.onChoose((index, button) => this.selectProp(index + 1, button));
  }

  open(): void {
    this.propStr = '';
    this.refreshProp();
    this.setOpen(true);
    this._row.show();
  }

  setOpen(bOpen: boolean): void {
    this.node.getChildByName('open')!.active = bOpen;
    this.node.getChildByName('close')!.active = !bOpen;
  }

  /** Each button shows what it offers at this step. */
  refreshProp(): void {
    for (const button of this._row.node.children) {
      for (const [i, picture] of button.children.entries())
        picture.active = i === this.propStr.length;
    }
    this._row.busy = false;
  }

  selectProp(num: number, button: Node): void {
    const stage = this.node.parent!;
    const part = stage.addChild(clone(button.children[this.propStr.length]));
    this._row.busy = true;
    this.propStr += num;
    const slot = this.nodeBingQiLin.getChildByName(String(this.propStr.length))!;
    const { x, y } = stage.convertToNodeSpaceAR(slot.worldPosition);
    part.setPosition(this.node.x, this.node.y + 130);
    part.scale = 0;
    cutScene(
      stage,
      sound(POP_SOUND),
      on(part, all(jumpTo(0.5, x, y, 50), scaleTo(0.5, slot.scale * slot.parent!.scale))),
      call(() => part.moveInto(slot)),
      call(() => {
        this.refreshProp();
        if (this.propStr.length === STEPS.length) this.tryMake();
      }),
    );
  }

  tryMake(): void {
    const iceCream = this.node.parent!.addChild(clone(this.nodeBingQiLin));
    for (const slot of this.nodeBingQiLin.children) slot.children[0].destroy();
    this._row.hide();
    this.setOpen(false);
    this.onMade(iceCream, this.propStr);
  }
}
