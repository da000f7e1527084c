import { call, delay, meanwhile, moveTo, on, put, quadOut, until } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import {
  Aside,
  appear,
  GROUND_Y,
  Picture,
  remark,
  say,
  sound,
  vanish,
  whenever,
} from '@/level/kit';

const BITE_SOUND = 221;
/** Where the cloud comes to the door in the end, and pixels that the rest comes nearer at each bite. */
const AT_DOOR = { x: -118, y: 82 };
const NEARER = 34;

/** What the cloud is made of shows when he stands beside it in his doorway. */
export const CandyFloss = () => (
  <>
    {[1, 2, 3].map((bites) => (
      <Picture
        name={`bitten${bites}`}
        path={`2d/map003/bitten${bites}`}
        anchorY={1}
        active={false}
      />
    ))}
    <CloudAndMisses />
  </>
);

class CloudAndMisses extends Aside {
  override during(level: mapBase) {
    const { nodeRole: hero, _role: role } = level;
    const [cloud, island] = [level.find('drag')!, level.find('platform')!];
    const isTooLow = () =>
      role.bFalling && hero.x > 0 && hero.y > GROUND_Y + 100 && hero.y < island.y;
    return [
      meanwhile(delay(9), say(cloud, '我很结实的哦~', { hold: 3, below: true })),
      whenever(
        isTooLow,
        until(() => role.bOnFeet),
        call(() => hero.y < -60 && remark(hero, '就差一根呆毛！')),
      ),
    ];
  }

  override atWin(level: mapBase) {
    const [cloud, door] = [level.find('drag')!, level.find('CC_nodeDoorEnd')!];
    const bites = [1, 2, 3].map((n) => level.find(`bitten${n}`)!);
    const [x, y] = [door.x + AT_DOOR.x, door.y + AT_DOOR.y];
    return [
      on(cloud, moveTo(0.7, x, y).ease(quadOut), delay(0.3)),
      ...bites.flatMap((left, i) => [
        vanish(bites[i - 1] ?? cloud),
        on(left, put({ x: x + i * NEARER, y: y + 16 })),
        appear(left),
        sound(BITE_SOUND),
        delay(0.6),
      ]),
    ];
  }
}
