import { meanwhile, until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map080 } from './map080';

/** Pixels beyond the dropped key at which he notices. The camera soon stays behind, and then only his voice is left. */
const PAST_THE_KEY = 200;

/** The thief blames the unicycle, and the hero his eyes. */
export class BadLosers extends Aside {
  override during(level: map080) {
    const { nodeRole: hero, nodeRoleTemp: thief, nodeKey: key, nodeBoomPos: tacks } = level;
    const isPastTacks = () => level.nodeBike1._nodeRole === thief && thief.x > tacks.x;
    return [
      meanwhile(until(isPastTacks), say(thief, '好车不怕扎！', { at: { x: 0, y: 194 }, hold: 2 })),
      until(() => level._rival._bEnd),
      say(thief, '这破车……\n谁摆前头的？', { hold: 1.6 }),
      until(() => !key.bTake && hero.x > key.node.x + PAST_THE_KEY),
      say(hero, '钥匙掉在后面了！'),
    ];
  }
}
