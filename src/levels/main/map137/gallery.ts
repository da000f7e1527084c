import type { Node } from '@/engine';
import { type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { dragAndDrop, isSpeaking, lineOf, remark, Speech, wobble } from '@/level/kit';
import { UPSIDE_DOWN, WRONG } from './code';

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
/** To who wants to turn one round. */
const NAILED = '钉死了，转不动！\n歪着头看吧';
/** To who wants to take a cabinet down, or lift it. */
const RAILS = ['摘不下来！\n展品不外借', '挂在横杆上呢，\n左右倒挺滑'];
/** Pixels between their middles within which a cabinet covers a canvas. */
const COVERS = 50;
/** And from which on it has left its own. */
const LEFT = 95;
/** Pixels to either side of the middle of the gallery at which a cabinet is still within reach. */
const RAIL = 460;

interface Gallery {
  cabinets: Node[];
  /** Each behind the cabinet of the same number. */
  canvases: Node[];
  /** Behind all of them. */
  rail: Node;
  /** Before he speaks of a picture. */
  onReview: (picture: Node) => void;
}

/** The cabinets slide aside, and all that hangs there gets a word of his. */
export function hangPictures(gallery: Gallery, hero: Node, safe: Node): void {
  const { cabinets, canvases, rail, onReview } = gallery;
  let edges = 0;
  let lifts = 0;
  /** One on the rail only where no other hangs in front. */
  const coverOf = ({ worldPosition: { x } }: Node) => {
    const near = cabinets.filter((cabinet) => Math.abs(cabinet.worldPosition.x - x) < COVERS);
    return near.find((cabinet) => cabinet.parent !== rail) ?? near[0];
  };
  const isCovered = (canvas: Node) => {
    const cover = coverOf(canvas);
    return !!cover && cover.parent !== rail;
  };
  const slipBehind = () => {
    for (const [i, cabinet] of cabinets.entries()) {
      const way = Math.abs(cabinet.worldPosition.x - canvases[i].worldPosition.x);
      if (way > LEFT && cabinet.parent !== rail) cabinet.moveInto(rail);
    }
  };
  const review = (picture: Node, line: string, isAnswer = false) => {
    const speech = safe.getComponent(Speech);
    if (isSpeaking(safe) && !speech!.makesWay(picture)) {
      // He stands before it, and talks over what it thinks of his code only where that has sent him.
      if (!isAnswer || lineOf(safe) === WRONG) {
        wobble(picture);
        return false;
      }
      speech!.hush();
    }
    onReview(picture);
    return remark(hero, line, 1.4, { about: picture });
  };
  for (const [i, cabinet] of cabinets.entries()) {
    dragAndDrop(cabinet, {
      axis: 'x',
      miss: 'stay',
      onTap: () => review(cabinet, REVIEWS[i]),
      onMove: slipBehind,
    });
    registerTouchHandler(cabinet, (event) => {
      if (isLift(event) && review(cabinet, RAILS[lifts % RAILS.length])) lifts++;
    });
  }
  for (const [i, canvas] of canvases.entries()) {
    const isTurned = i === UPSIDE_DOWN;
    const onStuck = () => {
      wobble(canvas);
      review(canvas, isTurned ? NAILED : NUMBER, isTurned);
    };
    pullByEdge(canvas, () => coverOf(canvas), slipBehind, onStuck);
    registerTouchHandler(canvas, (event) => {
      if (!event.isClick()) return;
      wobble(canvas);
      if (!isCovered(canvas)) review(canvas, isTurned ? TURNED : NUMBER, isTurned);
      else if (review(canvas, EDGES[edges % EDGES.length])) edges++;
    });
  }
}

/** The yellow edge is the natural grip, though it belongs to what hangs behind. The cabinet stays on its rail. */
function pullByEdge(
  canvas: Node,
  findCover: () => Node | undefined,
  onMove: () => void,
  onStuck: () => void,
): void {
  let cabinet: Node | undefined;
  registerTouchHandler(canvas, (event) => {
    if (event.name === 'began') cabinet = findCover();
    if (event.name === 'ended' && event.isPull() && !cabinet) onStuck();
    if (event.name !== 'moved' || !cabinet) return;
    const { parent, x } = cabinet;
    const to = x + event.getDeltaIn(parent!).x;
    cabinet.x = Tools.clampf(to, -RAIL - parent!.x, RAIL - parent!.x);
    onMove();
  });
}

function isLift(event: EventTouchEx): boolean {
  const [from, to] = [event.getStartLocation(), event.getLocation()];
  return event.isPull() && Math.abs(to.y - from.y) > 2 * Math.abs(to.x - from.x);
}
