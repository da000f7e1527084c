import { Mask, type Node, type Vec2 } from '@/engine';
import { Tools } from '@/framework';
import { liftBody } from '@/level/touch/liftBody';
import type { Pair } from './Pair';

/** Each hook is given the node that the finger has. */
interface Dragging {
  /** Asked when the finger comes down. */
  when?: () => unknown;
  /** What goes with the finger in place of what it touches. */
  carried?: Pair;
  /** Height in the picture above which all of it stays. */
  floor?: number;
  onStart?: () => void;
  onMove?: (node: Node) => void;
  onDrop?: (node: Node) => void;
}

/** One finger at a time carries a thing about its picture, and the twin goes along. Bodies weigh nothing meanwhile. */
export function dragTogether(handles: Pair, rules: Dragging = {}): void {
  const carried = rules.carried ?? handles;
  let hold: { finger: number; grip: Vec2; putDown: (() => void)[] } | null = null;

  handles.onTouch((event, handle) => {
    const node = carried.beside(handles, handle);
    const at = event.getLocationIn(node.parent!);
    if (event.name === 'began' && !hold && (!rules.when || rules.when())) {
      carried.stop();
      rules.onStart?.();
      const putDown = carried.both.map((each) => liftBody(each, true));
      hold = { finger: event.id, grip: { x: node.x - at.x, y: node.y - at.y }, putDown };
    }
    if (event.id !== hold?.finger || event.name === 'began') return;
    if (event.name === 'moved') {
      node.setPosition(at.x + hold.grip.x, at.y + hold.grip.y);
      keepInPicture(node, rules.floor);
      carried.union(node).position = node.position;
      rules.onMove?.(node);
      return;
    }
    for (const giveWeight of hold.putDown) giveWeight();
    hold = null;
    rules.onDrop?.(node);
  });
}

/** What left its picture could never be fetched back. */
function keepInPicture(node: Node, floor?: number): void {
  const picture = pictureOf(node);
  const room = picture.getOwnBoxToWorld();
  const box = node.getOwnBoxToWorld();
  const bottom = floor === undefined ? room.yMin : picture.worldPosition.y + floor;
  node.x += Tools.clampf(0, room.xMin - box.xMin, room.xMax - box.xMax);
  node.y += Tools.clampf(0, bottom - box.yMin, room.yMax - box.yMax);
}

const pictureOf = (node: Node): Node => (node.getComponent(Mask) ? node : pictureOf(node.parent!));
