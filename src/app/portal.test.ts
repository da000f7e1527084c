/*
 * Tries consent, rewarded shows and tester commands on the whole game without a screen.
 * `beforeEach` prepares the SDK and starts the game anew; the tests then share its `host` and let
 * time pass through `play`. `find` and `tap` go by node name in the live scene, so a node must be
 * there before it is tapped.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { app, getHost, input, type Node, setHost, type TestHost } from '@/engine';
import { mgrGuide } from '@/meta/guide/mgrGuide';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { vFirstScene } from '@/portal/firstScene/vFirstScene';
import { withConsent } from '@/portal/withConsent';
import { QVSDK } from '@/sdk';
import { prepareSdk } from '@/sdk/testing/SdkRun';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrNative } from '@/shell/bridge/mgrNative';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { play, startHeadless } from './headless';

const TIP = 'video_vGameTipDialog_tip';

let host: TestHost;

beforeEach(async () => {
  prepareSdk();
  mgrNative.controller = QVSDK;
  mgrNative.bRegisterNativeCallback = false;
  host = await startHeadless();
});

/**
 * Depth first, a node before its children. The first match wins, so of two nodes with one name the
 * earlier in the tree is given.
 */
function find(name: string, node: Node = app.scene): Node | null {
  if (node.name === name) return node;
  for (const child of node.children) {
    const found = find(name, child);
    if (found) return found;
  }
  return null;
}

/**
 * Throws when no node has this name. A frame passes after the touch and another after the release,
 * so both have been handled when this returns.
 */
async function tap(name: string): Promise<void> {
  const { x, y } = find(name)!.worldPosition;
  input.touchBegan(1, x, y);
  await play(host, 1 / 60);
  input.touchEnded(1, x, y);
  await play(host, 1 / 60);
}

test('nothing leaves the device before the player has agreed, and he is asked once', async () => {
  // Only the game gets the wrapped host. The bare `host` stays at hand to show what really went
  // out.
  setHost(withConsent(host));
  const answer = vi.fn();
  getHost().http.send({ url: '/statistics' }, answer);
  // Taken back while still waiting, so it must not go out after the consent either.
  const stop = getHost().http.send({ url: '/stopped' }, answer);
  stop();
  const others = [vi.spyOn(host, 'socket'), vi.spyOn(host, 'loadScript'), vi.spyOn(host, 'jsonp')];
  const calls = () => others.map(({ mock }) => mock.calls.length);
  getHost().socket('/log', { onOpen() {}, onMessage() {}, onClose() {}, onError() {} });
  getHost().loadScript({ url: '/portal' }, () => {});
  getHost().jsonp({ url: '/jsonp', callbackName: 'back', timeout: 1 }, () => {});

  const fOnAgreed = vi.fn();
  // Puts a fresh first scene in place of the current one. The second call shows what a player
  // meets who has agreed before: `fOnAgreed` comes without a tap.
  const open = () => {
    mgrDirector.removeCurScene();
    mgrDirector.getSceneRoot().addChild(new vFirstScene({ fOnAgreed }));
  };
  open();
  await play(host, 1.5);
  // Declining sends nothing, even three seconds later, and the button to agree can still be tapped
  // afterwards.
  await tap('CC_buttonDecline');
  await play(host, 3);
  expect(host.http.requests).toEqual([]);
  expect(calls()).toEqual([0, 0, 0]);
  expect(fOnAgreed).not.toHaveBeenCalled();

  await tap('CC_buttonAgree');
  await play(host, 0.1);
  // What has waited goes out now: one request, since the other was stopped, and one call each for
  // socket, script and jsonp.
  expect(host.http.requests.map(({ url }) => url)).toEqual(['/statistics']);
  expect(answer).toHaveBeenCalledOnce();
  expect(calls()).toEqual([1, 1, 1]);
  expect(fOnAgreed).toHaveBeenCalledOnce();

  open();
  await play(host, 1.1);
  expect(fOnAgreed).toHaveBeenCalledTimes(2);
});

/**
 * An hour back. Calls add up, since each wraps the clock it finds: after the second one it is two
 * hours behind.
 */
function setClockBack(): void {
  const now = host.clock.now.bind(host.clock);
  host.clock.now = () => now() - 3600;
}

test('on a plain page a tip is had for a short show, watched to its end, whatever the clock says', async () => {
  // The window that sold it never shows its old question again: the show leaves after the reward has come.
  const rewarded = vi.fn(() => !!find('CC_LB_buttonGiveUp'));
  app.events.on('MSG_AD_EVENT_SUCCESSD', rewarded);
  expect(mgrAd.preCheckAdNoCd(TIP)).toBe(false);
  // Until this call no tip can be had. After it the tip is on offer, but `int_vHubScene` still is
  // not.
  mgrSdk.onLoadingComplete();
  await play(host, 0.05);
  expect(mgrAd.preCheckAdNoCd(TIP)).toBe(true);
  expect(mgrAd.preCheckAdNoCd('int_vHubScene')).toBe(false);

  mgrAd.triggerAdEvent(TIP, null, true);
  await play(host, 1);
  // Given up after one second, so the eight that follow must bring no reward.
  await tap('CC_LB_buttonGiveUp');
  await play(host, 8);
  expect(find('CC_LB_buttonGiveUp')).toBeNull();
  expect(rewarded).not.toHaveBeenCalled();

  setClockBack();
  // Setting the clock back must not turn the wait into an hour; at most one second may remain.
  expect(mgrAd.getAdEventRemainCd(TIP)).toBeLessThanOrEqual(1);
  mgrAd.triggerAdEvent(TIP, null, true);
  // A nervous finger gets no second one.
  mgrAd.triggerAdEvent(TIP, null, true);
  // Four seconds are too few for the reward and six are enough, although the clock jumps back once
  // more in between.
  await play(host, 4);
  setClockBack();
  expect(rewarded).not.toHaveBeenCalled();
  await play(host, 2);
  expect(rewarded).toHaveBeenCalledOnce();
  expect(rewarded).toHaveReturnedWith(true);

  // A show that has ended must not stand in the way of the next.
  mgrAd.triggerAdEvent(TIP, null, true);
  await play(host, 6);
  expect(rewarded).toHaveBeenCalledTimes(2);
});

test('a tester can skip the tutorial and begin anew, and a command that the SDK drops is not taken', async () => {
  const tell = (cmd: string) => {
    QVSDK.sendMsgToGame(JSON.stringify({ cmd, data: {} }));
    return play(host, 0.05);
  };
  const diamonds = mgrPlayer.getItemAmount(1);
  mgrPlayer.addItemAmount(1, 5, 'test');
  await tell('/c/jumpNewGuide');
  expect(mgrGuide.availableGuideIds).toEqual([]);
  // Brings the guides back and drops the five that were added, so the amount is the first one
  // again.
  await tell('/c/cleanUpGameArchive');
  expect(mgrGuide.availableGuideIds).not.toEqual([]);
  expect(mgrPlayer.getItemAmount(1)).toBe(diamonds);

  // The SDK refuses just this one message, and `openAdv` has to pass the refusal on as false.
  vi.spyOn(QVSDK, 'sendMsgToSdk').mockReturnValueOnce('{"ret":false}');
  expect(mgrSdk.openAdv(4)).toBe(false);
});
