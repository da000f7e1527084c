import { expect, test } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { input, type Node, type TestHost } from '@/engine';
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
