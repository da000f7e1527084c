/*
 * Checks the small tools by example: which addresses are accepted, which origins may answer by
 * script, and the exact forms of ids, dates and cut texts.
 */
import { expect, test, vi } from 'vitest';
import { SdkRun } from '../../testing/SdkRun';
import { CITIES } from '../debug/cities';
import { isSafeAddress, isSafeSocketAddress } from './addresses';
import { QVTools } from './QVTools';

test.each([
  ['https://example.com/a', true],
  ['http://127.0.0.1:8/a', true],
  ['http://example.com', false],
  ['http://127.0.0.1.example.com', false],
  ['http://localhost@example.com', false],
  ['//example.com', false],
  ['javascript:alert(1)', false],
  ['wss://example.com', true],
  ['ws://192.168.1.7:3002', true],
  ['ws://172.32.0.1', false],
  ['ws://10.0.0.1.example.com', false],
])('%s is safe: %s', (address, bSafe) => {
  expect((address.startsWith('ws') ? isSafeSocketAddress : isSafeAddress)(address)).toBe(bSafe);
});

test('a script answers a request only from an origin that the build names', () => {
  const run = new SdkRun({ SDK_JSONP_ORIGINS: 'https://good.example' });
  // A later configuration must not replace the origins that the build has named.
  run.configure({ s_sdk_jsonp_origins: 'https://evil.example' });
  run.host.jsonp = ({ url }, done) => done({ value: url });
  const ended = vi.fn();
  for (const url of ['https://good.example/a', 'https://evil.example/a']) {
    // One spy serves both outcomes, so its calls show the accepted address first and the refusal
    // second.
    QVTools.httpJsonp({ url, data: { q: 'a&b' }, success: ended, fail: ended });
  }
  expect(ended.mock.calls.flat()).toEqual([
    expect.stringMatching(/^https:\/\/good.example\/a\?q=a%26b&callback=jsonp_\d+$/),
    'origin not allowed',
  ]);
});

test('ids, dates, addresses and texts keep their forms', () => {
  new SdkRun();
  const uuid = 'ab000fff-0410-4000-8000-0123456789ab';
  expect(QVTools.compressUuid(uuid)).toBe('abAA__BBBAAIAAASNFZ4mr');
  expect(QVTools.decompressUuid(QVTools.compressUuid(uuid))).toBe(uuid);
  // Months count from 0, so 2 is March, which lies in quarter 1.
  const date = new Date(2022, 2, 5, 9, 7, 3, 45);
  expect(QVTools.formatDate(date, 'yy-MM-d HH:mm:ss q S')).toBe('22-03-5 09:07:03 1 45');
  expect(QVTools.parseUrl('http://a.b:8080')).toMatchObject({ port: '8080', pathname: '/' });
  expect(QVTools.parseUrl('http://a/b?c#d')).toMatchObject({
    pathname: '/b',
    search: '?c',
    hash: '#d',
  });
  // The 'a' takes one byte and each '蛋' three: 4 fit into 6, 7 do not.
  expect(QVTools.substrFromByte('a蛋蛋', 6)).toEqual({ cutStr: 'a蛋', remainStr: '蛋' });
  expect(QVTools.recordVideoTimeLimit(2, 10).msg).toBe('录屏时间少于15秒');
  // The range runs backwards: (0 - 10) / (2 - 10) is 1.25, clamped to 1, and 100 + 1 * (20 - 100)
  // is 20.
  expect(QVTools.scaleInRange(0, 10, 2, 100, 20)).toBe(20);
  expect(Object.keys(CITIES)).toHaveLength(359);
  expect([CITIES[101], CITIES[2115], CITIES[3113]]).toEqual(['北京', '成都', '泰州']);
});
