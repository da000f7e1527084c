/*
 * Drives the panels as a player would, by taps, drags, typed text and passing time, and checks the
 * texts on screen, the boxes of nodes and the touches that got through to the game. The whole
 * suite runs once for each variant, with a new PanelRun before each test, so no panel is carried
 * over. Where variants differ on purpose, the expected value is chosen by `bAlt` or by the
 * variant's name.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { AppEvent, app, input, Node } from '@/engine';
import { Base64 } from '@/framework';
import { QVBannerView } from '../ads/display/QVBannerView';
import { bus } from '../core/bus/QVEventDispatcher';
import { PanelRun, VARIANTS } from '../testing/PanelRun';
import { serve } from '../testing/SdkRun';
import type { NationAd, PanelItem } from './IMCPanel';

const PANEL = '小游戏模块调试器';
/**
 * Near the left edge at half height: within the 50 pixels that the picker leaves free beside its
 * dialog, so a tap here closes it.
 */
const EDGE = { x: 10, y: 288 };
/** Beside the canvas, on a wide phone. */
const BEYOND = { x: -80, y: 100 };

const rowsOf = (count: number) =>
  Array.from({ length: count }, (_, value) => ({ text: `row ${value}`, value }));

/** From the middle of the screen. */
function boxOf(node: Node): number[] {
  const { x, y, width, height } = node.getOwnBoxToWorld();
  const box = [x + width / 2 - 512, y + height / 2 - 288, width, height];
  // Adding 0 turns -0 into 0, which toEqual would tell apart.
  return box.map((length) => Math.round(length) + 0);
}

