import { beforeEach, expect, test, vi } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { app, assets, Label, type TestHost } from '@/engine';
import { Const } from '@/framework';
import { Hands } from '@/play/Hands';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { mgrStage } from '@/player/progress/mgrStage';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCop } from '@/shell/tables/mgrCop';

const JUMP_VIDEO = 'video_vGameTipDialog_jump_stage';

let host: TestHost;

beforeEach(async () => {
  host = await startHeadless();
  mgrCop.remoteCop = { b_open_energy: '1' };
  mgrPlayer._setItemAmount(Const.ITEM_ID_ENERGY, 5);
  // Their files are nowhere to be found.
  assets.register('code', (path) =>
    ['map001', 'map003'].includes(path) ? () => Promise.reject(new Error('gone')) : null,
  );
});

test.each([
  ['vStageChooseDialog', {}, 'vStageChooseItem'],
  ['vGameSucDialog', { stageId: 1 }, 'CC_buttonGoOn'],
])(
  'whoever turns back on the way from %s has his energy again, and may try another stage',
  async (name, context, button) => {
    const { tap, find } = new Hands(
      () => play(host, 1 / 60),
      () => app.scene,
    );
    const energy = () => mgrPlayer.getItemAmount(Const.ITEM_ID_ENERGY);
    mgrDirector.enterScene('vHubScene');
    await play(host, 1);
    mgrDirector.openDialog(name, context);
    await play(host, 2);
    for (const left of [4, 4]) {
      await tap(button);
      await play(host, 0.3);
      expect([energy(), find('CC_nodeTouchMask').active]).toEqual([left, true]);
      await play(host, 2);
      const labels = find('retryPanel').getComponentsInChildren(Label);
      await tap(labels.find(({ text }) => text === '返回')!.node);
      await play(host, 0.6);
      expect([energy(), find('CC_nodeTouchMask').active]).toEqual([5, false]);
    }
  },
);

test('who has paid to skip a stage, and turns back on the way to the next, pays no second time', async () => {
  const { tap, find } = new Hands(
    () => play(host, 1 / 60),
    () => app.scene,
  );
  vi.spyOn(mgrAd, 'preCheckAdNoCd').mockReturnValue(true);
  const ads = vi.spyOn(mgrAd, 'triggerAdEvent').mockReturnValue(true);
  const videos = () => ads.mock.calls.filter(([adEventId]) => adEventId === JUMP_VIDEO).length;
  mgrDirector.enterScene('vHubScene');
  await play(host, 1);
  mgrDirector.openDialog('vGameTipDialog', { stageId: 2, bShowTip: true });
  await play(host, 1);
  await tap('CC_buttonNextStage');
  expect(videos()).toBe(1);
  app.events.emit('MSG_AD_EVENT_SUCCESSD', { adEventId: JUMP_VIDEO });
  for (let tries = 0; tries < 2; tries++) {
    await play(host, 2);
    const labels = find('retryPanel').getComponentsInChildren(Label);
    await tap(labels.find(({ text }) => text === '返回')!.node);
    await play(host, 0.6);
    expect(mgrStage.getStageInfo(2).bPass).toBe(true);
    await tap('CC_buttonNextStage');
  }
  expect(videos()).toBe(1);
});
