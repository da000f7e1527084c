import {
  type Action,
  call,
  clone,
  delay,
  forever,
  moveTo,
  type Node,
  on,
  put,
  scaleTo,
  seq,
  show,
} from '@/engine';

const SIZE = 0.65;
/** Seconds from one post to the other. */
const LEG = 1;

/** A shark comes out of the door and swims to its post. The step ends there; from then on it patrols. */
export function letOutShark(template: Node, door: Node, post: Node, other: Node): Action {
  const shark = template.parent!.addChild(clone(template));
  const leg = (from: Node, to: Node) =>
    seq(put({ scaleX: to.x > from.x ? -SIZE : SIZE }), moveTo(LEG, to.x, to.y));
  return on(
    shark,
    put({ x: door.x, y: door.y + door.height / 2, scale: 0 }),
    show(),
    delay(0.3),
    scaleTo(0.3, SIZE),
    moveTo(0.7, post.x, post.y),
    call(() => shark.runAction(forever(seq(leg(post, other), leg(other, post))))),
  );
}
