import {
  type Action,
  all,
  delay,
  fadeOut,
  jumpTo,
  meanwhile,
  type Node,
  on,
  put,
  scaleTo,
  seq,
} from '@/engine';
import { appear, cutScene, GROUND_Y, play, setBodily, sound, walkTo } from '@/level/kit';
import type { map137 } from './map137';

/** Seconds until the first sets off, between two of them, and that each takes for a hop. */
const PACE = { after: 0.7, apart: 0.35, hop: 0.3 };
/** Pixels of a hop, and its height. */
const HOP = { way: 70, height: 34 };
const HOP_SOUND = 121;
/** The guard's round: after so many seconds, at so many px/s, from where to where, in pixels to the right of the door. */
const ROUND = { after: 1.7, speed: 260, from: 1050, to: 330 };
/** Pixels that the dog keeps behind him. */
const LEASH = 80;

/** Whatever stands there wants to leave the museum as much as he did. Then the guard makes his round. */
export function allLeave(level: map137): void {
  const { nodeDoorEnd: door, nodeGlassKey: key, nodeBaoAn: guard, nodeGou: dog } = level;
  const exhibits = [1, 2, 3, 4].map((number) => level.find(`CC_nodeProp${number}`)!);
  const goOut = (thing: Node, i: number): Action =>
    meanwhile(delay(PACE.after + i * PACE.apart), sound(HOP_SOUND), hopInto(thing, door));
  const walkIn = (who: Node, behind: number, gait?: string) =>
    seq(
      on(who, put({ x: door.x + ROUND.from + behind })),
      walkTo(who, door.x + ROUND.to + behind, { speed: ROUND.speed, gait }),
    );
  for (const exhibit of exhibits) setBodily(exhibit, false);
  key.node.stopAllActions();
  cutScene(
    level,
    ...[key.node, ...exhibits].map(goOut),
    delay(ROUND.after),
    appear(guard, dog),
    all(walkIn(guard, 0), walkIn(dog, LEASH, 'move')),
    play(guard, 'jingxia'),
  );
}

function hopInto(thing: Node, door: Node): Action {
  const hops = Math.max(1, Math.round(Math.abs(thing.x - door.x) / HOP.way));
  return seq(
    on(thing, jumpTo(hops * PACE.hop, door.x, GROUND_Y, HOP.height, hops)),
    on(thing, all(scaleTo(0.25, 0.4), fadeOut(0.25))),
  );
}
