/*
 * Shows the stages as a row of pages in one reused list and moves between them with two arrow
 * buttons. Building the interface sets up the list; filling it hands over page numbers counted
 * from zero and goes to the page of the current stage. The list's move callback then decides which
 * arrows can be seen, and a tap on a door ends in the click handling of the base class. A touch
 * mask goes up once energy is spent and comes down when the player turns back.
 */
import type { Node } from '@/engine';
import {
  bind,
  bindOptional,
  type EventTouchEx,
  type PreloadEntry,
  ScleableButton,
  singlePageReuseList,
} from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCop } from '@/shell/tables/mgrCop';
import { driftClouds } from './driftClouds';
import { StageChooser } from './StageChooser';
import { STAGES_PER_PAGE, vStageChoosePage } from './vStageChoosePage';

/**
 * Stage ids count from 1 and pages from 0: with ten to a page, stages 1 to 10 give page 0 and
 * stage 11 gives page 1.
 */
const pageOf = (stageId: number) => Math.floor((stageId - 1) / STAGES_PER_PAGE);

/** Shows the stages of a kind as doors, ten to a page. */
export abstract class PagedStageChooser extends StageChooser {
  buttonLeft = bind(ScleableButton, this.onTouchButtonLeft);
  buttonRight = bind(ScleableButton, this.onTouchButtonRight);
  nodeBtnLeft = bind();
  nodeBtnRight = bind();
  nodePage = bind();
  buttonAdvActivity = bindOptional(ScleableButton, this.onTouchButtonAdvActivity);
  nodeCloudParent = bindOptional();
  /** Keeps all touches away while it is shown. */
  nodeTouchMask = bindOptional();

  readonly _list = new singlePageReuseList<number>();
  /** None until the first one is shown. */
  _pageId = -1;

  override _getPreloadRess(): PreloadEntry[] {
    return [
      { assetType: 'prefab', path: 'view/node/vStageChoosePage' },
      { assetType: 'prefab', path: 'view/node/vStageChooseItem' },
    ];
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.uiFadeIn();
    const activity = this.buttonAdvActivity?.node;
    if (activity) activity.active = mgrCop.getNumberValue('b_open_adv_activity') === 1;
  }

  override buildUi(): void {
    const stageType = this.kind;
    const fOnClick = (stageId: number, item: Node) => this.onClickItem(stageId, item);
    this._list
      .setCreator((page) => void page.addChild(new vStageChoosePage({ fOnClick, stageType })))
      .setSettor((page, pageId) => {
        // Read when a page is filled, not when the list is built: the base class settles bCanAd
        // after buildUi but before fillData.
        (page.children[0] as vStageChoosePage).fillData(pageId, this.context.bCanAd!);
      })
      .setMoveCallFn(() => this.refreshList());
    this._list.space = mgrDirector.fullWidth;
    this.nodePage.addChild(this._list);
    this._lock(false);
  }

  /** Past the first page it slides to the one of the next stage. */
  override fillData(): void {
    // If stage 23 is the furthest one, its page is 2, so there are three pages with the ids 0, 1
    // and 2.
    const count = pageOf(this.manager.getCurMaxStageId()) + 1;
    this._list.setDatas(Array.from({ length: count }, (_, pageId) => pageId));
    this.fillPage(pageOf(this.manager.getCurStageId()));
  }

  override onMsgWarpSceneAbandoned(): void {
    this._lock(false);
    // Goes to the list directly, as fillPage would return at once for the page already shown, and
    // a stage opened meanwhile could go on looking locked.
    this._list.moveToPage(this._pageId);
  }

  uiFadeIn(): void {
    if (this.nodeCloudParent) driftClouds(this.nodeCloudParent);
  }

  fillPage(pageId: number): void {
    if (pageId === this._pageId) return;
    this._pageId = pageId;
    this._list.moveToPage(pageId);
  }

  refreshList(): void {
    const index = this._list.getCurIndex();
    // With a single page both arrows vanish, since neither -1 nor 1 is a page.
    this.nodeBtnLeft.active = this.isHavePageId(index - 1);
    this.nodeBtnRight.active = this.isHavePageId(index + 1);
  }

  isHavePageId(pageId: number): boolean {
    return pageId >= 0 && pageId < this._list.getDatas().length;
  }

  protected override onEnergySpent(): void {
    // Runs after the energy is taken and before the stage is entered, so no other door can be
    // tapped in between.
    this._lock(true);
  }

  private _lock(bLocked: boolean): void {
    if (this.nodeTouchMask) this.nodeTouchMask.active = bLocked;
  }

  onTouchButtonLeft(event: EventTouchEx): void {
    if (event.isClick() && this.isHavePageId(this._pageId - 1)) this.fillPage(this._pageId - 1);
  }

  onTouchButtonRight(event: EventTouchEx): void {
    if (event.isClick() && this.isHavePageId(this._pageId + 1)) this.fillPage(this._pageId + 1);
  }

  onTouchButtonAdvActivity(event: EventTouchEx): void {
    if (event.isClick()) mgrDirector.openDialog('vAdvActivityDialog');
  }
}
