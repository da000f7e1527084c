import { expect, test } from 'vitest';
import { breakLines } from './breakLines';

test.each([
  '短句不用换行',
  '写好的换行\n不动',
  '今天的天气真好，\n我们一起出去玩吧！',
  '商品购买成功，\n快带给小花吧！',
])('%j is broken where it should be', (text) => {
  expect(breakLines(text.length > 10 ? text.replace('\n', '') : text)).toBe(text);
});

test('without a mark no word is torn, and no character is left alone', () => {
  const lines = breakLines('我已经等待朋友很长时间了！').split('\n');
  expect(Math.min(...lines.map((line) => line.length))).toBeGreaterThan(3);
  for (const word of ['已经', '等待', '朋友', '时间']) expect(lines.join('|')).toContain(word);
});

test('a card has room for whole phrases, however uneven its lines get', () => {
  const lines = ['小花睡不着，', '快速点她五下，转几圈就困了'];
  expect(breakLines(lines.join(''), 14, 200)).toBe(lines.join('\n'));
});
