import {
  all,
  bezierTo,
  call,
  delay,
  type Node,
  scaleBy,
  scaleTo,
  seq,
  tweenBy,
  type Vec2,
} from '@/engine';

/** The next look of a bumped block: hides "spr1" and shows "spr2", and so on while there is one. */
export function changeLook(block: Node): void {
  const looks = block.children.filter((child) => child.name.startsWith('spr'));
  const now = looks.findIndex((look) => look.active);
  if (now < 0 || now + 1 >= looks.length) return;
  looks[now].active = false;
  looks[now + 1].active = true;
}

const topOf = (block: Node): Vec2 =>
  block.convertToWorldSpaceAR({
    x: (0.5 - block.anchorX) * block.width,
    y: (1 - block.anchorY) * block.height,
  });

interface PopOptions {
  /** Pixels that it rises out of the block. */
  rise?: number;
  done?: () => void;
}

/** Something springs out of the top of a bumped block and stays above it. */
export function popOut(block: Node, item: Node, { rise = 60, done }: PopOptions = {}): void {
  item.worldPosition = topOf(block);
  item.scale = 0;
  item.active = true;
  item.runAction(
    seq(
      tweenBy(0.3, { y: rise, scaleX: 1, scaleY: 1 }),
      call(() => done?.()),
    ),
  );
}

interface FlyOptions {
  /** Pixels above the target where it ends, before it sinks in. */
  above?: number;
  /** Scale that it loses while it sinks in; by default all of it, and then it is hidden. */
  shrink?: number;
  /** Pixels by which its way first rises. */
  rise?: number;
  done: () => void;
}

/** Something springs out of a bumped block, flies to a target and goes into it. */
export function popOutTo(block: Node, item: Node, target: Node, flight: FlyOptions): void {
  const fly = call(() => flyInto(item, target, flight));
  popOut(block, item, { done: () => item.runAction(seq(scaleTo(0.2, 1.1), scaleTo(0.2, 1), fly)) });
}

/** Something flies to a target from where it is, and goes into it. */
export function flyInto(
  item: Node,
  target: Node,
  { above = 120, shrink = 1, rise = 0, done }: FlyOptions,
): void {
  const goal = target.worldPosition;
  const end = item.parent!.convertToNodeSpaceAR({ x: goal.x, y: goal.y + above });
  const y = item.y + rise;
  const way = bezierTo(0.5, end.x, y, end.x + 50, (y + end.y) / 2, end.x, end.y);
  const sink = all(tweenBy(0.2, { y: -60 }), scaleBy(0.2, -shrink));
  const arrive = () => {
    if (shrink === 1) item.active = false;
    done();
  };
  item.runAction(seq(way, delay(0.2), sink, call(arrive)));
}
