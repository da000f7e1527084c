import { call, delay, meanwhile, moveTo, on, put, quadOut, until } from '@/engine';
import { Aside, appear, play, say, vanish, whenever, wobble } from '@/level/kit';
import type { map103 } from './map103';

const BOING_SOUND = 141;
/** Where the gunman hovers in the end, from the exit's foot, and where he comes from. */
const BESIDE_EXIT = { x: 165, below: -300, above: -50 };

/** The gunman thinks little of thin skins. Who can't shoot them down takes a balloon himself. */
export class Gunman extends Aside {
  override during(level: map103) {
    const { nodeRole: hero, nodeRoleMonster: gunman, nodeQt: pump } = level;
    const isLifted = () => level._heldBalloon()?._DqCount === 2;
    const isShotAt = () => !!level.find('nodeBullet');
    return [
      meanwhile(
        whenever(
          isLifted,
          until(() => !isLifted()),
          say(gunman, '皮这么薄，\n还想上天？'),
        ),
      ),
      until(() => level._DqCount === 1),
      delay(0.8),
      meanwhile(say(pump.worker, '才半饱……')),
      until(() => level._DqCount === 2 && isShotAt()),
      until(() => !isShotAt()),
      call(() => wobble(hero, BOING_SOUND)),
      meanwhile(say(hero, '噗~好痒！')),
      play(gunman, 'jingya', 'qiang_idle'),
      say(gunman, '这气球……\n皮也太厚了！'),
    ];
  }

  override atWin(level: map103) {
    const [gunman, exit] = [level.nodeRoleMonster, level.find('CC_nodeDoorEnd')!];
    const { x, below, above } = BESIDE_EXIT;
    return [
      on(gunman, put({ x: exit.x + x, y: exit.y + below })),
      vanish(level.find('gun')!),
      appear(level.find('ownBalloon')!),
      play(gunman, 'zhuaqiqiu'),
      on(gunman, moveTo(1.6, exit.x + x, exit.y + above).ease(quadOut)),
    ];
  }
}
