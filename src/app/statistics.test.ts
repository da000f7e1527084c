/*
 * Sends the game's statistics over the real network to a local server and checks the rows that
 * arrive. `beforeEach` starts server, SDK and game in that order. A test plays, then calls `hear`,
 * which keeps the game going until an expected row is there; after that `rowsOf` shows what else
 * has come.
 */
import { beforeEach, expect, test } from 'vitest';
import { AppEvent, app, browserNetwork, input, TestHost } from '@/engine';
import { StageType } from '@/framework';
import { QVSDK } from '@/sdk';
import type { LocalServer } from '@/sdk/testing/LocalServer';
import { prepareSdk, serve } from '@/sdk/testing/SdkRun';
import { mgrNative } from '@/shell/bridge/mgrNative';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrCop } from '@/shell/tables/mgrCop';
import { play, startHeadless } from './headless';

/** Tables of the service. */
const COMMON_EVENT = 7;
const STAGE_START = 8;
const STAGE_END = 9;
const VIDEO = 12;

let host: TestHost;
let server: LocalServer;

/** The whole game with its SDK, and a real server that takes the statistics. */
beforeEach(async () => {
  // Comes first, because the SDK's settings need the server's address.
  server = await serve();
  prepareSdk({ GAME_ID: 7, SDK_TALLYHUB_URL: server.url('/') });
  mgrNative.controller = QVSDK;
  mgrNative.bRegisterNativeCallback = false;
  host = new TestHost();
  // Only `send` is real; the clock and the rest stay the test's own. It is swapped before the
  // start, or early requests would go to the test host.
  host.http.send = browserNetwork.http.send;
  await startHeadless(host);
  mgrSdk.onLoadingComplete();
  await play(host, 0.1);
});

/** Columns 3 to 5 of all rows that have arrived. */
function rowsOf(table: number): string[] {
  // Each body is a JSON array of rows, so the batches are joined into one list, in the order of
  // their arrival.
  const items = server.heard.flatMap(({ body }) => JSON.parse(body));
  // The 7 is the `GAME_ID` given above: stage starts carry `7-8`.
  const rows = items.filter(({ typeid }) => typeid === `7-${table}`);
  // Takes the entries with index 3, 4 and 5 and joins them with commas, as in `last,0,0`.
  return rows.map(({ updata }) => updata.slice(3, 6).join());
}

/** Waits for a row that the game is to send. One batch goes at a time, so on a busy machine it may take several spans. */
async function hear(table: number, row: string): Promise<void> {
  const arrived = async () => {
    // Every try plays another 5.1 seconds, so waiting here also moves the game on.
    await play(host, 5.1);
    return rowsOf(table);
  };
  await expect.poll(arrived).toContain(row);
}

async function tap(name: string): Promise<void> {
  const { x, y } = app.scene.find(name)!.worldPosition;
  input.touchBegan(1, x, y);
  // Three frames, as 0.05 times 60 is 3; the finger stays down that long.
  await play(host, 0.05);
  input.touchEnded(1, x, y);
  await play(host, 0.05);
}

test.each([
  ['vGameScene', { stageId: 2 }],
  ['vGameLineScene', { stageId: 2 }],
  ['vGamePuzzleScene', { stageId: 1 }],
])(
  'a stage of %s that is left for the hub has ended, and is not paused later',
  async (scene, context) => {
    mgrDirector.enterScene(scene, context);
    await play(host, 1);
    mgrDirector.enterScene('vHubScene');
    await play(host, 1);
    // If the stage that was left still counted as running, hiding the game could add a second row
    // for it.
    app.events.emit(AppEvent.hidden);
    // A mark behind everything else: the rows are looked at only when it has arrived.
    mgrSdk.statisCommonEvent('last');
    await hear(COMMON_EVENT, 'last,0,0');
    const [start] = rowsOf(STAGE_START).filter((row) => row.includes('开始关卡'));
    // The stage's number is read from the start row, so one check fits all three scenes.
    const stage = start.split(',')[0];
    expect(rowsOf(STAGE_END).filter((row) => row.startsWith(`${stage},`))).toEqual([
      `${stage},0,离开`,
    ]);
  },
);

test('what the channel offers in the pause dialog may come late, and reports its taps', async () => {
  mgrCop.setRemoteValue('b_advanced_setting', 1);
  mgrDirector.enterScene('vGameScene', { stageId: 2 });
  await play(host, 1);
  mgrDirector.openDialog('vGamePauseDialog', { stageId: 2 });
  await play(host, 0.5);
  // Switched on only while the dialog is already open. The event that follows has to make the open
  // dialog show the button.
  mgrCop.setRemoteValue('b_open_adv_activity', 1);
  app.events.emit('MSG_SDK_INSTALL_SHORT_CUT_SUC');
  expect(app.scene.find('CC_buttonAdvActivity')!.active).toBe(true);
  for (const button of ['buttonVideoRecord', 'buttonAddToDesk', 'buttonZQ']) {
    // Made visible by hand, since only the report of the tap matters here.
    app.scene.find(`CC_${button}`)!.active = true;
    await play(host, 0.1);
    await tap(`CC_${button}`);
  }
  await hear(COMMON_EVENT, '70706,0,0');
  expect(rowsOf(COMMON_EVENT)).toEqual(expect.arrayContaining(['70704,0,0', '70705,0,0']));
});

test('a stage that is skipped for a video counts one video', async () => {
  mgrDirector.enterScene('vGameScene', { stageId: 1, stageType: StageType.point_line });
  await play(host, 2);
  await tap('CC_buttonJumpLvl');
  await play(host, 8);
  // The end row is awaited first; by then the video's row must be there too, and only once.
  await hear(STAGE_END, '41001,1,跳关');
  expect(rowsOf(VIDEO).filter((row) => row.startsWith('40015,2'))).toHaveLength(1);
});
