import { getHost } from '@/engine';
import { Const, Manager, qv } from '@/framework';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { mgrAd } from '@/shell/ads/mgrAd';
import type { ChannelInfo, PayInfo } from '@/shell/bridge/ChannelInfo';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import type { PayResult, RedeemedItem } from '@/shell/bridge/sdkMessages';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrRecord } from '@/shell/record/mgrRecord';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { mgrTip } from '@/shell/tips/mgrTip';
import { mgrGuide } from '../guide/mgrGuide';

declare module '@/framework' {
  interface Messages {
    MSG_SHOP_BUY_SUCCESSED: { shopId: number };
  }
}

interface ShopRecord {
  /** Pay ids of what was paid for and could not be delivered yet, one for each payment. */
  openOrders: string[];
}

type ShopItem = [itemId: number, amount: number, bNoTip?: boolean];

const ENERGY_VIDEO = 'video_vEnergyAddDialog';

/** Scenes by the number under which other tables send the player there. */
const ROUTES: Record<number, string> = {
  1: 'vStageScene',
  2: 'vMakeClothScene',
  3: 'vPvpChooseScene',
  5: 'vPvpChooseScene',
};
const SIGN_ROUTE = 4;

const REISSUED = '补发订单';

/** Delivers what was bought. */
export class mgrShop extends Manager {
  static sdkPayInfo: Record<string, PayInfo> = {};
  static record: ShopRecord = { openOrders: [] };

  static override onLoad(): void {
    super.onLoad();
    this.loadRecord();
    this.registerListeners({
      MSG_SDK_CHANNEL_INFO: this._onMsgChannelInfo,
      MSG_SDK_PAY_RESULT: this.onMsgSdkPayResult,
      MSG_SDK_USE_CDK_SUCCESSFUL: this.onMsgSdkUseCdkSuccessful,
    });
  }

  /** What this edition can deliver at last is delivered; the rest waits on. */
  static override loadRecord(): void {
    const { openOrders = [] } = mgrRecord.getData<Partial<ShopRecord>>('shop') ?? {};
    mgrShop.record = { openOrders: openOrders.filter((payId) => !mgrShop._hand(payId, REISSUED)) };
    if (mgrShop.record.openOrders.length === openOrders.length) return;
    mgrShop.saveRecord();
    mgrRecord.forceRecord();
  }

  static override getRecordShapes(): Record<string, unknown> {
    return { shop: { openOrders: [''] } };
  }

  static override saveRecord(): void {
    mgrRecord.setData('shop', mgrShop.record);
  }

  // --- buying

  /** Hands over what the shop's template lists. False when there is nothing to hand over. */
  static responseBuy(shopId: number | null): boolean {
    const template = shopId && mgrCfg.get_from_shop_template_db(shopId);
    if (!shopId || !template) return false;
    for (const [itemId, amount, bNoTip] of template.items as ShopItem[]) {
      mgrPlayer.addItemAmount(itemId, amount, '购买');
      if (!bNoTip) mgrTip.addGotItemTip(itemId, amount);
    }
    this.sendMsg('MSG_SHOP_BUY_SUCCESSED', { shopId });
    mgrSdk.statisOnItemBought(shopId, 1, '');
    return true;
  }

  static onMsgSdkPayResult({ payId, bSuccessful }: PayResult): void {
    if (bSuccessful) mgrShop._deliver(payId, '');
  }

  /** An order that was paid for earlier. */
  static onMsgSdkPrePayResult({ payId, bSuccessful }: PayResult): void {
    if (!bSuccessful) return;
    mgrTip.showMsgTip('补发订单...');
    mgrShop._deliver(payId, REISSUED);
  }

  private static _deliver(payId: string, reason: string): void {
    if (!mgrShop._hand(payId, reason)) mgrShop._keepOrder(payId);
    mgrRecord.forceRecord();
  }

  /** False when this edition doesn't know what was paid for. */
  private static _hand(payId: string, reason: string): boolean {
    const shopId = mgrShop.getShopIdByPayId(payId);
    if (!mgrShop.responseBuy(shopId)) return false;
    mgrSdk.statisOnBuyAction(reason, String(shopId), 2);
    return true;
  }

  private static _keepOrder(payId: string): void {
    getHost().log('warn', '警告] mgrShop 订单无法发货，已保留: ', payId);
    mgrShop.record.openOrders.push(String(payId));
    mgrShop.saveRecord();
  }

  /** Pay codes bear the numbers of the shop's templates. */
  static getShopIdByPayId(payId: string): number | null {
    return Number(payId) || null;
  }

  private static _onMsgChannelInfo({ payInfo }: ChannelInfo): void {
    if (payInfo) mgrShop.setSdkPayInfo(payInfo);
  }

  static setSdkPayInfo(payInfo: Record<string, PayInfo>): void {
    for (const { payCode, price, proName } of Object.values(payInfo)) {
      mgrShop.sdkPayInfo[payCode] = { payCode, price, proName };
    }
  }

  /** The items are the player's already. */
  static onMsgSdkUseCdkSuccessful({ items }: { items: RedeemedItem[] }): void {
    for (const { itemId, amount } of items) mgrTip.addGotItemTip(itemId, amount);
  }

  // --- what runs out

  static tipItemNotEnough(itemId: number = Const.ITEM_ID_GOLD): void {
    const item = mgrCfg.get_from_item_template_db(itemId);
    if (item) mgrTip.showMsgTip(qv.format('[%s]不足', item.name));
  }

  /** Energy can be had for a video, nothing else can. */
  static canSupplyItem(itemId: number = Const.ITEM_ID_GOLD): boolean {
    return itemId === Const.ITEM_ID_ENERGY && mgrAd.preCheckAdNoCd(ENERGY_VIDEO);
  }

  static tryOpenShop(itemId: number = Const.ITEM_ID_GOLD): void {
    if (mgrGuide.isGuiding() || !mgrShop.canSupplyItem(itemId)) return;
    mgrDirector.openDialog('vEnergyAddDialog');
  }

  static goWidthRouterId(routerId: number, _arg = 0): void {
    if (routerId === SIGN_ROUTE) mgrDirector.openDialog('vSignDialog');
    else if (ROUTES[routerId]) mgrDirector.warpSceneWithEffect(ROUTES[routerId]);
  }
}
