/*
 * Plays stages through the real scene with simulated hands and checks what becomes of balls,
 * selection, records and messages. Most tests begin with enter, which opens a stage, lets time
 * pass and returns the level with helpers that read it afresh at each call. Time moves on only as
 * the tests let it, so the waits are chosen against the level's own delays. Spies and the debug
 * maps outlive a test and are reset after each one.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Sprite } from '@/engine';
import { MsgHandler, StageType } from '@/framework';
import { isSpeaking } from '@/level/kit';
import { Hands } from '@/play/Hands';
import { type Game, newGame } from '@/play/newGame';
import { currentScene } from '@/play/openStage';
import { mgrStagePointLine } from '@/player/progress/mgrStagePointLine';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrDebug } from '@/shell/debug/mgrDebug';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrRecord } from '@/shell/record/mgrRecord';
import { mgrTip } from '@/shell/tips/mgrTip';
import { pictureOf } from './kit/pictureOf';
import type { TangleLevel } from './kit/TangleLevel';

/** Its balls 1 to 5 are locked. */
const LOCKED_STAGE = 15;

async function enter(stageId: number, running?: Game) {
  // A game handed in is used again, so what was recorded on an earlier visit is still there.
  const game = running ?? (await newGame());
  mgrDirector.enterScene('vGameScene', { stageId, stageType: StageType.point_line });
  await game.pass(0.8);
  const level = currentScene()!._map as unknown as TangleLevel;
  const hands = new Hands(game.nextFrame, currentScene);
  // Ids count from 0, as in the map data, and the taps follow one another without a wait for swaps
  // to end.
  const tapBalls = async (...ids: number[]) => {
    for (const id of ids) await hands.tap(level.allPoints[id]);
  };
  const places = () => level.allPoints.map((point) => point.position);
  const pictures = () => level.allPoints.map((it) => pictureOf(it).getComponent(Sprite)!.path);
  return { ...game, level, hands, tapBalls, places, pictures };
}

const isPassed = (stageId: number) => mgrStagePointLine.getStageInfo(stageId).bPass;

afterEach(() => {
  vi.restoreAllMocks();
  // As long as this is set, it replaces the whole file of start maps, and the tests that follow
  // would find their maps missing.
  mgrDebug.tempPointLineData_Start = undefined;
});

test('a second tap takes a selection back, and a locked ball leaves it as it is', async () => {
  const { level, tapBalls, places, hands, pass } = await enter(LOCKED_STAGE);
  const before = places();
  await tapBalls(6, 6);
  expect(level.selectNode).toBe(null);
  // Ball 7 is free and gets selected; ball 1 is locked and must neither swap with it nor clear the
  // selection.
  await tapBalls(7, 1);
  // Half a second is enough for the cross to show, and it is gone only after 1.2 s.
  await pass(0.5);
  expect([level.selectNode === level.allPoints[7], hands.sees('CC_nodeNo')]).toEqual([true, true]);
  expect(places()).toEqual(before);
});

test('while two balls swap, neither a third nor the easier button is heard', async () => {
  const { level, tapBalls, places, hands, pass } = await enter(14);
  const [a, b, ...rest] = places();
  // The first two taps start a swap, so the third comes while it runs. Had it been heard, ball 2
  // would be selected at the end.
  await tapBalls(0, 1, 2);
  await hands.tap('CC_buttonSubDif');
  await pass(0.5);
  expect([places(), level.selectNode]).toEqual([[b, a, ...rest], null]);
});

test('a drag, and an easier button with nothing left to do, move no ball but get an answer', async () => {
  const tip = vi.spyOn(mgrTip, 'showMsgTip');
  const { level, places, hands } = await enter(14);
  // The first tap moves balls and so brings no message. The second finds them all in place and
  // brings one; the drag accounts for the other.
  await hands.tap('CC_buttonSubDif');
  const eased = places();
  expect(tip).not.toHaveBeenCalled();
  await hands.drag(level.allPoints[0], level.allPoints[1]);
  await hands.tap('CC_buttonSubDif');
  expect([places(), level.selectNode, tip.mock.calls.length]).toEqual([eased, null, 2]);
});

