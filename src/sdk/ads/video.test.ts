/*
 * Plays video ads from the game's command to the results it is told, with `myAD.showVideo`
 * replaced by a mock that keeps the callbacks of a shown video, so a test decides when it ends.
 * Requests go in through `run.send`, time moves with `run.pass`, and answers gather in
 * `run.results`. `told` empties that list, so a look at `run.results[0]` has to come before it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { myAD } from '@/portal/myAD';
import { sdk } from '../core/run';
import { SdkRun } from '../testing/SdkRun';

const REQUEST = { advId: 4, userData: '{"serialNumber":1}', tag: 'tip' };
const WATCHED = ['/c/openAdvResult:1', '/c/rewardAdvResult:1', '/c/closeAdvResult:1'];
const FAILED = ['/c/openAdvResult:0'];

let run: SdkRun;
let videos: { finish(): void; breakOff(): void }[];
const showVideo = vi.spyOn(myAD, 'showVideo');

beforeEach(() => {
  videos = [];
  // `push` returns the new length, at least 1, so the mock answers true, which means that the
  // video was accepted. Index n in `videos` is the n-th accepted video of the test.
  showVideo.mockImplementation((finish, breakOff) => !!videos.push({ finish, breakOff }));
  run = SdkRun.loaded();
  // Drops what loading itself reported; otherwise the first `told()` would list it too.
  run.results.length = 0;
});

const open = () => run.send('/c/openAdv', REQUEST);
/** What the game has been told since the last look. */
const told = () => run.results.splice(0).map(({ cmd, data }) => `${cmd}:${data.code}`);

test('watched, broken off, watched again: two rewards, and one video for each request', () => {
  open();
  expect(open()[0].data.msg).toBe('广告位4已有广告请求中或正在展示');
  expect(run.send('/c/closeAdv', { advId: '4' })[0].data.msg).toBe('广告未展示');
  told();
  videos[0].finish();
  // The second end of the same video must add nothing: `told()` below still finds a single reward.
  videos[0].finish();
  const success = { code: 1, msg: 'show adv success', type: 'video', rewardType: 'show' };
  expect(run.results[0].data).toEqual({ ...REQUEST, ...success });
  expect(told()).toEqual(WATCHED);

  open();
  videos[1].breakOff();
  expect(run.results[0].data).toEqual({ ...REQUEST, code: 0, msg: '广告提前关闭,无法获得奖励' });
  expect(told()).toEqual(FAILED);

  open();
  videos[2].finish();
  // Goes well past the 90 s limit, to show that a finished video is not failed afterwards by its
  // time running out.
  run.pass(200);
  expect(told()).toEqual(WATCHED);
  expect(
    run
      .rows(3)
      .slice(-5)
      .map((row) => row[5]),
  ).toEqual(['totalAdvRequest', 'branchAdvRequest', 'playCompletion', 'success', 'playStart']);
  expect(run.rows(3).at(-1)!.slice(3)).toEqual([
    'QVAdv4399MiniGame',
    'video',
    'playStart',
    '',
    '0',
    '0.1',
    '4',
    '4',
    'tip',
    '',
    'video',
    '',
  ]);
});

test.each([
  ['refuses', () => false],
  ['throws', () => JSON.parse('{')],
])('a kit that %s is a failure at once, and the next video plays', (_, fault) => {
  // Applies to one call only. The faulty call stores no callbacks, so the next accepted video is
  // `videos[0]`.
  showVideo.mockImplementationOnce(fault);
  open();
  expect(told()).toEqual(FAILED);
  run.pass(100);
  open();
  videos[0].finish();
  expect(told()).toEqual(WATCHED);
});

test('a silent video is given up after 90 s; its late end still rewards, and leaves the next one alone', () => {
  open();
  run.pass(89);
  expect(told()).toEqual([]);
  // 89 + 2 = 91 s, just past the limit, while nothing was told at 89 s.
  run.pass(2);
  expect(told()).toEqual(FAILED);
  // The different `userData` shows whose reward comes: the late end must carry that of the first
  // request, and the second must still hold the slot.
  run.send('/c/openAdv', { ...REQUEST, userData: 'next' });
  videos[0].finish();
  expect(run.results[0].data.userData).toBe(REQUEST.userData);
  expect(told()).toEqual(WATCHED);
  expect(open()[0].data.msg).toContain('已有广告');
});

test.each([
  ['the same list', {}],
  ['a list without its slot', { o_sdk_adv_show_list: '{"templates":{},"advSlots":{}}' }],
])('no reward is lost when %s arrives during the video', (_, values) => {
  open();
  run.configure(values);
  videos[0].finish();
  expect(told()).toEqual(WATCHED);
});

test("the default show list is written as a server's, and each number that it lacks is named", () => {
  const { ad_video_ratios, o_sdk_adv_show_list } = JSON.parse(sdk().channelInfo.copInfo);
  expect(ad_video_ratios).toContain('100;');
  expect(o_sdk_adv_show_list).not.toMatch(/:\d/);
  // The text after the last bracket is compared, which leaves out names and positions. The order
  // follows the reading: the template's `rcd`, the slot's `rcd`, then in the scheme the template
  // weight before its own weight.
  expect(run.host.complaints.map((text) => text.split('】').at(-1))).toEqual([
    '字段rcd未配置或格式错误，写入默认值0',
    '字段rcd未配置或格式错误，写入默认值0',
    '个模板权重格式异常，写入默认值100',
    '条策略字段weight格式异常，写入默认值1',
  ]);
});

// Two texts that do not parse, a list without slots, a JSON null and a bare number; slot 4 must go
// on playing from the list it had.
test.each(['{broken', '{"templates":{}}', 'null', 'nil', 5])(
  'a show list of %j leaves the old one',
  (list) => {
    run.configure({ o_sdk_adv_show_list: list });
    open();
    expect(videos).toHaveLength(1);
  },
);

test.each([
  [{}, WATCHED],
  [{ SDK_PORTAL_HOST: '127.0.0.1:9' }, FAILED],
])(
  'sharing as an ad is rewarded only where there is a portal to share with: %j',
  (settings, expected) => {
    run = SdkRun.loaded(settings);
    const share = { moduleName: 'QVAdv4399MiniGameShare', rewardType: 'show', args: ['a'] };
    const list = { templates: { share }, advSlots: { 4: { schemes: [{ tids: ['share'] }] } } };
    run.configure({ o_sdk_adv_show_list: JSON.stringify(list) });
    run.pass(0.2);
    // This result has no `code`, hence `undefined`. Looking here also clears it before the ad is
    // opened.
    expect(told()).toEqual(['/c/channelInfoResult:undefined']);
    open();
    expect(told()).toEqual(expected);
  },
);