describe.each(VARIANTS)('the %s panels', (variant) => {
  const bAlt = variant === 'alt';
  let run: PanelRun;
  let panels: PanelRun['panels'];

  beforeEach(async () => {
    // The mark's code must be the one that the mark test taps.
    run = await new PanelRun(variant, {
      SDK_MARK_CODE: 'rlrrlr',
      SDK_COMMON_COPYRIGHT_STR: Base64.encode('@0\r\n. '),
    }).ready();
    panels = run.panels;
  });

  test('are fetched by their code, and by no wrong, slow, broken or unset one', async () => {
    run = new PanelRun(variant, { SDK_PANEL_CODE: '' });
    const source = vi.spyOn(run.panels, 'panelSource');
    run.tapCode('rrlrrlrr');
    // With an empty code nothing is fetched, and all eight taps still reach the game.
    expect([source.mock.calls.length, run.gameTouches]).toEqual([0, 8]);

    run = new PanelRun(variant);
    const secondSource = vi.spyOn(run.panels, 'panelSource');
    // Each way to spoil the code is put between its two halves: a pause, a tap elsewhere, and one
    // letter too many.
    for (const spoil of [
      () => run.pass(2),
      () => run.tap({ x: 150, y: 500 }),
      () => run.tapCode('l'),
    ]) {
      run.tapCode('rrlr');
      spoil();
      run.tapCode('rlrr');
      // This pause keeps the taps of one round from counting in the next.
      run.pass(2);
    }
    expect(secondSource).not.toHaveBeenCalled();
    // Also where nothing takes the touches.
    app.scene.find('game')!.destroy();
    run.tapCode('rrlrrlrr');
    await run.see(PANEL);
    run.tapCode('rrlrrlrr');
    // Giving the code again while the sheet is open must not add a second one.
    expect(run.texts().filter((text) => text === PANEL)).toHaveLength(1);
  });

  test('hear of pause and resume as the page tells them, or strictly in turns', () => {
    const heard: string[] = [];
    for (const name of ['Pause', 'Resume']) {
      bus().addListener(`/sdk/onGame${name}`, 1, () => void heard.push(name));
    }
    const { shown, hidden } = AppEvent;
    for (const event of [shown, hidden, hidden, shown]) app.events.emit(event);
    // The strict variant drops the first `shown`, as nothing was paused, and the second `hidden`,
    // as it is paused already. The others pass on all four.
    expect(heard.join()).toBe(bAlt ? 'Pause,Resume' : 'Resume,Pause,Pause,Resume');
  });

  test('keep the mark through its last tap and a tap on its card', () => {
    run.tapCode('rlrrlr');
    run.tap('card');
    // The width isn't whole, hence 279 and not 278 for the height. A card that isn't centred lies
    // (495 - 279) / 2 = 108 above the middle.
    expect(boxOf(run.find('card'))).toEqual([0, bAlt ? 0 : 108, 495, 279]);
    run.tap(EDGE);
    expect(app.scene.find('card')).toBeNull();
  });

  test('set items like words, and make room for a text that grows', () => {
    const buttons = rowsOf(7).map(({ text }): PanelItem => ({ type: 'button', text }));
    panels.panel!.show([
      ...buttons,
      {},
      { type: 'labelArea', name: 'area' },
      { type: 'label', text: 'end' },
    ]);
    const places = ['row 0', 'row 5', 'row 6'].map((text) => run.placeOf(text));
    // Buttons of 150 × 40 with a margin of 10 and a gap of 4: the first has its middle at 85, the
    // sixth at 85 + 5 × 154 = 855. The seventh would end at 934 + 150 = 1084, beyond 1024 - 20, so
    // it starts a row 44 further down.
    expect(places.map(({ x, y }) => [x, 576 - y])).toEqual([
      [85, 30],
      [855, 30],
      [85, 74],
    ]);
    const before = run.placeOf('end').y;
    panels.setItemText('area', 'a\nb\nc');
    // A label behind the area has to move down when the area grows, so setItemText must lay the
    // items out again.
    expect(before - run.placeOf('end').y).toBe(50);
  });

  test('tell a click from a drag, which moves the sheet, and read what was written', () => {
    const [onClick, onTextChanged] = [vi.fn(), vi.fn()];
    panels.showPanel([
      { type: 'button', text: 'press', onClick },
      { type: 'inputBox', name: 'box', text: 'abc', onTextChanged },
      ...Array<PanelItem>(60).fill({}),
    ]);
    for (const x of [19, 20, 21]) run.tap('press', { x });
    // Slips of 19, 20 and 21 pixels around the limit of 20: `alt` counts only what is below it,
    // the others also the limit itself.
    expect(onClick).toHaveBeenCalledTimes(bAlt ? 1 : 2);
    expect([panels.getItemText('box'), panels.getItemText('none')]).toEqual(['abc', '']);
    run.write('box', 'new');
    expect([panels.getItemText('box'), onTextChanged.mock.lastCall]).toEqual(['new', ['new']]);

    const { y } = run.placeOf('press');
    // A drag that starts on a button still moves the sheet.
    run.tap('press', { y: 100 });
    expect(run.placeOf('press').y).toBeCloseTo(y + 100);
    run.tap(EDGE, { y: -250 });
    run.wait(2);
    run.tap(BEYOND);
    // Pulled down too far, the sheet has settled where it began, and the tap beside the canvas
    // didn't reach the game.
    expect([Math.round(run.placeOf('press').y), run.gameTouches]).toEqual([y, 0]);
  });

  test('take neither a second finger nor a hidden button for a click', () => {
    const onClick = vi.fn();
    panels.showPanel([{ type: 'button', text: 'press', onClick }]);
    const { x, y } = run.placeOf('press');
    input.touchBegan(0, x, y);
    app.tick(0);
    // Hiding the parent makes the engine cancel the touch, which must not pass for a lifted
    // finger.
    run.find('press').parent!.active = false;
    app.tick(0);
    expect(onClick).not.toHaveBeenCalled();

    panels.showPickerDialog('title', rowsOf(1), onClick);
    // The point lies on the dialog, which spans 73 to 503 in height. The node holds finger 1 and
    // refuses finger 2; if that one fell through to the shade, the picker would close.
    for (const finger of [1, 2]) input.touchBegan(finger, 512, 485);
    for (const finger of [2, 1]) input.touchEnded(finger, 512, 485);
    app.tick(0);
    expect(run.sees('title')).toBe(true);
  });

  test('offer a list that fits the screen, scrolls, and closes by a choice or beside it', () => {
    const onPick = vi.fn();
    const heights = [0, 9, 40].map((count) => {
      panels.showPickerDialog('title', rowsOf(count), onPick);
      const { height } = run.find('dialog');
      run.tap(EDGE);
      return height;
    });
    // Up to eight rows give 430; the ninth adds half a step of 44, so 452; forty would give 826
    // but are held to the screen's 576.
    expect(heights).toEqual([430, 452, 576]);

    // With bKeepOpen the choice of row 14 leaves the list open. The drag on row 9 only scrolls, so
    // 9 is missing from the picks below.
    panels.showPickerDialog('title', rowsOf(40), onPick, true);
    expect(run.sees('row 14')).toBe(false);
    run.tap('row 9', { y: 300 });
    run.tap('row 14');
    run.tap('title');
    expect(run.sees('title')).toBe(true);
    run.tap(BEYOND);
    panels.showPickerDialog('title', rowsOf(2), onPick);
    run.tap('row 1');
    // Closing beside the list adds no pick: only 14 and, from the second list, 1 were handed over.
    expect([onPick.mock.calls, run.texts(), run.gameTouches]).toEqual([[[14], [1]], [], 0]);
  });

  test('hold a prompt through scenes until a button lets it go', () => {
    // Empty title, text and second name bring out the defaults. The first callback returns true
    // and so holds the prompt; the second is null and lets it close.
    panels.alertPrompt2('', '', '留下', '', () => true, null);
    run.tap('留下');
    run.tap(EDGE);
    run.newScene();
    run.wait(0.2);
    expect(run.texts()).toEqual(['标题', bAlt ? '正文' : '内容', '留下', '按钮2']);
    run.tap('按钮2');
    run.wait(0.2);
    expect([run.texts(), run.gameTouches]).toEqual([[], 0]);
  });

  test('wait for a canvas where they need the game’s, and refuse an ad meanwhile', () => {
    // A scene without a canvas, so the overlays can't open yet.
    app.runScene(new Node('bare'));
    const onError = vi.fn();
    panels.alertPrompt('title', 'text', 'yes');
    panels.alertPrivacy('', [], ['同意'], []);
    panels.panel!.showNationInter({ onError } as never);
    run.wait(1);
    // Prompt and privacy dialog wait in silence, while the ad is refused at once; only `2x`
    // reports that to the ad's owner.
    expect(onError.mock.calls).toEqual(variant === '2x' ? [['nodeCanvas not found!']] : []);
    run.newScene();
    run.wait(0.2);
    expect(run.texts().filter((text) => ['yes', '同意'].includes(text))).toHaveLength(2);
  });

  test('let a tip rise and go, and keep the debug lines and rectangles from scene to scene', () => {
    run.host.view.width = 1280;
    panels.showMsgTip('tip');
    run.wait(1.1);
    // At 1.1 seconds the tip is already gone in `3x`; half a second later it is gone in all
    // variants, as the texts below show.
    expect(run.sees('tip')).toBe(variant !== '3x');
    run.wait(0.5);
    panels.addDebugInfo('a', 'one');
    panels.addDebugInfo('b', 'two');
    // The same name twice: the second call replaces the first, so `corner` is listed once.
    for (const x of [1, 0]) panels.showReferenceRect('corner', x, 1, 200, 100, 0, 1);
    panels.showReferenceRectFromViewPoint('hidden', 0, 0, 10, 10);
    run.newScene();
    panels.hideReferenceRect('hidden');
    run.wait(0.2);
    expect(run.texts().sort()).toEqual(['corner', 'one\ntwo']);
    // On a view 1280 wide the rectangle touches the left edge at -640, so its middle is at -640 +
    // 100 = -540; `alt` measures from -512 and gets -412. The upper edge gives 288 - 50 = 238 in
    // both.
    expect(boxOf(run.find('corner').parent!)).toEqual([bAlt ? -412 : -540, 238, 200, 100]);
  });

  test('block once however often they are asked, and again in a new scene', () => {
    panels.showTranslucentView();
    run.newScene();
    panels.showTranslucentView();
    panels.showTranslucentView();
    run.tap(BEYOND);
    panels.closeTranslucentView();
    run.tap(BEYOND);
    // Only the tap after closing gets through. One close is enough, though the blocker was asked
    // for twice in this scene.
    expect(run.gameTouches).toBe(1);
  });

  test('show one privacy dialog, whose links open a policy above it', async () => {
    const server = await serve();
    Object.assign(server.replies, { '/json': { policyText: 'one\ntwo' }, '/plain': 'plain' });
    const links = ['json', 'plain'].map((name) => ({ name, url: server.url(`/${name}`) }));
    panels.alertPrivacy('title', links, ['不同意', '同意'], [() => true]);
    // Ignored, as the first dialog is still open.
    panels.alertPrivacy('title', [], ['other'], []);
    const seen = [];
    for (const link of ['《json》', '《plain》']) {
      run.tap(link);
      // Counted before the server's answer is in, so that the slice below holds just the policy's
      // lines.
      const before = run.texts().length;
      await run.settle();
      seen.push(run.texts().slice(before).join());
      run.tap(EDGE);
    }
    // `alt` shows nothing for a reply that isn't JSON with a policyText.
    expect(seen).toEqual(['one,two', bAlt ? '' : 'plain']);
    // Its callback returns true, so the dialog stays, also through the new scene. '同意' has no
    // callback and closes it.
    run.tap('不同意');
    run.newScene();
    run.wait(0.1);
    run.tap('同意');
    run.wait(0.1);
    expect([run.texts(), run.gameTouches]).toEqual([[], 0]);
  });

  test('drop the policy of a view that was replaced, and outlive a broken server', async () => {
    const server = await serve();
    server.replies['/'] = { policyText: 'late' };
    panels.showPrivacyContent('old', server.url('/'));
    panels.showPrivacyContent('new', (await serve('refusing')).url('/'));
    await run.settle();
    // Neither the late text of the replaced view nor the failed request leaves anything but the
    // new title.
    expect(run.texts()).toEqual(['new']);
  });

  test('draw one ad of a kind, tell a close from a click, and are free when they tell', () => {
    const heard: unknown[] = [];
    // `??` keeps the `false` that onClose gets, which `||` would replace by the name.
    const hear = (name: string) => (value?: unknown) => void heard.push(value ?? name);
    const ad: NationAd = {
      nationData: { title: 'title', url: '2d/game/common/crate' },
      onShow: hear('show'),
      onClick: hear('click'),
      onError: hear(''),
      onClose: hear(''),
    };
    panels.showNationBanner(ad);
    panels.showNationBanner(ad);
    // 576 / 3.5 ≈ 165 high and resting on the lower edge: -288 + 165 / 2 ≈ -206.
    expect(boxOf(run.find('showNationBanner'))).toEqual([0, -206, 576, 165]);
    run.tap('点击查看');
    run.tap('close');
    // Shows the next ad from within onClose, which works only if the view is free before it tells.
    panels.showNationInter({ ...ad, onClose: () => panels.showNationInter(ad) });
    for (const idle of [EDGE, 'title']) run.tap(idle);
    panels.closeNationInter();
    run.tap('icon');
    run.newScene();
    panels.closeNationInter();
    panels.closeNationInter();
    const banner = ['show', '已经有 banner 正在展示中', 'click', true];
    // A close by hand tells true and no click; a close by code tells false. The taps on the edge
    // and the title are not heard, nor is the last close, when nothing is open.
    expect(heard).toEqual([...banner, 'show', 'show', 'click', false]);
    expect(run.gameTouches).toBe(0);
  });

  test('hand a form’s edits to its buttons, and cancel it only from outside', () => {
    const [action, onCancel] = [vi.fn(), vi.fn()];
    const fields = [{ name: 'id', value: 'old' }];
    for (const title of ['form', 'other']) {
      // The second form is not shown while the first is open.
      panels.showTovikConfigView(title, fields, [{ name: 'send', action }], onCancel);
    }
    run.tap('input');
    run.write('row', 'new');
    for (const each of ['send', 'form', EDGE]) run.tap(each);
    expect(action.mock.calls).toEqual([[[{ name: 'id', value: 'new' }]]]);
    // `alt` writes the edit into the caller's own field, the others hand over a copy. Of the three
    // taps only the one outside cancels.
    expect([fields[0].value, onCancel.mock.calls.length]).toEqual([bAlt ? 'new' : 'old', 1]);
    expect(run.texts()).toEqual([]);
  });

  test('draw a stand-in for an ad, which its owner may keep', () => {
    const view = new QVBannerView();
    const style = { left: 0, top: 100, width: 300, height: 60 };
    view.createView(style, () => false);
    view.createView(style, () => true);
    run.tap('X 关闭');
    // The tap on the close button doesn't empty the screen: two texts stay in `alt` and one in the
    // others, until onAdvClose and one more tap.
    expect(run.texts()).toHaveLength(bAlt ? 2 : 1);
    view.onAdvClose();
    run.tap({ x: 512, y: 388 });
    expect(run.texts()).toEqual([]);
  });
});
