import {
  call,
  delay,
  easeIn,
  fadeIn,
  fadeOut,
  meanwhile,
  moveTo,
  type Node,
  on,
  put,
  repeat,
  seq,
  tweenTo,
  until,
} from '@/engine';
import { Aside, animate, appear, GROUND_Y, play, say, sound } from '@/level/kit';
import { react } from '@/sets/audience';
import { type map075, SOUND } from './map075';

/** Who came this way before him has a warning, and then thanks: it clears up as soon as the rascal is down. */
export class Wayfarers extends Aside {
  override during(level: map075) {
    const [victims, blueSky, rainbow] = ['victims', 'blueSky', 'rainbow'].map(
      (name) => level.find(name)!,
    );
    const [first, second] = victims.children;
    const meet = (one: Node) => until(() => level.nodeRole.x > one.x - 130);
    return [
      meet(first),
      say(first, '别抬头……\n不对，快抬头！', { hold: 2 }),
      until(() => level._b_poped),
      delay(0.5),
      meanwhile(react(victims, 'dance')),
      meanwhile(on(blueSky, fadeIn(1))),
      meanwhile(on(rainbow, tweenTo(1, { opacity: 130 }))),
      say(level.nodeRoleTempSpine1, '我自己会下来！', { hold: 1.4 }),
      meet(second),
      say(second, '大侠！签个名！'),
    ];
  }
}

/** Justice does come from the sky: the cloud has a ball or two left for who sat on it. */
export class Payback extends Aside {
  override atWin(level: map075) {
    const { nodeCloud: cloud, nodeRoleTempSpine1: rascal } = level;
    const ball = level.find('payback')!;
    const x = level.nodeDoorEnd.x - 215;
    const hitHim = seq(
      call(() => animate(level.nodeCloudSpine, 'lashi', 'idle')),
      sound(SOUND.drop),
      on(ball, put({ x, y: cloud.y, opacity: 255 }), moveTo(0.3, x, GROUND_Y + 75).ease(easeIn(2))),
      sound(SOUND.thrownOut),
      play(rascal, 'daodi2'),
      on(ball, fadeOut(0.3)),
      delay(1.2),
      play(rascal, 'idle'),
      delay(0.5),
    );
    cloud.setPosition(x, 40);
    rascal.stopAllActions();
    rascal.moveInto(level.nodeItems);
    Object.assign(rascal, { x, y: GROUND_Y, angle: 0 });
    return [play(rascal, 'idle'), appear(ball), repeat(4, hitHim)];
  }
}
