import type { Rect } from '@/engine';
import { Tools } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import type { GuideRow } from './mgrGuide';
import type { vGuideTip } from './vGuideTip';

/** Half the size of a tip, and the room that it keeps, name and button included. */
const BUBBLE = { x: 220, y: 72 };
const ROOM = { x: 230, y: 110 };
/** From the target to the bubble: the tail stands there. */
const GAP = 30;
const TAIL = 11;

/** Where the tip stands, seen from its target, and how its tail is turned to point there. */
const SIDES: Record<string, { x: number; y: number; tail: number }> = {
  left: { x: -1, y: 0, tail: 90 },
  right: { x: 1, y: 0, tail: -90 },
  top: { x: 0, y: 1, tail: 0 },
  bottom: { x: 0, y: -1, tail: 180 },
};

/** Puts a tip beside its target, or in the middle of the screen, and keeps it on the screen. */
export function placeTip(tip: vGuideTip, rect: Rect | null, { tipDir, tipOffset }: GuideRow): void {
  const { width, height, center } = mgrDirector;
  const roomier = rect && rect.center.y > center.y ? 'bottom' : 'top';
  const side = SIDES[tipDir] ?? SIDES[roomier];
  const [dx = 0, dy = 0] = tipOffset as number[];
  const middle = rect?.center ?? center;
  const apart = (length = 0, half: number) => (rect ? length / 2 + half + GAP : 0);
  const x = middle.x + dx + side.x * apart(rect?.width, BUBBLE.x);
  const y = middle.y + dy + side.y * apart(rect?.height, BUBBLE.y);
  tip.position = tip.parent!.convertToNodeSpaceAR({
    x: Tools.clampf(x, ROOM.x, width - ROOM.x),
    y: Tools.clampf(y, ROOM.y, height - ROOM.y),
  });
  if (!tip.isResourceLoaded()) return;
  tip.nodeArrow.setPosition(-side.x * (BUBBLE.x + TAIL), -side.y * (BUBBLE.y + TAIL));
  tip.nodeArrow.angle = side.tail;
}
