/*
 * Plays tutorials in a headless app, with real touches and messages sent as the game would send
 * them. The helpers make buttons that count their clicks, tap them and write guides into the
 * table; the tests then compare which clicks got through and which step is active. Time moves on
 * by play(), so each wait is an exact span. A fresh start before each test resets the tutorial
 * state.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { app, input, Node, type TestHost } from '@/engine';
import { registerTouchHandler } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { GuideMaskType, type GuideRow, mgrGuide } from './mgrGuide';

let host: TestHost;

beforeEach(async () => {
  host = await startHeadless();
});

/**
 * Extra fields travel beside the id, where the conditions of a trigger can look at them.
 */
const point = (id: string, fields = {}) => app.events.emit('MSG_GUIDE_POINT', { id, ...fields });

const active = () => [mgrGuide.activeGuideId, mgrGuide.activeGuideStep];

/** A button of the scene, known to the tutorial as "hub.<name>". */
function button(name: string, x: number) {
  // The mock counts the clicks that reach the button, which shows whether the tutorial's cover let
  // them through.
  const node = new Node(name);
  const tapped = vi.fn();
  node.setContentSize(100, 60);
  node.setPosition(x, 0);
  mgrDirector.getSceneRoot().addChild(node);
  registerTouchHandler(node, (event) => {
    if (event.isClick()) tapped();
  });
  mgrGuide.registerGuideNode(`hub.${name}`, node);
  return { node, tapped };
}

async function tap(node: Node): Promise<void> {
  // The world position lets this tap nodes under any parent. A frame is played after each half of
  // the touch, so a tap takes 1/30 of a second.
  const { x, y } = node.worldPosition;
  input.touchBegan(1, x, y);
  await play(host, 1 / 60);
  input.touchEnded(1, x, y);
  await play(host, 1 / 60);
}

/** A guide of the table, with what its steps have in common left out. */
function addGuide(id: number, ...steps: Partial<GuideRow>[]): void {
  // An existing row serves as the template for the columns. Its completeTrigger is emptied so that
  // it can't end the new step, and id and step come last so that a caller's row can't change them.
  const empty = mgrCfg.get_from_guide_db(101, 1)!;
  const rows = steps.map((row, step) => ({ ...empty, completeTrigger: [], ...row, id, step }));
  (mgrCfg.getDb('guide_db') as Record<string, object>)[id] = { ...rows };
  // The list of available guides is worked out beforehand; without this the new guide would not be
  // considered.
  mgrGuide.refreshAvailableGuideIds();
}

test('a guide waits for its nodes, goes on with each tap and is done for good', async () => {
  // The trigger comes before its node, so the step is merely remembered. Registering the node
  // further down starts it without a second trigger.
  point('vHubGameScene.beginGuide');
  expect(mgrGuide.isGuiding()).toBe(false);
  const [start, stick1, stick2] = ['buttonStart', 'stick1', 'stick2'].map((name, i) => {
    // At 0, 150 and 300 the buttons, each 100 wide, don't overlap.
    const made = button(name, 150 * i);
    mgrGuide.registerGuideNode(`vHubGameScene.${name}`, made.node);
    return made;
  });
  expect(active()).toEqual([101, 0]);
  for (const [i, { node, tapped }] of [start, stick1, stick2].entries()) {
    await play(host, 0.1);
    expect(active()).toEqual([101, i]);
    await tap(node);
    expect(tapped).toHaveBeenCalledOnce();
  }
  expect(mgrGuide.isGuiding()).toBe(false);
  // The record is written once a second, so this wait gets it out. The next start is given the
  // same host and must find the guide completed there.
  await play(host, 1.5);
  await startHeadless(host);
  expect([mgrGuide.isGuideCompleted(101), mgrGuide.availableGuideIds]).toEqual([true, []]);
});

