import { meanwhile, until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map061 } from './map061';
import { TOLL } from './Toll';

/** So much small change, and he sees how long it would take. */
const HOPELESS = 20;

export class Despair extends Aside {
  override during({ nodeRole: hero, _role: role, nodeBubbleTarget: toll }: map061) {
    const isHopeless = () => toll._countRedPacket >= HOPELESS && toll._countRedPacket < TOLL;
    return [
      meanwhile(until(isHopeless), say(hero, '这得接到哪年啊……')),
      until(() => !role.bJumpOne),
      say(hero, '急得我一跳再跳！'),
    ];
  }
}
