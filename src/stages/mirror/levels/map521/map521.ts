import { call, delay, fadeIn, fadeOut, Label, meanwhile, type Node, on } from '@/engine';
import { bind } from '@/framework';
import { GameDragHorizontal } from '@/level/components/GameDragHorizontal';
import { cutScene, remark, say, win } from '@/level/kit';
import { mgrGame } from '@/level/mgrGame';
import { ClockLevel, HEAD_START } from '@/sets/clockShop';
import { mgrDirector } from '@/shell/director/mgrDirector';

const LATEST_OPENING = 99;
/** Pixels from the screen's edge at which the block stops. */
const MARGIN = 40;
/** What the hero says when the clock comes to an hour. */
const LINES: Record<number, string> = {
  9: '9点了，\n还不开门？',
  23: '快了快了！',
  0: '怎么又是0点？！',
};

/** 商店25点开门营业 No clock gets to 25. But the block adds one to any number above it, also to that of the level. */
export class map521 extends ClockLevel {
  labelDesc = bind(Label);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.labelLv!.text = String(this._scene.getStageId());
    this.getComponentInChildren(GameDragHorizontal)!.from = MARGIN - mgrDirector.width / 2;
  }

  override _onHour(hours: number): void {
    if (LINES[hours]) cutScene(this, say(this.nodeRole, LINES[hours]));
  }

  override _onBumpElsewhere(block: Node): void {
    if (mgrGame.isAtBottom(this.nodeLv!, block)) this._bumpLevel(block);
    else if (mgrGame.isAtBottom(this.labelDesc.node, block)) this._bumpTitle(block);
  }

  private _bumpLevel(block: Node): void {
    const number = this.labelLv!;
    const [from, to] = [block.worldPosition, number.node.worldPosition];
    this.cancelUserControl();
    this._playAddNum(from, { x: to.x - from.x, y: to.y - from.y - HEAD_START });
    cutScene(
      this,
      delay(1),
      meanwhile(win(0.5)),
      on(number.node, fadeOut(0.1)),
      call(() => (number.text = String(Number(number.text) + 1))),
      call(() => remark(this.nodeRole, `第${number.text}关开门啦！`)),
      on(number.node, fadeIn(0.3)),
    );
  }

  private _bumpTitle(block: Node): void {
    const { labelDesc: hour } = this;
    this._playAddNum(block.worldPosition, { x: 0, y: 100 });
    cutScene(
      this,
      delay(1),
      call(() => (hour.text = String(Math.min(Number(hour.text) + 1, LATEST_OPENING)))),
      call(() => remark(this.nodeRole, '越顶越晚了！')),
    );
  }
}
