import type { Node } from '@/engine';
import { dragAndDrop, remark, TRIED } from '@/level/kit';
import { UPSIDE_DOWN } from './code';

/** What he thinks of the pictures on the cabinets. The shell knows what hangs behind it. */
const REVIEWS = [
  '一把茶壶，\n标价八百万',
  '画个奖杯，\n自己给自己发奖',
  '海螺里有声音：\n“反了……反了……”',
  '香蕉贴墙上，\n也算艺术？',
];
/** And of the canvases behind them: while they only look out, one after the other, and once they are seen. */
const EDGES = ['画框后面\n露着个黄边……', '后面还藏着一幅！\n谁这么小气？'];
const NUMBER = '就写个数，\n也敢裱起来？';
const TURNED = '签名怎么\n跑到头顶上了？';
/** Pixels between their middles within which a cabinet covers a canvas. */
const COVERS = 50;

/** The cabinets slide aside, and all that hangs there gets a word of his. */
export function hangPictures(cabinets: Node[], canvases: Node[], hero: Node): void {
  let edges = 0;
  const isCovered = ({ worldPosition: { x } }: Node) =>
    cabinets.some((cabinet) => Math.abs(cabinet.worldPosition.x - x) < COVERS);
  const review = (picture: Node, line: string) => remark(hero, line, 1.4, { about: picture });
  for (const [i, cabinet] of cabinets.entries()) {
    dragAndDrop(cabinet, { axis: 'x', miss: 'stay', onTap: () => review(cabinet, REVIEWS[i]) });
  }
  for (const [i, canvas] of canvases.entries()) {
    canvas.on(TRIED, () => {
      if (!isCovered(canvas)) review(canvas, i === UPSIDE_DOWN ? TURNED : NUMBER);
      else if (review(canvas, EDGES[edges % EDGES.length])) edges++;
    });
  }
}
