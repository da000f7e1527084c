import { readJson } from '@/framework';
import type { PanelItem } from '../../../panels/IMCPanel';
import { QVConfig } from '../../config/QVConfig';
import { sdk } from '../../run';
import { QVLog } from '../../services/QVLog';
import { QVStorageManager } from '../../services/QVStorageManager';
import { QVTools } from '../../tools/QVTools';
import { fieldsOf, textOf } from '../../tools/values';
import { button, inputBox, label, NEW_LINE } from '../items';
import { LAN_KEY } from '../lanConsole';
import { lineOf, panels, textIn } from './common';

/** Characters: of a row of the configuration, and of a piece of a logged message. */
const LONGEST_ROW = 64;
const PIECE = 40;
const DEBUG_MODES = [
  '0: 全关',
  '1: warn + error',
  '2: log + warn + error',
  '3: 开启各模块的DEBUG + log + warn + error',
];

/** The configuration in force, and the ways to watch the SDK at work. */
export function configSection(): PanelItem[] {
  return [
    NEW_LINE,
    label('cConfig:'),
    button('显示cConfig', showConfig),
    NEW_LINE,
    label(modeText(), 'labelDebugMode'),
    button('切换调试模式', pickMode),
    NEW_LINE,
    label('局域网调试：', 'labelSocketDebugMode'),
    inputBox(LAN_KEY, QVStorageManager.getInstance().getStorage(LAN_KEY)),
    button('切换局域网调试模式', pickLanConsole),
    NEW_LINE,
    label(logText(), 'SDK_LOG_MODE'),
    button('切换状态', switchLog),
    NEW_LINE,
    label('显示sdk通信记录:'),
    button('查看...', showCommunication),
    NEW_LINE,
  ];
}

function showConfig(): void {
  const jsonOf = (key: string) => JSON.stringify(QVConfig.get(key));
  const cut = (text: string) =>
    text.length < LONGEST_ROW ? text : `${text.slice(0, LONGEST_ROW - 2)}..`;
  const keys = Object.keys(QVConfig.getConfig()).sort();
  const rows = keys.map((key) => ({ text: cut(lineOf(key, jsonOf(key))), value: key }));
  const showWhole = (key: string) => panels().alertPrompt(key, jsonOf(key), '关闭');
  panels().showPickerDialog('cConfig', rows, showWhole, true);
}

const modeText = () => `i_sdk_debug_mode=[${QVConfig.getText('i_sdk_debug_mode')}]`;

function pickMode(): void {
  const rows = DEBUG_MODES.map((text, value) => ({ text, value }));
  panels().showPickerDialog('选择调试模式', rows, (level) => {
    QVConfig.setDebugMode(level);
    QVTools._hack_console_print_method();
    panels().setItemText('labelDebugMode', modeText());
  });
}

function pickLanConsole(): void {
  const address = textIn(LAN_KEY);
  const rows = [
    { text: '关闭调试', value: 0 },
    { text: `开启调试: ${address}`, value: 1 },
  ];
  panels().showPickerDialog('选择调试模式', rows, (bOn) => {
    QVStorageManager.getInstance().setStorage(LAN_KEY, bOn ? address : null);
    if (bOn) QVTools._start_console_print_LAN();
    else QVTools._close_console_print_LAN();
  });
}

const logText = () => `SDK log 开关：(${QVLog.console.allowConsole ? '已开启' : '已关闭'})`;

function switchLog(): void {
  QVLog.console.allowConsole = !QVLog.console.allowConsole;
  panels().setItemText('SDK_LOG_MODE', logText());
}

function showCommunication(): void {
  const log = sdk().getSdkCommunicationLog();
  const rows = log.flatMap((value, index) => {
    const message = readJson(value);
    return message ? [{ text: `${index}: ${textOf(fieldsOf(message).cmd)}`, value }] : [];
  });
  const showWhole = (text: string) => panels().showBigTextWithPickerDialog('详情', text, PIECE);
  panels().showPickerDialog('sdk通信记录（最近100条）', rows, showWhole, true);
}
