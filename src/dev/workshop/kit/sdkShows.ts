import { Base64 } from '@/framework';
import type { NativeAd, QVAdvNativeAdType } from '@/sdk/ads/display/NativeAd';
import { QVAdvBannerManager } from '@/sdk/ads/display/QVAdvBannerManager';
import { QVAdvCustomManager } from '@/sdk/ads/display/QVAdvCustomManager';
import { QVAdvNativeAdShowType, QVAdvNativeManager } from '@/sdk/ads/display/QVAdvNativeManager';
import { QVBannerView } from '@/sdk/ads/display/QVBannerView';
import { QVInterView } from '@/sdk/ads/display/QVInterView';
import type { WidgetAd } from '@/sdk/ads/display/WidgetAd';
import { sdk } from '@/sdk/core/run';
import { QVTimer } from '@/sdk/core/services/QVTimer';
import { HouseSource, HouseWidget } from './houseAds';

/** Shows something, and may give the function that takes it away. */
type Show = () => unknown;

const panels = () => sdk().moduleCheckerManager;
const tip = (text: string) => () => panels().showMsgTip(text);

const policyText = '这个游戏把进度保存在您的设备上。您同意之前，它不会发送任何东西。\n'.repeat(40);
const POLICY = `data:application/json;base64,${Base64.encode(JSON.stringify({ policyText }))}`;

/** An egg in three inks. */
const MARK = Array.from({ length: 70 }, (_, row) =>
  Array.from({ length: 100 }, (_, column) => {
    const radius = Math.hypot((column - 50) / (30 + row / 4), (row - 35) / 34);
    return '..0@ '[Math.min(4, Math.floor(radius ** 3 * 4))];
  }).join(''),
).join('\n');

function stand(ad: WidgetAd | NativeAd, layout?: object): () => void {
  ad.showCycle.onClick = tip('点击了广告');
  ad.show({ layout });
  return () => ad.destroy();
}

function native(type: QVAdvNativeAdType, layout?: object): () => void {
  const wish = { arg: type, type, showType: QVAdvNativeAdShowType.sdk };
  return stand(QVAdvNativeManager.createNativeAd(HouseSource, wish), layout);
}

const together =
  (...ends: (() => void)[]) =>
  () => {
    for (const end of ends) end();
  };

export const SDK_SHOWS: Record<string, Show> = {
  panel() {
    panels().showPanel(panels().collectionConfig());
    return () => panels().closePanel();
  },
  picker() {
    const rows = Array.from({ length: 30 }, (_, i) => ({ text: `第 ${i + 1} 关`, value: i + 1 }));
    panels().showPickerDialog('选择关卡', rows, (level) => tip(`选了第 ${level} 关`)());
  },
  prompt: () =>
    panels().alertPrompt2('温馨提示', '门飞走了，要去追吗？', '算了', '去追', null, tip('追！')),
  privacy() {
    const links = ['用户协议', '隐私政策'].map((name) => ({ name, url: POLICY }));
    panels().alertPrivacy('请先阅读', links, ['不同意', '同意'], []);
  },
  webView: () => panels().showPrivacyContent('隐私政策', POLICY),
  form() {
    const fields = [{ name: '名字', value: '小蛋人' }, { name: '口令' }];
    panels().showTovikConfigView('登录', fields, [
      { name: '关闭', action: () => panels().closeTovikConfigView() },
      { name: '确定', action: (edited) => tip(JSON.stringify(edited))() },
    ]);
  },
  mark: () => panels().showCompanyMark(MARK),
  notes() {
    panels().showMsgTip('这是一条提示');
    panels().addDebugInfo('workshop', '已开启测试模式\n测试用户id:abc');
    panels().showReferenceRect('右上', 1, 1, 200, 100, 1, 1);
    panels().showReferenceRectFromScale('下方', 0.5, 0, 0.3, 0.15, 0.5, 0);
    return together(panels().hideAllReferenceRects, () => panels().removeDebugInfo('workshop'));
  },
  blocker() {
    panels().showTranslucentView();
    QVTimer.callLater(3, () => panels().closeTranslucentView());
  },
  banners: () =>
    together(native('banner', { x: 0.8 }), native('embed', { x: 0.7, y: 0.8, height: 0.35 })),
  interstitial: () => native('inter'),
  widgets: () =>
    together(
      stand(QVAdvBannerManager.createBannerAd(HouseWidget, { arg: 'banner' })),
      stand(QVAdvCustomManager.createCustomAd(HouseWidget, { arg: 'custom' })),
    ),
  placeholders() {
    const [banner, inter] = [new QVBannerView(), new QVInterView()];
    inter.createView({ left: 100, top: 60, width: 400, height: 260 }, () => false);
    banner.createView({ left: 100, top: -220, width: 400, height: 80 }, () => false);
    return () => [banner, inter].map((view) => view.onAdvDestroy());
  },
};

/** Under which the ads are renewed while one watches. */
export const QUICK_RENEWAL = {
  i_sdk_banner_autoRefresh_mode: 1,
  i_sdk_banner_refresh_intervals: 5,
  i_sdk_custom_autoRefresh_mode: 1,
  i_sdk_custom_refresh_intervals: 5,
  t_sdk_adv_custom_args_style_setting: { custom: { x: 1, y: 1 } },
  i_sdk_native_autoRefresh_mode: 1,
  i_sdk_native_autoRefresh_intervals: 5,
  i_sdk_adv_native_life_time: 5000,
};
