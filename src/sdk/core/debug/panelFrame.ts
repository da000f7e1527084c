import type { PanelItem } from '../../panels/IMCPanel';
import { QVConfig } from '../config/QVConfig';
import { sdk } from '../run';
import { dateOf } from '../tools/time';
import { button, label, NEW_LINE } from './items';

/** Puts the debug panel's own head and foot around its sections. */
export function panelFrame(sections: PanelItem[]): PanelItem[] {
  return [
    ...[NEW_LINE, NEW_LINE],
    label('小游戏模块调试器'),
    button('关闭', () => sdk().moduleCheckerManager.closePanel()),
    NEW_LINE,
    button('游戏版本号', showVersion),
    ...sections,
    ...[NEW_LINE, NEW_LINE, NEW_LINE],
    label(`© ${dateOf().getFullYear()} ${QVConfig.getText('s_game_name')}`),
  ];
}

function showVersion(): void {
  const branch = QVConfig.getText('targetProjectBranch');
  const text = `projectBranch: ${branch}\nprojectLog：${QVConfig.getText('_target_project_log')}`;
  sdk().moduleCheckerManager.alertPrompt('版本信息', text, '好的');
}
