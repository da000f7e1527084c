import type { PanelItem } from '../../../panels/IMCPanel';
import { sdk } from '../../run';
import { type Fields, memberOf, textOf } from '../../tools/values';
import { cityTable, MCConsts } from '../cities';
import { area, button, inputBox, label, NEW_LINE } from '../items';
import { listOf, notify, panels, textIn } from './common';

/** Rows of the first list of cities. */
const FIRST_CITIES = 15;
const MORE = 'more';

const cop = () => sdk().copManager;

/** Lets a tester be somebody else to the server of the remote configuration, and read what it says. */
export function copSection(): PanelItem[] {
  return [
    NEW_LINE,
    label('Cop模块信息:'),
    NEW_LINE,
    label('Cop策略选择:'),
    label(`(${strategyText()})`, 'labelUseCopStrategyName'),
    button('策略选择', pickStrategy),
    NEW_LINE,
    label('cop调试模式 模板id：'),
    label(templateText(), 'labelCopTemplate'),
    inputBox('inputCopTemplate'),
    button('切换开关', switchTemplate),
    NEW_LINE,
    label('cop调试模式 城市id：'),
    label(cityText(cop().simulateCityId), 'labelCopCity'),
    button('选择城市..', () => pickCity(FIRST_CITIES)),
    button('重新请求cop', requestAgain),
    NEW_LINE,
    label('查看cop：'),
    listButton('默认cop', () => cop().localCop),
    listButton('远程cop', () => cop().serverCop),
    listButton('生效cop', () => cop().cop),
    NEW_LINE,
    area('<<这里显示cop信息>>', 'labelCop'),
    NEW_LINE,
  ];
}

const listButton = (name: string, values: () => Fields) =>
  button(name, () => panels().setItemText('labelCop', `${name}：\n${listOf(values(), textOf)}`));

function requestAgain(): void {
  notify(
    '重新请求cop不能保证所有功能生效，仅供查看cop使用。切换cop城市模拟后，请重新启动游戏测试功能',
    () => {
      panels().showMsgTip('已重新请求cop，不能保证所有功能生效');
      cop().requestServerCop(false);
    },
  );
}

// --- strategy

const strategyText = () => cop().useCopStrategyName || '已关闭';

function pickStrategy(): void {
  const rows = Object.keys(cop().copStrategySetting).map((text) => ({ text, value: text }));
  panels().showPickerDialog('选择策略', [{ text: '关闭', value: '' }, ...rows], (name) => {
    cop().useCopStrategyName = name;
    cop().saveRecord();
    panels().setItemText('labelUseCopStrategyName', strategyText());
    panels().showMsgTip(`${name ? '已打开' : '已关闭'}cop 策略，将在下次启动游戏时生效`);
  });
}

// --- template and city

function tellSimulation(id: string): void {
  panels().showMsgTip(id ? '已开启cop调试模式，策略将在下次启动游戏时生效' : 'cop调试模式已关闭');
}

function templateText(): string {
  const id = cop().simulateTemplateId;
  return id ? `${id}(已开启) ` : '已关闭 ';
}

function switchTemplate(): void {
  const bOn = !!cop().simulateTemplateId;
  const id = bOn ? '' : textIn('inputCopTemplate');
  if (!bOn && !id) {
    panels().showMsgTip('请先设置 模板id');
    return;
  }
  cop().setSimulateTemplateId(id);
  panels().setItemText('labelCopTemplate', templateText());
  tellSimulation(id);
}

const cityText = (id: string) =>
  `${id}_${textOf(memberOf(cityTable(), id) ?? memberOf(MCConsts.COP_CITY_ID_2_NAME, id))}`;

/** Without a count, from all of them. */
function pickCity(count?: number): void {
  const zones = Object.keys(cityTable()).filter((id) => /^-?\d+$/.test(id));
  const ids = ['', ...zones.sort((a, b) => Number(a) - Number(b))].slice(0, count);
  const rows = ids.map((id) => ({ text: cityText(id), value: id }));
  if (count) rows.push({ text: '加载其他城市...', value: MORE });
  panels().showPickerDialog('选择需要模拟的城市：', rows, (id) => {
    if (id === MORE) return pickCity();
    panels().setItemText('labelCopCity', cityText(id));
    cop().setSimulateCityId(id);
    tellSimulation(cop().simulateCityId);
  });
}
