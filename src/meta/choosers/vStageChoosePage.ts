import { backOut, delay, Label, type Node, Sprite, scaleTo, seq } from '@/engine';
import { bind, bindSeries, StageType, ViewBase } from '@/framework';
import { stages } from '@/player/progress/stages';
import { titleOf, vStageChooseItem } from './vStageChooseItem';

export const STAGES_PER_PAGE = 10;

/** Doors of a row, and pixels from one to the next and from row to row. */
const COLUMNS = 5;
const PITCH = 148;
const ROW_PITCH = 186;
/** Pixels by which the hero stands higher where a picture lies before the door. */
const ONTO_TITLE = 15;

interface PageContext {
  stageType: StageType;
  fOnClick: (stageId: number, item: Node) => void;
}

/** Ten doors of a chooser, in two rows. */
export class vStageChoosePage extends ViewBase<PageContext> {
  nodeLayout = bind();
  /** Says that this is where the player goes on. */
  nodeNext = bind();
  nodeHero = bind();
  labelStage1 = bind(Label);
  labelStage2 = bind(Label);
  /** The ground under each row. */
  spriteLedge = bindSeries(Sprite);

  private _items: vStageChooseItem[] = [];

  override _getResourceName(): string {
    return 'node/vStageChoosePage';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    if (this.context.stageType === StageType.mirror) {
      for (const ledge of this.spriteLedge) ledge.path = '2d/ui/choose/ledgeMirror';
    }
    if (titleOf(this.context.stageType, 1)) this.nodeHero.y += ONTO_TITLE;
    for (let i = 0; i < STAGES_PER_PAGE; i++) {
      const item = new vStageChooseItem(this.context);
      item.setPosition(((i % COLUMNS) - 2) * PITCH, -Math.floor(i / COLUMNS) * ROW_PITCH);
      // Until the page is filled a door leads nowhere.
      item.active = false;
      item.scale = 0.6;
      item.runAction(seq(delay(0.03 * i), scaleTo(0.25, 1).ease(backOut)));
      this._items.push(item);
      this.nodeLayout.addChild(item);
    }
  }

  @ViewBase.requireResourceLoaded
  fillData(pageId: number, bCanAd: boolean): void {
    const manager = stages[this.context.stageType];
    const count = manager.getCurMaxStageId();
    const first = pageId * STAGES_PER_PAGE + 1;
    const last = Math.min(first + STAGES_PER_PAGE - 1, count);
    for (const [i, item] of this._items.entries()) {
      item.active = first + i <= last;
      if (item.active) item.fillData(first + i, bCanAd);
    }
    this.spriteLedge[1].node.active = last - first >= COLUMNS;
    const next = this._items[manager.getCurStageId() - first];
    this.nodeNext.active = !!next;
    if (next) this.nodeNext.position = next.position;
    this.labelStage1.text = `第 ${first} - ${last} 关`;
    this.labelStage2.text = `${pageId + 1} / ${Math.ceil(count / STAGES_PER_PAGE)}`;
  }
}
