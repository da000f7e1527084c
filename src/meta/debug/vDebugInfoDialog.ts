/*
 * Fills the debug dialog once its prefab is loaded, with a column of buttons in one node and a
 * list of text lines in the other. The resource is resized to the director's size first, because
 * the list takes its measures from the info node. Button actions go to managers, the host or
 * messages to other views; the two resets share one confirmation and differ in what follows it.
 * The facts are read when the list is built, so they don't follow later changes.
 */
import { getHost, Label, Widget } from '@/engine';
import {
  bind,
  Const,
  DebugMenu,
  type DebugMenuItem,
  DialogBase,
  qv,
  ReuseLayouterVBox,
  ReuseList,
  Timer,
} from '@/framework';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { makeFittedLabel } from '@/shell/debug/makeLabel';
import { mgrDebug } from '@/shell/debug/mgrDebug';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrRecord } from '@/shell/record/mgrRecord';
import { mgrSound } from '@/shell/sound/mgrSound';
import { mgrCop } from '@/shell/tables/mgrCop';
import { mgrTip } from '@/shell/tips/mgrTip';

/** Pixels. */
const LINE = 16;
const GAP = 4;
/** Seconds. */
const RESTART_DELAY = 0.5;

/** The hidden dialog: switches for testers, beside the facts of this run. */
export class vDebugInfoDialog extends DialogBase {
  nodeMenu = bind();
  nodeInfo = bind();

  override _getResourceName(): string {
    return 'dialog/vDebugInfoDialog';
  }

  override isShadowEnabled(): boolean {
    return false;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeResource.setContentSize(mgrDirector.width, mgrDirector.height);
    // Aligned at once, since buildUi reads this node's size. At 1024 by 576, margins of 240 and 16
    // across and 16 and 16 down leave 768 by 544.
    this.nodeInfo.getComponent(Widget)?.updateAlignment();
    this.buildUi();
  }

  buildUi(): void {
    // Actions that use the dialog are wrapped in arrows to keep `this`; the plain functions at the
    // end of the module need no `this` and are passed as they are.
    const buttons: DebugMenuItem[] = [
      ['关闭', () => this.closeDialog(true)],
      ['time', () => mgrTip.showMsgTip(qv.format('time:%s', getHost().clock.now()))],
      ['使用测试Patch', useTestPatch],
      ['重置存档 延迟', () => askToReset('延迟0.5秒', () => this._restartSoon())],
      ['重置存档 立即', () => askToReset('立即', restart)],
      ['log->console', logToConsole],
      ['显示打点信息', () => this.sendMsg('MSG_SHOW_POINT_DEBUG_INFO', { state: 1 })],
      ['关闭打点信息', () => this.sendMsg('MSG_SHOW_POINT_DEBUG_INFO', { state: 0 })],
      ['解锁所有关卡', () => this._unlockAll()],
      ['获得大量各种次数', () => mgrDebug.debugUnlockAll2()],
    ];
    this.nodeMenu.addChild(new DebugMenu(buttons, 200, 50, GAP)).setPosition(5, -5);
    this._showFacts();
  }

  private _showFacts(): void {
    const { width, height } = this.nodeInfo;
    // One gap is kept free at each side, so a node 768 wide has rows of 760.
    const room = width - 2 * GAP;
    const list = new ReuseList<string>()
      .setLayouter(new ReuseLayouterVBox().setCellSize(room, LINE).setGap(GAP).setPending(GAP))
      .setCreator((cell) => {
        const label = makeFittedLabel(cell, room, LINE, LINE);
        Object.assign(label, { lineHeight: LINE, horizontalAlign: 'left' });
      })
      .setSetter((cell, line) => (cell.getComponentInChildren(Label)!.text = line));
    this.nodeInfo.addChild(list).setContentSize(width, height);
    list.setDatas(facts());
  }

  /**
   * By now askToReset has already reset the record; the delay leaves the tip half a second on the
   * screen.
   */
  private _restartSoon(): void {
    mgrTip.showMsgTip('ojbk');
    Timer.callLater(RESTART_DELAY, restart, this);
  }

  private _unlockAll(): void {
    mgrDebug.debugUnlockAll1();
    mgrTip.showMsgTip('已解锁全部关卡');
    this.closeDialog(true);
  }
}

function facts(): string[] {
  const cops = mgrCop.getCops();
  // Sorted, so that the same set of keys is listed in the same order each time.
  const keys = Object.keys(cops).sort();
  return [
    '调试信息：',
    qv.format('GAME_VERSION = [%s]', Const.GAME_VERSION),
    qv.format('uid = [%s]', mgrPlayer.getUid()),
    '',
    'cop:',
    ...keys.map((key) => qv.format('  [%s] = [%s]', key, cops[key])),
    '',
    '以上是全部信息',
  ];
}

function useTestPatch(): void {
  const { storage } = getHost();
  // A stored channel "abc" gives "abc_test_patch". With no channel nothing is written, and the tip
  // says so.
  const channel = storage.get('PATCH_CHANNEL');
  if (channel) storage.set(Const.FORCE_PATCH_CHANNEL_NAME_KEY, qv.format('%s_test_patch', channel));
  else mgrTip.showMsgTip('未找到正常PATCH CHANNEL值');
}

function askToReset(when: string, then: () => void): void {
  const warning = `${when}清理存档后无法恢复，并且需要重启！！！`;
  // The reset sits in the confirming callback, and cancelling has no callback, so it changes
  // nothing. It must come before `then`, because restart forces the record out and has to find it
  // already reset.
  mgrTip.alertPrompt2('警告', warning, '取消', '清理', null, () => {
    mgrRecord.resetRecord();
    then();
  });
}

function restart(): void {
  // The record is written once a second, and the program won't live that long.
  mgrRecord.forceRecord();
  mgrSound.stopAll();
  getHost().restart();
}

function logToConsole(): void {
  mgrDebug.logLevel = 'log';
  getHost().log('log', 'The debug log goes to console.log from now on.');
}
