import {
  all,
  call,
  delay,
  easeIn,
  fadeOut,
  jumpTo,
  meanwhile,
  moveTo,
  type Node,
  on,
  put,
  repeat,
  seq,
  until,
} from '@/engine';
import { Aside, animate, appear, GROUND_Y, play, say, sound, walkTo } from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { type map075, SOUND, UNDER_CLOUD } from './map075';

/** Pixels from a victim at which he speaks to the hero. */
const EARSHOT = 130;

/** Who came this way before him has a warning, and then thanks. */
export class Wayfarers extends Aside {
  override during(level: map075) {
    const { nodeRole: hero, nodeRoleTempSpine1: rascal, spriteCloud: cloud } = level;
    const [first, second, , last] = level.nodeVictims.children;
    const at = (one: Node) => until(() => hero.x > one.x - EARSHOT);
    return [
      meanwhile(
        until(() => sceneOf(level).bOver && !level._bEnd),
        say(cloud.node, '中！\n再来一个！', UNDER_CLOUD),
      ),
      meanwhile(at(first), say(first, '别抬头……\n不对，快抬头！', { hold: 2 })),
      until(() => level._b_poped),
      delay(0.5),
      say(rascal, '我自己会下来！', { hold: 1.4 }),
      at(second),
      say(second, '大侠！签个名！'),
      at(last),
      say(last, '终于能收衣服了！'),
    ];
  }
}

/** Seen from the door: from where cloud and rascal come, and where it has caught up with him; px/s. */
const CHASE = { from: -600, to: -215, speed: 270 };
const CLOUD_Y = 40;
/** Pixels above the ground at which a ball meets his head. */
const HEAD = 75;

/** Justice does come from the sky: the cloud has a ball or two left for who sat on it. */
export class Payback extends Aside {
  override atWin(level: map075) {
    const { nodeCloud: cloud, nodeRoleTempSpine1: rascal, nodeDoorEnd: door } = level;
    const [start, x] = [door.x + CHASE.from, door.x + CHASE.to];
    const ball = level.find('payback')!;
    const hitHim = seq(
      call(() => animate(level.nodeCloudSpine, 'lashi', 'idle')),
      sound(SOUND.drop),
      appear(ball),
      on(ball, put({ x, y: CLOUD_Y, scale: 0.9, opacity: 255 })),
      on(ball, moveTo(0.3, x, GROUND_Y + HEAD).ease(easeIn(2))),
      sound(SOUND.thrownOut),
      play(rascal, 'daodi2'),
      meanwhile(on(ball, all(jumpTo(0.5, x - 90, GROUND_Y + 18, 40), fadeOut(0.5)))),
      delay(1.1),
      play(rascal, 'idle'),
      delay(0.5),
    );
    rascal.stopAllActions();
    rascal.moveInto(level.nodeItems);
    return [
      on(cloud, put({ x: start, y: CLOUD_Y })),
      on(rascal, put({ x: start, y: GROUND_Y, angle: 0 })),
      meanwhile(on(cloud, moveTo((x - start) / CHASE.speed + 0.3, x, CLOUD_Y))),
      walkTo(rascal, x, { speed: CHASE.speed }),
      delay(0.5),
      repeat(4, hitHim),
    ];
  }
}
