import { Label, type Node, Rect, Skeleton, Sprite, screenBoxOf } from '@/engine';
import { edges, INK } from '@/shell/kit/pieces';
import { GivesWay } from './GivesWay';

/** The middle and the size of the bubble, counted from the tip of its tail. */
export const TIP_BUBBLE = { x: 54, y: -60, width: 162, height: 84 };

/** Tells what the tip button is for. */
export const TipBubble = () => (
  <>
    <node name="tail" y={-8} scaleY={-1}>
      <Sprite path="2d/ui/common/bubbleTail" />
    </node>
    <node name="bubble" {...TIP_BUBBLE}>
      <Sprite path="2d/ui/common/bubble" type="sliced" insets={edges(28)} />
      <node color={INK}>
        <Label text={'点击可以获\n取提示哦~'} fontSize={24} lineHeight={30} />
      </node>
    </node>
  </>
);

/** The same under the scene's tip button. */
export const TipAlert = () => (
  <node name="CC_LRT_nodeTipAlert" x={340} y={200}>
    <GivesWay />
    <TipBubble />
  </node>
);

/** Where its parts can lie, the best first: beside the button, where nobody speaks, or under it to either side. */
const PLACES = [
  {
    bubble: { x: -126, y: 38, width: 140, height: 76 },
    tail: { x: -44, y: 46, angle: 90, scaleX: 1, scaleY: 1 },
  },
  { bubble: TIP_BUBBLE, tail: { x: 0, y: -8, angle: 0, scaleX: 1, scaleY: -1 } },
  {
    bubble: { ...TIP_BUBBLE, x: -TIP_BUBBLE.x },
    tail: { x: 0, y: -8, angle: 0, scaleX: -1, scaleY: -1 },
  },
];
/** Pixels by which it may touch a thing: boxes are larger than what is in them. */
const SLACK = 6;
/** Pixels beside words that it leaves free where it can: it springs up larger than it stays. */
const AIR = 20;
/** Square pixels that make no difference. */
const TRIFLE = 300;
/** What hangs behind that order is scenery, and so is what is larger than that many square pixels. */
const SCENERY = { zIndex: -60, area: 90_000 };
/** Words, such as the title, which is often the clue, count as much as so many other things. */
const READING = 20;
/** Of a figure, whose node has no size. */
const FIGURE = { width: 80, height: 88 };

/** It goes where it covers least of what there is to see. */
export function findRoom(alert: Node): void {
  const things = thingsIn(alert.parent!, alert);
  const { x: fromX, y: fromY } = alert.worldPosition;
  const covered = PLACES.map(({ bubble: { x, y, width, height } }) => {
    const [left, low] = [fromX + x - width / 2 + SLACK, fromY + y - height / 2 + SLACK];
    const box = new Rect(left, low, width - 2 * SLACK, height - 2 * SLACK);
    const hidden = things.reduce((sum, { at, weight }) => sum + weight * common(box, at), 0);
    return Math.floor(hidden / TRIFLE);
  });
  const place = PLACES[covered.indexOf(Math.min(...covered))];
  Object.assign(alert.find('bubble')!, place.bubble);
  Object.assign(alert.find('tail')!, place.tail);
}

function common(a: Rect, b: Rect): number {
  const { width, height } = a.intersection(b);
  return Math.max(0, width) * Math.max(0, height);
}

const withAir = ({ x, y, width, height }: Rect) => new Rect(x - AIR, y, width + 2 * AIR, height);

interface Thing {
  /** On the screen. */
  at: Rect;
  weight: number;
}

/** Pictures, words and figures. */
function thingsIn(node: Node, except: Node, found: Thing[] = []): Thing[] {
  if (!node.active || node === except || node.opacity === 0 || node.zIndex <= SCENERY.zIndex) {
    return found;
  }
  const isText = !!node.getComponent(Label);
  if (isText || node.getComponent(Sprite)) {
    const at = screenBoxOf(node);
    if (at.width * at.height < SCENERY.area) {
      found.push({ at, weight: isText ? READING : 1 });
      if (isText) found.push({ at: withAir(at), weight: 1 });
    }
  }
  if (node.getComponent(Skeleton)) {
    const { x, y } = screenBoxOf(node);
    const at = new Rect(x - FIGURE.width / 2, y, FIGURE.width, FIGURE.height);
    found.push({ at, weight: 1 });
  }
  for (const child of node.children) thingsIn(child, except, found);
  return found;
}
