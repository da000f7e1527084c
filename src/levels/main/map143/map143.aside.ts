import { call, jumpBy, on, put, until } from '@/engine';
import { Aside, hopTo, lastWord, pose, say } from '@/level/kit';
import { BEYOND_TOWER, DECK } from './Feeder';
import type { map143 } from './map143';

/** With each floor that he sends. The eighth he would rather have kept. */
const WORDS = ['999层，慢慢跳！', '', '钥匙我藏好了', '', '', '尝尝这个！', '', '哎呀，拿错了！'];
/** Where he climbs up at last: beside his saucer, from below the card. */
const RETURN = { x: DECK.from + 262, from: -190 };

/** The owner of the saucer gloats, and then takes the long way. */
export class Owner extends Aside {
  override during(level: map143) {
    const { nodePlatform: feeder, nodeRoleHei: owner, nodeRole: hero, nodeCamera: camera } = level;
    const hasFallenShort = () => !camera.enabled && hero.x > BEYOND_TOWER;
    return [
      ...WORDS.flatMap((line) => [
        until(() => !!feeder.currProp),
        ...(line ? [say(owner, line)] : []),
        until(() => !feeder.currProp),
      ]),
      say(owner, '我的钥匙！'),
      until(hasFallenShort),
      say(owner, '急什么？\n我还没靠近呢！'),
    ];
  }

  override atWin({ nodePlatform, nodeRoleHei: owner, nodeSeat: seat }: map143) {
    const platform = nodePlatform.node;
    return [
      call(() => owner.moveInto(platform)),
      on(owner, put({ x: RETURN.x, y: RETURN.from })),
      hopTo(owner, platform, { x: RETURN.x, y: DECK.height, seconds: 0.5 }),
      pose(owner, 'vertigo'),
      say(owner, '我爬了999层！', { hold: 1.5, at: { x: -4, y: 62 }, onCard: true }),
      pose(owner, 'idle'),
      hopTo(owner, seat),
      on(seat.parent!, jumpBy(0.25, 0, 0, 24)),
      lastWord(owner, '……没油了？！'),
    ];
  }
}
