import {
  type Action,
  all,
  call,
  delay,
  fadeIn,
  fadeOut,
  forever,
  meanwhile,
  moveBy,
  type Node,
  on,
  put,
  seq,
} from '@/engine';
import { Tools } from '@/framework';
import { appear, sound, vanish } from '@/level/kit';
import { ignite, putOut } from '@/level/kit/fire';
import type { map133 } from './map133';

/** Pixels by which the extinguisher comes down. */
const DROP = 340;
const SOUND = { fire: 123, water: 261, short: 222 };

/** No open fire in the office: it is put out within two seconds, and a running computer with it. */
export function makeFire(level: map133): Action[] {
  const { nodeMieHuo: extinguisher, nodeShui: water, nodeCampfire, nodeWetLogs } = level;
  const [flame, logs] = nodeCampfire.children;
  return [
    call(() => ignite(flame, 1, SOUND.fire)),
    on(extinguisher, moveBy(1, 0, -DROP)),
    appear(water),
    sound(SOUND.water),
    delay(1),
    vanish(water, logs),
    appear(nodeWetLogs),
    call(() => putOut(flame)),
    meanwhile(on(extinguisher, moveBy(0.3, 0, DROP))),
  ];
}

export const shortOut = ({ nodeOn: screen, nodeLine1: smoke }: map133): Action[] => [
  sound(SOUND.short),
  vanish(screen),
  appear(smoke),
  playMaoYan(smoke),
];

function playMaoYan(smoke: Node): Action {
  const puff = all(moveBy(1.2, 0, Tools.random(30, 40)), seq(fadeIn(0.6), fadeOut(0.6)));
  return on(smoke, forever(seq(put({ y: smoke.y }), puff, delay(1))));
}
