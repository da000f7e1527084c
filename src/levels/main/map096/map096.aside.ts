import { delay, meanwhile, until } from '@/engine';
import {
  Aside,
  face,
  GROUND_Y,
  hush,
  lastWord,
  play,
  say,
  standsAt,
  walkTo,
  whenever,
} from '@/level/kit';
import type { map096 } from './map096';

/** There the words leave the risen lid in sight. */
const BESIDE_SHAFT = { at: { x: 60, y: 50 }, toThe: 'right' } as const;
/** Pixels by which the lid has to rise until he fits under it. */
const HEADROOM = 184;

/** Whoever works the traps is heard from under the red switch, until somebody comes down to him. */
export class Operator extends Aside {
  override during(level: map096) {
    const { nodeRole: hero, nodeGround2: lid, nodeMovePlatform1: board } = level;
    const [voice, operator] = [level.find('voice')!, level.find('operator')!];
    const isAjar = () => lid.y > GROUND_Y && lid.y < GROUND_Y + HEADROOM && hero.y < lid.y;
    return [
      meanwhile(whenever(() => level.nodeDoorFalse.y < 300, say(voice, '门在天上，快跳呀'))),
      meanwhile(whenever(() => board.sensor, say(voice, '上当啦！'))),
      meanwhile(
        until(() => hero.y > 200),
        say(voice, '一路顺风~'),
      ),
      meanwhile(
        whenever(
          () => level.nodeBlockParent.children.length > 0,
          delay(0.15),
          say(hero, '透心凉！'),
        ),
      ),
      meanwhile(whenever(() => isAjar() && standsAt(hero, lid, 106), say(hero, '哎哟，我的头！'))),
      until(() => lid.y > GROUND_Y + 100),
      hush(hero),
      meanwhile(say(voice, '哎！谁掀我屋顶？', BESIDE_SHAFT)),
      until(() => level._bMoveCamera),
      hush(voice),
      delay(0.7),
      face(operator, 'right'),
      play(operator, 'jingxia'),
      say(operator, '你、你怎么\n下来了！', { hold: 2 }),
    ];
  }

  /** What was under the button comes to be introduced. */
  override atWin(level: map096) {
    const operator = level.find('operator')!;
    return [
      walkTo(operator, level.nodeRole.x + 130, { speed: 450 }),
      lastWord(operator, '秘密就是我！\n帮我保密啊', { at: { x: 34, y: 76 }, toThe: 'right' }),
    ];
  }
}
