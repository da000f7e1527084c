import type { PanelItem } from '../../../panels/IMCPanel';
import { QVConsts } from '../../consts/QVConsts';
import { sdk } from '../../run';
import { button, inputBox, label, NEW_LINE } from '../items';
import { panels, textIn } from './common';
import { checkWhiteList, copy, showOpenId } from './testerIdentity';

/** What each tally is called, the title of its list, and where its lines come from. */
const TALLIES = [
  ['打点统计记录', '打点统计记录(事件id-状态：次数)：', 'genPointEventLog'],
  ['自定义统计记录', '自定义统计记录(事件id-状态：次数)：', 'getCommonEventLog'],
  ['关卡开始统计记录', '关卡开始统计记录(关卡名：次数):', 'getLevelStartLog'],
  ['关卡结束统计记录', '关卡结束统计记录(关卡名-结果-次数):', 'getLevelCompletetLog'],
  ['视频埋点转化统计记录', '视频埋点转化统计记录(视频点-状态：次数)', 'getVideoPointLog'],
  ['内购行为统计记录', '内购行为统计记录(弹出理由-商品名-结果)', 'getBuyActionLog'],
  ['货币统计记录', '货币统计记录(货币名称-变化类型-变化原因)', 'getCoinChangeLog'],
] as const;

const heading = (text: string) => [NEW_LINE, label(`${text}:      `)];
const tellGame =
  (cmd: string, data = {}) =>
  () =>
    sdk().response(cmd, data);

/** Where statistics go and what has been counted; who the tester is; what he may ask of the game. */
export function statisticsSection(): PanelItem[] {
  const { statisManager, channelInfo } = sdk();
  return [
    NEW_LINE,
    label(modeText(), 'labelPostDataMode'),
    button('切换数据上传模式..', pickMode),
    NEW_LINE,
    label('测试用户id'),
    inputBox('labelPostTestModeUserId', statisManager.uploader.postTallyhubTestUserId),
    NEW_LINE,
    label(`UUID: ${channelInfo._sdkUserId}  `),
    button('复制', () => copy(channelInfo._sdkUserId)),
    ...heading('渠道openId'),
    button('请求', showOpenId),
    ...heading('游戏金手指'),
    button('验证', checkWhiteList),
    ...heading('清理游戏存档'),
    button('清理游戏存档', tellGame(QVConsts.CMD_CLEAN_UP_GAME_ARCHIVE)),
    ...heading('跳过新手引导'),
    button('跳过新手引导', tellGame(QVConsts.CMD_JUMP_NEW_GUIDE)),
    ...heading('是否显示客户端打点信息界面开关'),
    NEW_LINE,
    button('打开', tellGame(QVConsts.CMD_SHOW_POINT_DEBUG_INFO, { state: 1 })),
    button('关闭', tellGame(QVConsts.CMD_SHOW_POINT_DEBUG_INFO, { state: 0 })),
    ...TALLIES.flatMap(([name, title, lines]) => [
      ...heading(name),
      button('点击查看..', () => showLines(title, statisManager[lines]())),
    ]),
  ];
}

function showLines(title: string, lines: string[]): void {
  const rows = lines.map((text) => ({ text, value: text }));
  panels().showPickerDialog(title, rows, () => {}, true);
}

const modeText = () =>
  `当前数据上传模式:${sdk().statisManager.getPostTallyhubMode() ? '测试模式' : '正式模式'}`;

function pickMode(): void {
  const userId = textIn('labelPostTestModeUserId');
  const rows = [
    { text: `测试模式 ( 用户id:${userId})`, value: 1 },
    { text: '正式模式', value: 0 },
  ];
  panels().showPickerDialog('切换数据上传模式:', rows, (mode) => {
    if (mode && !userId) return panels().alertPrompt('提示', '请设置测试用户id', '好的');
    const { statisManager } = sdk();
    statisManager.uploader.postTallyhubTestUserId = mode ? userId : null;
    panels().showMsgTip(mode ? '已开启测试模式' : '测试模式已关闭');
    statisManager.setPostTallyhubMode(mode);
    panels().setItemText('labelPostDataMode', modeText());
  });
}
