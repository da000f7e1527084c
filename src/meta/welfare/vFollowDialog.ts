import { Label, Sprite } from '@/engine';
import {
  bind,
  bindSeries,
  Const,
  DialogBase,
  type EventTouchEx,
  FOLLOW_STATE,
  ScleableButton,
  type Spine,
} from '@/framework';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrPool } from '@/shell/effects/mgrPool';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { mgrTip } from '@/shell/tips/mgrTip';
import { mgrGuide } from '../guide/mgrGuide';

const REASON = '关注抖音成功 领取奖励';
const rewardRows = () => mgrCfg.get_from_follow_rewards_db(1) ?? [];

/** Gifts for following the official account, once. */
export class vFollowDialog extends DialogBase {
  buttonFollow = bind(ScleableButton, this.onTouchButtonFollow);
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  labelFollow = bind(Label);
  nodeReward = bindSeries();
  spriteReward = bindSeries(Sprite);
  /** Stands for all rewards that have no picture. */
  nodeGift = bind();

  /** The hand that points at the button. */
  spineClick: Spine | null = null;

  override _getResourceName(): string {
    return 'dialog/vFollowDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._showRewards();
    this._bringHand();
    this.refresh();
    this.registerListeners({
      FOLLOW_OFFICIAL_ACCOUNT_SUC: this.onMsgFollowed,
      GET_FOLLOW_OFFICIAL_ACCOUNT_STATE_SUC: this.refresh,
    });
    mgrSdk.getFollowOfficialAccountState();
    mgrGuide.registerGuideNode('vFollowDialog.buttonFollow', this.buttonFollow.node);
  }

  override onDestroy(): void {
    super.onDestroy();
    if (this.spineClick) mgrPool.put(this.spineClick);
  }

  private _bringHand(): void {
    this.spineClick = mgrPool.get('spine', 'ui_guide_click');
    if (!this.spineClick) return;
    this.buttonFollow.node.addChild(this.spineClick).setPosition(84, -4);
    this.spineClick.play('mov_1');
  }

  /** Only what the player will really receive. */
  private _showRewards(): void {
    const rewards = rewardRows().filter(({ itemId }) => mgrCfg.get_from_item_template_db(itemId));
    this.nodeGift.active = !rewards.length;
    for (const [i, node] of this.nodeReward.entries()) node.active = i < rewards.length;
    for (const [i, { icon }] of rewards.entries()) this.spriteReward[i].path = icon;
  }

  private get _bRewarded(): boolean {
    return mgrPlayer.getItemAmount(Const.ITEM_ID_FOLLOW_DOUYIN_COUNT) > 0;
  }

  private get _bFollowing(): boolean {
    return mgrSdk.followState === FOLLOW_STATE.FOLLOWED;
  }

  refresh(): void {
    const { _bRewarded: bRewarded } = this;
    this.labelFollow.text = bRewarded ? '已领取' : this._bFollowing ? '领取奖励' : '关注领取';
    this.buttonFollow.node.getComponent(Sprite)!.gray = bRewarded;
    if (this.spineClick) this.spineClick.active = !bRewarded;
  }

  onMsgFollowed(): void {
    this.getRewards();
    this.refresh();
  }

  /** Tells the player of those things only that he has really received. */
  getRewards(): void {
    if (this._bRewarded) return;
    for (const { itemId, amount } of rewardRows()) {
      const before = mgrPlayer.getItemAmount(itemId);
      mgrPlayer.addItemAmount(itemId, amount, REASON);
      if (mgrPlayer.getItemAmount(itemId) > before) mgrTip.addGotItemTip(itemId, amount);
    }
    mgrPlayer.addItemAmount(Const.ITEM_ID_FOLLOW_DOUYIN_COUNT, 1, REASON);
  }

  onTouchButtonFollow(event: EventTouchEx): void {
    if (!event.isClick() || this._bRewarded) return;
    if (this._bFollowing) this.onMsgFollowed();
    else mgrSdk.followOfficialAccount();
  }
}
