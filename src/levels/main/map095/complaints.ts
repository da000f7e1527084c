/** What he has on his head; both lamps serve him equally badly. */
export type Headgear = 'none' | 'lamp' | 'beanie';

/** The deeper he gets. */
export const IN_THE_DARK: Record<Headgear, readonly string[]> = {
  none: ['好黑！', '我的脚呢？', '回去戴顶帽子吧……'],
  lamp: ['这点光，找不到门啊', '又是这堆蘑菇？', '照来照去，全是石头'],
  beanie: ['帽子里噼里啪啦，\n好痒', '越走越痒，\n头发都竖起来了', '受不了了，真想揪掉它！'],
};

/** When he is outside again, and when that happens once more. */
export const BACK_AGAIN: Record<Headgear, readonly string[]> = {
  none: ['绕了一圈，又回洞口了！', '这回戴上帽子再进'],
  lamp: ['绕了一圈，又回洞口了！', '灯不管用，\n那顶冒火花的呢？'],
  beanie: ['绕了一圈，又回洞口了！', '痒死了，下回进洞就摘！'],
};
