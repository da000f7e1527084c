import { meanwhile, until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map061 } from './map061';
import { TOLL } from './Toll';

/** So much small change, and he sees how long it would take. */
const HOPELESS = 20;

/** What the robbed and the robber of a god have to say. */
export class Victims extends Aside {
  override during(level: map061) {
    const { nodeRole: hero, _role: role, nodeBubbleTarget: toll } = level;
    const isHopeless = () => toll._countRedPacket >= HOPELESS && toll._countRedPacket < TOLL;
    return [
      meanwhile(until(isHopeless), say(hero, '这得接到哪年啊……')),
      meanwhile(
        until(() => level.nodeBigGold.active),
        say(level.nodeMammon.node, '哎哟，我的腰！', { hold: 1.5, toThe: 'left' }),
      ),
      until(() => !role.bJumpOne),
      say(hero, '急得我一跳再跳！'),
    ];
  }
}
