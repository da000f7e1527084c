import {
  type Action,
  all,
  call,
  fadeOut,
  jumpBy,
  jumpTo,
  meanwhile,
  moveTo,
  type Node,
  on,
  put,
  quadIn,
  repeat,
  rotateTo,
  scaleTo,
  seq,
  until,
} from '@/engine';
import {
  Aside,
  appear,
  cutScene,
  hit,
  middleOf,
  onTapOrPull,
  play,
  puff,
  say,
  sound,
  splash,
  stageOf,
  vanish,
} from '@/level/kit';
import { FAR_BANK, RIVER } from './layout';
import type { map128 } from './map128';

const SOUND = { drum: 107, duck: 183 };
/** From the middle of the boat to its prow. */
const PROW = 200;
/** The drum's skin, above its foot. */
const SKIN = 76;

const overboard = (thing: Node, way: Action): Action[] => [
  on(thing, way),
  call(() => splash(thing)),
  vanish(thing),
];

/** When it reaches the bank it is knocked off the boat, and comes down so many pixels inland. */
const breakOff = (part: Node, inland: number, angle: number): Action[] => [
  until(() => stageOf(part).convertToNodeSpaceAR(part.worldPosition).x > RIVER.to - 20),
  call(() => puff(part, middleOf(part), SOUND.drum, 1.3)),
  call(() => part.moveInto(stageOf(part))),
  on(part, all(jumpTo(0.8, RIVER.to + inland, FAR_BANK + 22, 220), rotateTo(0.8, angle))),
];

/** The boat wins the dragon boat race, in pieces. */
export class Race extends Aside {
  override during(level: map128) {
    const { nodeRole: hero, nodeStern, nodeFigurehead, nodeFan, nodeBoatman } = level;
    onTapOrPull(level.nodeAnchor, () => cutScene(level, ...this._dropAnchor(level)));
    return [
      meanwhile(...this._ram(level, 'duck', 'quack', SOUND.duck)),
      meanwhile(...this._ram(level, 'drum', 'boom', SOUND.drum)),
      meanwhile(...breakOff(nodeStern, 60, -460)),
      meanwhile(
        until(() => hero.y < RIVER.y),
        say(hero, '没刹车就算了，\n倒车也没有？！'),
      ),
      ...breakOff(nodeFigurehead, 500, -440),
      play(nodeFan, 'jingxia'),
      play(nodeBoatman, 'angry'),
      until(() => hero.x > RIVER.to),
      say(nodeBoatman, '第一名！赔船！', { stays: true }),
    ];
  }

  /** 鼓响，人飞！ The drum finds the one who said so. */
  override atWin(level: map128) {
    const [man, drum] = [level.nodeBoatman, level.find('drum')!];
    return [
      call(() => drum.moveInto(man.parent!)),
      appear(drum),
      on(drum, put({ x: man.x, y: 420, angle: 0 }), moveTo(0.5, man.x, 0).ease(quadIn)),
      on(man, put({ y: SKIN })),
      play(man, 'jingxia'),
      repeat(6, seq(sound(SOUND.drum), on(man, jumpBy(0.8, 0, 0, 85)))),
    ];
  }

  /** One of them is a drum, and the bank is near. */
  private _ram(level: map128, name: string, noise: string, soundId: number): Action[] {
    const [buoy, word] = [level.find(name)!, level.find(noise)!];
    return [
      until(() => level.nodeBoad.node.x > buoy.x - PROW),
      hit(buoy, { sound: soundId }),
      appear(word),
      meanwhile(on(word, put({ scale: 0.3 }), scaleTo(0.15, 1.2), fadeOut(0.8))),
      ...overboard(buoy, all(jumpBy(0.9, 150, -140, 190), rotateTo(0.9, -400))),
    ];
  }

  /** 这船没有刹车！ */
  private _dropAnchor({ nodeAnchor: anchor, nodeDragon, nodeRole: hero }: map128): Action[] {
    return [
      call(() => anchor.moveInto(nodeDragon.parent!)),
      ...overboard(anchor, all(jumpBy(0.6, -60, -150, 120), rotateTo(0.6, 200))),
      say(hero, '锚是扔下去了……\n绳子没系！', { hold: 1.2 }),
    ];
  }
}
