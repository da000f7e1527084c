/*
 * Plays through the choosers and two related dialogs in a headless game whose stage files fail to
 * load, so that each way into a stage ends at the retry panel. From there the tests turn back and
 * check that energy, touch mask, locks and key are as they should be for another try. A last test
 * compares the places of two nodes on a card.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { app, assets, Label, type TestHost } from '@/engine';
import { Const, Tools } from '@/framework';
import { Hands } from '@/play/Hands';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { mgrStage } from '@/player/progress/mgrStage';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCop } from '@/shell/tables/mgrCop';

const JUMP_VIDEO = 'video_vGameTipDialog_jump_stage';
const CHOOSE_VIDEO = 'video_vStageChooseDialog_choose';
/** Their files are nowhere to be found. */
const GONE = ['map001', 'map003', 'map999', 'map3004'];

let host: TestHost;

beforeEach(async () => {
  host = await startHeadless();
  // Energy has to be switched on here, or entering a stage would cost nothing and the first test
  // would have nothing to give back.
  mgrCop.remoteCop = { b_open_energy: '1' };
  mgrPlayer._setItemAmount(Const.ITEM_ID_ENERGY, 5);
  // For the listed paths the loader rejects, which is what brings up the retry panel; null is
  // returned for all others.
  assets.register('code', (path) =>
    GONE.includes(path) ? () => Promise.reject(new Error('gone')) : null,
  );
});

/** A dialog over the hub. */
async function open(name: string, context = {}) {
  // The hands look the scene up anew each time, so they keep working after a change of scene.
  const hands = new Hands(
    () => play(host, 1 / 60),
    () => app.scene,
  );
  mgrDirector.enterScene('vHubScene');
  await play(host, 1);
  mgrDirector.openDialog(name, context);
  await play(host, 2);
  /** The stage can't be had, and the player would rather stay. */
  const turnBack = async () => {
    await play(host, 2);
    const labels = hands.find('retryPanel').getComponentsInChildren(Label);
    await hands.tap(labels.find(({ text }) => text === '返回')!.node);
    // Longer than TAP_GUARD, 0.5 seconds, or the next tap on a door would be ignored.
    await play(host, 0.6);
  };
  return { ...hands, turnBack };
}

test.each([
  ['vStageChooseDialog', {}, 'vStageChooseItem'],
  ['vGameSucDialog', { stageId: 1 }, 'CC_buttonGoOn'],
])(
  'whoever turns back on the way from %s has his energy again, and may try another stage',
  async (name, context, button) => {
    const { tap, find, turnBack } = await open(name, context);
    const energy = () => mgrPlayer.getItemAmount(Const.ITEM_ID_ENERGY);
    // Both rounds expect 4: had the first not given its energy back, the second would see 3.
    for (const left of [4, 4]) {
      await tap(button);
      await play(host, 0.3);
      expect([energy(), find('CC_nodeTouchMask').active]).toEqual([left, true]);
      await turnBack();
      expect([energy(), find('CC_nodeTouchMask').active]).toEqual([5, false]);
    }
  },
);

test.each([
  ['vStageChooseDialog', 'vStageChooseItem', 3],
  ['vStageLineChooseDialog', 'vStageLineChooseItem', 2],
])(
  'in %s a stage that was opened for a video looks open when the player turns back',
  async (name, item, stageId) => {
    const { findAll, turnBack } = await open(name);
    // Finds the door again on every call, so it does not matter whether the page was filled anew
    // or rebuilt. Stage 3 is the door at index 2.
    const isLocked = () => findAll(item)[stageId - 1].find('CC_nodeLock')!.active;
    expect(isLocked()).toBe(true);
    // Stands for a video watched to its end: the chooser unlocks the stage and enters it at once,
    // which fails and leads to the retry panel.
    app.events.emit('MSG_AD_EVENT_SUCCESSD', { adEventId: CHOOSE_VIDEO, userData: { stageId } });
    await turnBack();
    expect(isLocked()).toBe(false);
  },
);

test('the key to the secret stage can be used again when the player turns back', async () => {
  const { tap, find, turnBack } = await open('vStageChooseDialog');
  const look = () => {
    const { x, y, scale } = find('CC_LLB_nodeKey');
    return { x, y, scale, lock: find('CC_LRB_nodeDoorLock').opacity };
  };
  const atFirst = look();
  // The second round shows that the key's touch handler was put back, not just its looks.
  for (let tries = 0; tries < 2; tries++) {
    await tap('CC_LLB_nodeKey');
    await turnBack();
    expect(look()).toEqual(atFirst);
  }
});

test('who has paid to skip a stage, and turns back on the way to the next, pays no second time', async () => {
  // A video can be had, but none is played: the spy only records the calls, and the test sends the
  // success message itself.
  vi.spyOn(mgrAd, 'preCheckAdNoCd').mockReturnValue(true);
  const ads = vi.spyOn(mgrAd, 'triggerAdEvent').mockReturnValue(true);
  const videos = () => ads.mock.calls.filter(([adEventId]) => adEventId === JUMP_VIDEO).length;
  const { tap, turnBack } = await open('vGameTipDialog', { stageId: 2, bShowTip: true });
  await tap('CC_buttonNextStage');
  expect(videos()).toBe(1);
  app.events.emit('MSG_AD_EVENT_SUCCESSD', { adEventId: JUMP_VIDEO });
  for (let tries = 0; tries < 2; tries++) {
    await turnBack();
    // The skipped stage stays passed although the next one could not be entered, so further taps
    // need no video.
    expect(mgrStage.getStageInfo(2).bPass).toBe(true);
    await tap('CC_buttonNextStage');
  }
  expect(videos()).toBe(1);
});

test('what an operator announces lies on the card of the yarn', async () => {
  mgrCop.setRemoteValue('b_open_adv_activity', 1);
  const dialog = mgrDirector.openDialog('vStagePointLineChooseDialog')!;
  await play(host, 0.5);
  // Both boxes are in world coordinates, since the two nodes may have different parents.
  const [card, button] = ['card', 'CC_buttonAdvActivity'].map((name) =>
    Tools.calcNodeBoundingBoxToWorld(dialog.find(name)!),
  );
  expect(card.containsRect(button)).toBe(true);
});
