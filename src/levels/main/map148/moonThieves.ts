import {
  type Action,
  all,
  backOut,
  call,
  delay,
  easeIn,
  fadeOut,
  jumpTo,
  meanwhile,
  moveBy,
  type Node,
  on,
  put,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { face, GROUND_Y, knockDown, play, say, sound, vanish, walkTo } from '@/level/kit';

/** Of his feet, when he hangs before the moon. */
const HANGING = 108;
const SOUND = { chop: 203, spikes: 173 };

export interface SkyNodes {
  nodeMoon: Node;
  nodeUFO: Node;
  nodeRoleBlack: Node;
  nodeYun: Node;
  nodeShenZi: Node;
}

/** He comes down his rope and holds a cloud before the moon. */
export const onBlackRoleGoIn = ({ nodeRoleBlack, nodeShenZi }: SkyNodes): Action =>
  all(
    ...[nodeRoleBlack, nodeShenZi].map((node) =>
      on(node, tweenTo(0.6, { y: HANGING }).ease(backOut)),
    ),
  );

export const cutRope = ({ nodeShenZi: rope }: SkyNodes, knife: Node): Action =>
  seq(
    sound(SOUND.chop),
    on(knife, put({ x: rope.x + 50, y: rope.y + 110, angle: 0 }), moveBy(0.4, -200, 0)),
    meanwhile(on(rope.getChildByName('two')!, all(moveBy(1, 0, -100), fadeOut(1)))),
    meanwhile(on(knife, tweenTo(1, { y: GROUND_Y - 4 }).ease(easeIn(1.5)))),
  );

const fall = ({ nodeRoleBlack: figure, nodeYun: cloud }: SkyNodes, y: number): Action =>
  seq(
    play(figure, 'falling'),
    on(figure, tweenTo(1, { y }).ease(easeIn(2))),
    call(() => cloud.moveInto(figure.parent!)),
    meanwhile(on(cloud, all(moveBy(0.4, 120, 40), fadeOut(0.4)))),
  );

export const fallOnSpikes = (sky: SkyNodes): Action =>
  seq(fall(sky, GROUND_Y + 30), knockDown(sky.nodeRoleBlack, { sound: SOUND.spikes }));

export const walkOff = (sky: SkyNodes): Action => {
  const { nodeRoleBlack: figure } = sky;
  return seq(
    fall(sky, GROUND_Y),
    play(figure, 'idle'),
    face(figure, 'right'),
    meanwhile(say(figure, '嘿，不疼！')),
    delay(0.5),
    walkTo(figure, figure.x + 400, { seconds: 1, gait: 'run' }),
    vanish(figure),
  );
};

export const onUFOGoIn = ({ nodeUFO: ufo, nodeMoon: moon }: SkyNodes): Action =>
  seq(
    play(ufo, 'move'),
    on(ufo, all(jumpTo(2, moon.x, moon.y + 20, -50), scaleTo(2, 1))),
    call(() => moon.moveInto(ufo)),
    on(ufo, moveBy(1.5, -200, 400)),
  );
