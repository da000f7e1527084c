import { Label, Sprite } from '@/engine';
import { bind, type EventTouchEx, ScleableButton, type Spine, ViewBase } from '@/framework';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { mgrPool } from '@/shell/effects/mgrPool';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import type { GuideRow, GuideStep } from './mgrGuide';

/** What somebody says about a step. */
export class vGuideTip extends ViewBase<GuideStep> {
  buttonSure = bind(ScleableButton, this.onTouchButtonSure);
  nodeBtnSure = bind();
  labelContent = bind(Label);
  labelName = bind(Label);
  spriteNameBg = bind(Sprite);
  nodeArrow = bind();
  nodeSpine = bind();

  spine: Spine | null = null;

  override _getResourceName(): string {
    return 'node/vGuideTip';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.buildUi();
  }

  override onDestroy(): void {
    super.onDestroy();
    if (this.spine) mgrPool.put(this.spine);
  }

  buildUi(): void {
    const { guideId, step } = this.context;
    const row = mgrCfg.get_from_guide_db(guideId, step);
    if (!row) return;
    this._bringSpeaker(row);
    this.spriteNameBg.node.active = row.tipName !== '';
    this.labelName.text = row.tipName;
    this.labelContent.text = row.tipContent.replace('PLAYER_NAME', () => mgrPlayer.getName());
    this.nodeArrow.active = !row.bTipArrowDisabled;
    this.nodeBtnSure.active = row.bShowSureBtn;
  }

  private _bringSpeaker({ tipSpineId }: GuideRow): void {
    this.spine = tipSpineId ? mgrPool.get('spine', tipSpineId) : null;
    if (!this.spine) return;
    this.nodeSpine.addChild(this.spine);
    this.spine.play('mov_1');
  }

  setAnchorPoint(x: number, y: number): void {
    if (this.isResourceLoaded()) this.nodeResource.setAnchorPoint(x, y);
  }

  onTouchButtonSure(event: EventTouchEx): void {
    if (event.isClick()) this.sendMsg('MSG_GUIDE_POINT', { id: 'vGuideMask.click' });
  }
}