test('only the hole passes touches; a target that goes takes the cover with it', async () => {
  const target = button('target', 0);
  const other = button('other', 200);
  const row = { bStartStep: true, startTrigger: [['go', { day: 1 }]], nodeNames: ['hub.target'] };
  addGuide(7, { ...row, maskType: GuideMaskType.mask_passHole });
  point('go', { day: 2 });
  expect(mgrGuide.isGuiding()).toBe(false);
  // The text '1' meets the number 1 in the trigger, while day 2 above did not.
  point('go', { day: '1' });
  await play(host, 0.5);
  await tap(other.node);
  await tap(target.node);
  expect([target.tapped.mock.calls.length, other.tapped.mock.calls.length]).toEqual([1, 0]);

  // Hidden for a while: nothing could be tapped, so nothing is held.
  target.node.active = false;
  await play(host, 0.1);
  await tap(other.node);
  expect(other.tapped).toHaveBeenCalledOnce();
  target.node.active = true;
  await play(host, 0.1);
  // Still one click in total: the cover holds touches again as soon as its target is back.
  await tap(other.node);
  expect(other.tapped).toHaveBeenCalledOnce();

  target.node.destroy();
  await play(host, 0.1);
  // Losing the target cancels the guide and doesn't complete it.
  expect([mgrGuide.isGuiding(), mgrGuide.isGuideCompleted(7)]).toEqual([false, false]);
  await tap(other.node);
  expect(other.tapped).toHaveBeenCalledTimes(2);
});

// The pairs are the expected clicks on target and other. The sixth type, mask_passHole, is played
// in the test above.
test.each([
  [GuideMaskType.none_passAll, [1, 1]],
  [GuideMaskType.none_blockkAll, [0, 0]],
  [GuideMaskType.none_passHole, [1, 0]],
  [GuideMaskType.mask_passAll, [1, 1]],
  [GuideMaskType.mask_blockAll, [0, 0]],
])('mask %i lets through taps on [target, other]: %j', async (maskType, taps) => {
  const buttons = [button('target', 0), button('other', 200)];
  const row = { startTrigger: [['go']], nodeNames: ['hub.target'], cancelTrigger: [['stop']] };
  addGuide(7, { ...row, bStartStep: true, maskType });
  point('go');
  await play(host, 0.5);
  for (const { node } of buttons) await tap(node);
  expect(buttons.map(({ tapped }) => tapped.mock.calls.length)).toEqual(taps);
  point('stop');
  expect(mgrGuide.isGuiding()).toBe(false);
});

test('twenty quick taps into the corner ask, forty turns of a finger end every tutorial', async () => {
  // With no nodes named there is nothing to wait for, so the trigger alone starts the step.
  const row = { startTrigger: [['go']], maskType: GuideMaskType.mask_blockAll, nodeNames: [] };
  addGuide(7, { ...row, bStartStep: true });
  point('go');
  await play(host, 0.5);
  const corner = new Node();
  mgrDirector.getRoot().addChild(corner).setPosition(-500, 270);
  for (let i = 0; i < 19; i++) await tap(corner);
  // Longer than the half second allowed between taps, so the first 19 don't count towards the next
  // series. After 19 more there must be no question yet; the twentieth brings it.
  await play(host, 0.6);
  for (let i = 0; i < 19; i++) await tap(corner);
  expect(app.scene.find('CC_button2')).toBeNull();
  await tap(corner);
  await play(host, 0.5);
  await tap(app.scene.find('CC_button1')!);
  await play(host, 0.5);
  expect(active()).toEqual([7, 0]);

  input.touchBegan(1, 500, 300);
  for (let i = 0; i < 40; i++) {
    expect(mgrGuide.bDebugCloseGuide).toBe(false);
    // The finger came down at 500, so 470 and 530 are 30 pixels to either side, past the swing of
    // 20. Each move is thus one turn, and the fortieth ends the tutorial.
    input.touchMoved(1, i % 2 ? 530 : 470, 300);
    await play(host, 1 / 60);
  }
  expect([mgrGuide.bDebugCloseGuide, mgrGuide.isGuiding()]).toEqual([true, false]);
  point('go');
  expect(mgrGuide.isGuiding()).toBe(false);
});
