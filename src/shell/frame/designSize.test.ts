import { expect, test } from 'vitest';
import { Const } from '@/framework';
import { designSizeFor } from './designSize';

test.each([
  ['iPad', 1024, 768, 1024, 768, 1024, 768],
  ['almost square', 1200, 1000, 1024, 768, 1024, 853.33],
  ['laptop, 16:10', 1280, 800, 1024, 640, 1024, 640],
  ['exactly 16:9', 1920, 1080, 1024, 576, 1024, 576],
  ['just wider than 16:9', 1366, 768, 1024.5, 576, 1024.5, 576],
  ['phone, 2:1', 2000, 1000, 1152, 576, 1152, 576],
  ['phone, 20:9', 2400, 1080, 1152, 576, 1280, 576],
])('%s', (_name, frameWidth, frameHeight, width, height, fullWidth, fullHeight) => {
  const size = designSizeFor(frameWidth / frameHeight, Const.RESOLUTION_RANGE);
  expect(size.width).toBeCloseTo(width, 2);
  expect(size.height).toBeCloseTo(height, 2);
  expect(size.fullWidth).toBeCloseTo(fullWidth, 2);
  expect(size.fullHeight).toBeCloseTo(fullHeight, 2);
});