test('a win that is on its way survives another swap', async () => {
  const { level, tapBalls, hands, pass } = await enter(1);
  await hands.tap('CC_buttonSubDif');
  await tapBalls(0, 1);
  // The win waits 1.5 s. After 0.6 s the stage must still be open; one more second makes 1.6 s,
  // which is past the delay.
  await pass(0.6);
  expect([level._bGameSuc, isPassed(1)]).toEqual([false, false]);
  await pass(1);
  expect(isPassed(1)).toBe(true);
});

test('balls keep their pictures from visit to visit, and stored ones that are gone are drawn anew', async () => {
  const first = await enter(LOCKED_STAGE);
  const pictures = first.pictures();
  expect((await enter(LOCKED_STAGE, first)).pictures()).toEqual(pictures);

  // Two stored entries for four balls: the first is still on offer and must be kept, the second is
  // not, and the last two are missing, so three are drawn.
  mgrRecord.setData('pointLine_icon-1', [pictures[0], '2d/gone']);
  const mended = (await enter(1, first)).pictures();
  expect(mended[0]).toBe(pictures[0]);
  expect(mended.filter((path) => path.includes('yarn_'))).toHaveLength(4);
  // The mended list has to be stored as well, or the next visit would draw again.
  expect(mgrRecord.getData('pointLine_icon-1')).toEqual(mended);
});

test("an editor's maps stand in for the file: a link to nowhere is dropped, a missing map is never won", async () => {
  const tip = vi.spyOn(mgrTip, 'showMsgTip');
  // The only ball has the id 0, so its link to 7 finds no partner and must leave no line behind.
  const ball = { pointId: 0, startPosX: 0, startPosY: 0, allTargetPointId: [7] };
  mgrDebug.tempPointLineData_Start = { 2: [ball] };
  expect((await enter(3)).level.nodeLineLayer.children).toHaveLength(0);

  const { hands, pass } = await enter(1);
  await hands.tap('CC_buttonSubDif');
  await pass(2);
  // One message in all: stage 1 has no map in the debug table, and the easier button keeps silent
  // because there are no balls.
  expect([tip.mock.calls, isPassed(1)]).toEqual([[['没找到该关卡！']], false]);
});

test.each([true, false])('a stage is skipped, with a video to be had: %s', async (bVideo) => {
  // Only ids that begin with "video" are answered by the flag; other ads are never to be had here.
  vi.spyOn(mgrAd, 'preCheckAdNoCd').mockImplementation((id) => bVideo && id.startsWith('video'));
  const video = vi.spyOn(mgrAd, 'triggerAdEvent').mockReturnValue(true);
  const { hands, pass } = await enter(3);
  await hands.tap('CC_buttonJumpLvl');
  // Without a video the tap passes the stage at once. With one, nothing is recorded until the
  // success message arrives.
  expect(isPassed(3)).toBe(!bVideo);
  // Runs only in the case with a video, since triggerAdEvent isn't called otherwise. The message
  // is sent by hand because the mocked call shows nothing.
  for (const [adEventId] of video.mock.calls) {
    new MsgHandler().sendMsg('MSG_AD_EVENT_SUCCESSD', {
      adEventId,
      userData: { adEventId, serialNumber: 0 },
    });
  }
  await pass(2);
  expect(currentScene()!.context).toMatchObject({ stageId: 4, stageType: StageType.point_line });
  // On stage 23 there is nothing to skip to, so the button must be hidden.
  expect((await enter(23)).hands.sees('CC_buttonJumpLvl')).toBe(false);
});

test('no bubble points at the tip button, which this kind goes without', async () => {
  const { hands, pass } = await enter(1);
  await pass(1);
  expect([hands.sees('CC_buttonTip'), hands.sees('CC_LRT_nodeTipAlert')]).toEqual([false, false]);
});

test('who tries to walk to the tied-up door is told what holds it', async () => {
  const { level, hands, pass } = await enter(2);
  hands.press('right');
  await pass(0.3);
  expect(isSpeaking(level.nodeRole)).toBe(true);
});
