import { Const, MsgHandler, Timer } from '@/framework';
import { above } from '../above';
import { mgrCfg } from '../tables/mgrCfg';
import { redeemedItems } from './redeemedItems';
import type { RedeemedItem, SdkResult } from './sdkMessages';
import { told } from './told';
import { send } from './wire';

/** Seconds; the SDK's own requests end after 5. */
const PATIENCE = 8;

const bus = new MsgHandler();
let alarm: Timer | null = null;

/** Whoever waits for gifts is told when nobody answers. */
export function useCdk(code: string): void {
  send('/c/useCdkey', { userId: told.uuid, cdkStr: code, channelId: Const.cdkChannelId });
  alarm?.stop();
  alarm = Timer.callLater(PATIENCE, () => above.tip.showMsgTip('网络不给力，请稍后再试'));
}

export function sdkback_useCdkey(answer: SdkResult & { data?: unknown; message?: unknown }): void {
  alarm?.stop();
  const { code, data, message } = answer;
  if (code !== 1) {
    above.tip.showMsgTip(typeof message === 'string' && message ? message : '兑换失败');
    return;
  }
  const items = redeemedItems(data).filter(isKnown);
  if (!items.length) {
    above.tip.showMsgTip('奖励数据异常，请稍后再试');
    return;
  }
  for (const { itemId, amount } of items) above.player.addItemAmount(itemId, amount, 'cdk');
  bus.sendMsg('MSG_SDK_USE_CDK_SUCCESSFUL', { items });
}

const isKnown = ({ itemId }: RedeemedItem) => !!mgrCfg.get_from_item_template_db(itemId);
