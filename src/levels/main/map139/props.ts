import {
  type Action,
  all,
  call,
  delay,
  destroySelf,
  easeIn,
  fadeOut,
  jumpBy,
  meanwhile,
  type Node,
  on,
  RigidBody,
  rotateTo,
  seq,
  tweenTo,
} from '@/engine';
import { unregisterTouchHandler } from '@/framework';
import { levelOf } from '@/level/bases/levelOf';
import {
  appear,
  type Draggable,
  dragAndDrop,
  GROUND_Y,
  hit,
  lose,
  onTap,
  onTapOrPull,
  pose,
  remark,
  say,
  vanish,
  wobble,
} from '@/level/kit';
import { openClamp } from '@/level/kit/rooms';
import { mgrDirector } from '@/shell/director/mgrDirector';

const CRASH_SOUND = 107;
/** The x between which the ball can be rolled. */
const ROLLS = { left: -350, right: 350 };
const DEGREES_A_PIXEL = -1.8;
/** In front of the quilt in the player's hand. */
const TUFT_Z = 600;

export const makeRollable = (ball: Node): Draggable =>
  dragAndDrop(ball, {
    axis: 'x',
    bounds: ROLLS,
    miss: 'stay',
    onTap: () => remark(levelOf(ball).nodeRole, '圆滚滚的，\n谁踩谁摔跤'),
    onMove: () => (ball.angle = ball.x * DEGREES_A_PIXEL),
  });

export function dropAtTap(shelf: Node, baseball: Node): void {
  onTap(shelf, () => {
    unregisterTouchHandler(shelf);
    openClamp(shelf);
    baseball.getComponent(RigidBody)!.type = 'dynamic';
  });
}

export function openAtTap(wardrobe: Node): void {
  const inside = wardrobe.find('open')!;
  onTap(wardrobe, () => {
    inside.active = !inside.active;
    wobble(wardrobe);
  });
}

/** The first finger brings down no more than the warning. */
export function dropFirst(warning: Node, painting: Node): void {
  onTapOrPull(warning, () => {
    const [board] = warning.children;
    const { nodeRole: hero } = levelOf(painting);
    board.moveInto(painting.parent!);
    warning.active = false;
    wobble(painting);
    board.runAction(tweenTo(0.4, { y: GROUND_Y + 14, angle: 8 }).ease(easeIn(1.5)));
    remark(hero, '好险！再碰一下，\n画就掉下来了', 2);
  });
}

/** That was her favourite picture of herself. */
export function smash(painting: Node, hero: Node): Action[] {
  const [whole, broken] = painting.children;
  return [
    call(() => unregisterTouchHandler(painting)),
    on(painting, ...[10, -10, 10, -10, 10, 0].map((angle) => rotateTo(0.1, angle))),
    on(painting, tweenTo(0.4, { y: -130 + painting.height }).ease(easeIn(1.5))),
    hit(painting, { y: -painting.height / 2, sound: CRASH_SOUND }),
    vanish(whole),
    appear(broken),
    pose(hero, 'jingxia'),
    delay(0.5),
    meanwhile(say(hero, '我完了！', { stays: true })),
    lose(0.5),
  ];
}

/** A tuft of purple flies off her to that side. */
export function shed(girl: Node, side: 1 | -1): void {
  const tuft = girl.parent!.addChild(mgrDirector.createSpriteNode('2d/map139/tuft'));
  Object.assign(tuft, { x: girl.x + side * 20, y: girl.y + 45, zIndex: TUFT_Z });
  const flight = all(jumpBy(0.7, side * 75, -30, 70), rotateTo(0.7, side * -200));
  tuft.runAction(seq(flight, fadeOut(0.4), destroySelf()));
}
