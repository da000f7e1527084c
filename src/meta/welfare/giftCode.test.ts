import { expect, test, vi } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { app, EditBox } from '@/engine';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { FakeSdk } from '@/shell/bridge/FakeSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrTip } from '@/shell/tips/mgrTip';
import type { vCdkDialog } from './vCdkDialog';

interface Case {
  what: string;
  answer: object | null;
  tip?: string;
  diamonds?: number;
}

test.each<Case>([
  { what: 'a good code', answer: { code: 1, data: [[1, 5]], message: '兑换成功' }, diamonds: 5 },
  { what: 'a wrong code', answer: { code: 0, data: [], message: '兑换码无效' }, tip: '兑换码无效' },
  { what: 'no network', answer: { code: 0, message: '请求超时' }, tip: '请求超时' },
  { what: 'no answer at all', answer: null, tip: '网络不给力，请稍后再试' },
  { what: 'no reason given', answer: { code: 0, message: { x: 1 } }, tip: '兑换失败' },
  { what: 'nonsense', answer: { code: 1, data: '<html>' }, tip: '奖励数据异常，请稍后再试' },
  {
    what: 'unknown gifts',
    answer: { code: 1, data: [[123456, 1]] },
    tip: '奖励数据异常，请稍后再试',
  },
])('$what gets its own answer', async ({ answer, tip, diamonds = 0 }) => {
  const sdk = new FakeSdk();
  const host = await startHeadless();
  const before = mgrPlayer.getItemAmount(1);
  const dialog = mgrDirector.openDialog('vCdkDialog') as vCdkDialog;
  await play(host, 0.5);
  const showMsgTip = vi.spyOn(mgrTip, 'showMsgTip').mockClear();

  app.scene.find('CC_editboxInput')!.getComponent(EditBox)!.type(' A&B=1 ');
  dialog.onTouchButtonSure({ isClick: () => true } as never);
  expect(sdk.last('/c/useCdkey')).toMatchObject({ cdkStr: ' A&B=1 ' });
  if (answer) sdk.answer('/c/useCdkey', answer);
  await play(host, 9);

  expect(showMsgTip.mock.calls.map(([text]) => text)).toEqual(tip ? [tip] : []);
  expect(mgrPlayer.getItemAmount(1) - before).toBe(diamonds);
  expect(dialog.isValid).toBe(!diamonds);
  expect(!!app.scene.find('vGotItemDialog')).toBe(!!diamonds);
});
