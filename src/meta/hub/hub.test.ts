import { expect, test } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { app, input, Label, type Node, type TestHost } from '@/engine';
import { DialogBase } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCop } from '@/shell/tables/mgrCop';
import '@/app/views';
import { mgrStage } from '@/player/progress/mgrStage';
import { PagedStageChooser } from '../choosers/PagedStageChooser';
import type { vHubScene } from './vHubScene';

async function enterHub(host: TestHost): Promise<vHubScene> {
  mgrDirector.enterScene('vHubScene');
  await play(host, 4);
  return mgrDirector.getSceneRoot().children[0] as vHubScene;
}

async function tap(host: TestHost, node: Node): Promise<void> {
  // No finger hits the very middle.
  const { x: middle, y } = node.worldPosition;
  const x = middle + 9;
  input.touchBegan(1, x, y);
  await play(host, 0.05);
  input.touchEnded(1, x, y);
  await play(host, 0.6);
}

const openDialogs = () => Object.keys(DialogBase.CUR_VIEWS);
const chooser = () =>
  mgrDirector
    .getUIRoot()
    .children.find((view) => view instanceof PagedStageChooser) as PagedStageChooser;

test('two taps lead from the hub into the next level, whose page is open', async () => {
  const host = await startHeadless();
  for (let stageId = 1; stageId < 24; stageId++) mgrStage.passStage(stageId);
  const hub = await enterHub(host);
  await tap(host, hub.buttonBegin.node);
  expect(openDialogs()).toEqual(['vStageChooseDialog']);
  expect(hub.active).toBe(false);

  const { _list, _pageId, nodeBtnLeft, nodeBtnRight } = chooser();
  expect([_pageId, nodeBtnLeft.active, nodeBtnRight.active]).toEqual([2, true, true]);
  expect(_list.getDatas()).toHaveLength(Math.ceil(mgrStage.getCurMaxStageId() / 10));

  const doors: Node[] = [];
  chooser().walk((node) => void (node.name === 'CC_buttonItem' && doors.push(node)));
  mgrStage.setCurStageId(1);
  await tap(host, doors[3]);
  expect(mgrStage.getCurStageId()).toBe(24);
});

test('the arrows turn the pages, as far as there are any', async () => {
  const host = await startHeadless();
  for (let stageId = 1; stageId < 14; stageId++) mgrStage.passStage(stageId);
  await tap(host, (await enterHub(host)).buttonBegin.node);
  const { nodeBtnLeft, nodeBtnRight, _list } = chooser();
  await tap(host, nodeBtnLeft);
  expect([_list.getCurIndex(), nodeBtnLeft.active]).toEqual([0, false]);
  await tap(host, nodeBtnRight);
  expect([_list.getCurIndex(), nodeBtnLeft.active]).toEqual([1, true]);
});

test('a chooser slides to the page of the next stage', async () => {
  const host = await startHeadless();
  for (let stageId = 1; stageId < 24; stageId++) mgrStage.passStage(stageId);
  await enterHub(host);
  mgrDirector.openDialog('vStageChooseDialog');
  /** How far the page with the next stage is from its place. */
  const away = () => {
    const pages = chooser()._list.root.children;
    const isNext = ({ text }: Label) => text === '24';
    return pages.find((page) => page.getComponentsInChildren(Label).some(isNext))!.x;
  };
  await play(host, 0.1);
  expect(away()).toBeGreaterThan(100);
  await play(host, 0.4);
  expect(away()).toBe(0);
});

test('a chooser that closes gives the hub back', async () => {
  const host = await startHeadless();
  const hub = await enterHub(host);
  await tap(host, hub.buttonBegin.node);
  await tap(host, chooser().buttonClose.node);
  expect([openDialogs(), hub.active]).toEqual([[], true]);
});

test('some kinds show only while their video can be had', async () => {
  const host = await startHeadless();
  mgrCop.setRemoteValue('video_vHubScene_pfinder_stage_ratio', 100);
  const hub = await enterHub(host);
  expect(hub.nodeBtnStageIWanner.active).toBe(true);
  expect(hub.nodeBtnStagePFinder.active).toBe(true);
  expect(hub.nodeBtnStageDFinder.active).toBe(false);

  await tap(host, hub.nodeBtnStagePFinder);
  expect(openDialogs()).toEqual(['vStageSpecialUnlockDialog']);
});

const PORTAL = { isShareEnabled: true };
const OTHER_CHANNEL = {
  isSupportInstallShortcut: true,
  isSupportRecordShare: true,
  isJumpLeisureEnabled: true,
};

test.each([
  [5, 1, PORTAL],
  [8, 2, { ...PORTAL, ...OTHER_CHANNEL }],
])(
  '%i offers at the left have their places on the screen, in columns: %i',
  async (count, columns, info) => {
    const host = await startHeadless();
    const offers = ['share', 'welfare', 'advanced_setting', 'open_adv_activity', 'record_video'];
    for (const offer of offers) mgrCop.setRemoteValue(`b_${offer}`, 1);
    mgrCop.setRemoteValue('b_open_energy_limitless', 1);
    mgrCop.setRemoteValue('video_vEnergyLimitlessDialog_ratio', 100);
    app.events.emit('MSG_SDK_CHANNEL_INFO', info);
    const { nodeLayoutLeft } = await enterHub(host);
    const shown = nodeLayoutLeft.children.filter(({ active }) => active);
    const places = shown.map(({ worldPosition }) => worldPosition);
    expect([places.length, new Set(places.map(({ x }) => x)).size]).toEqual([count, columns]);
    expect(Math.min(...places.map(({ y }) => y))).toBeGreaterThan(45);
  },
);
