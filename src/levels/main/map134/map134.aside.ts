import {
  all,
  backOut,
  call,
  delay,
  fadeIn,
  meanwhile,
  moveBy,
  on,
  put,
  rotateBy,
  tweenTo,
  until,
} from '@/engine';
import { GameDoor } from '@/level/components/GameDoor';
import {
  Aside,
  appear,
  GROUND_Y,
  lastWord,
  play,
  say,
  standsAt,
  vanish,
  walkTo,
} from '@/level/kit';
import type { map134 } from './map134';

/** Pixels within which somebody has a word for him. */
const EARSHOT = 220;
/** Pixels from the stairs at which somebody waits who has no board. */
const BESIDE_STAIRS = 140;

/** She lends her parasol and her hat, and looks after them when they fly. */
export class Lender extends Aside {
  override during(level: map134) {
    const { nodeRole: hero, nodeShop: lender, nodeBoss: outside, nodeDoorWorld: door } = level;
    return [
      meanwhile(
        until(() => level._cover === 'board' && standsAt(hero, lender, EARSHOT)),
        say(lender, '这是……\n今年的新款伞？'),
      ),
      until(() => level._cover === 'parasol' || level._cover === 'hat'),
      delay(0.7),
      say(lender, '吹跑了不用赔！'),
      until(() => level.nodeFeng.active),
      delay(0.8),
      call(() => door.getComponent(GameDoor)!.doOpen()),
      appear(outside),
      play(outside, 'jingya'),
      on(outside, put({ opacity: 0 }), fadeIn(0.2)),
      say(outside, '说了不用赔，\n没说不用还啊'),
    ];
  }
}

/** He trusts his umbrella, which the gust takes past the board with him. He comes back on foot. */
export class Colleague extends Aside {
  override during(level: map134) {
    const { nodeRole: hero, nodeDiTieKou: stairs, nodeDoorWorld: door } = level;
    const [colleague, flyer] = [level.find('colleague')!, level.find('flyer')!];
    return [
      until(() => standsAt(hero, colleague, EARSHOT)),
      say(colleague, '风大怕什么？\n我有伞！'),
      until(() => level.nodeFeng.active && level._cover === 'board'),
      appear(flyer),
      on(flyer, all(moveBy(1.5, -1400, 130), rotateBy(1.5, 500))),
      vanish(flyer.find('flyerUmbrella')!),
      on(flyer, put({ x: door.x - 200, y: GROUND_Y, angle: 0 })),
      meanwhile(say(flyer, '等等我！')),
      walkTo(flyer, stairs.x - BESIDE_STAIRS, { speed: 480, gait: 'run' }),
    ];
  }

  /** The hero looks out of the stairs once more: dry. His board leans outside. */
  override atWin(level: map134) {
    const { nodeRole: hero, nodeDiTieKou: stairs, nodeZuoBan: board } = level;
    const flyer = level.find('flyer')!;
    return [
      call(() => board.moveInto(level.nodeSanLayer)),
      on(board, put({ x: stairs.x - 62, y: GROUND_Y + 104, angle: 78 })),
      vanish(flyer.find('flyerUmbrella')!),
      on(flyer, put({ x: stairs.x - BESIDE_STAIRS, y: GROUND_Y, angle: 0 })),
      play(flyer, 'idle'),
      on(hero, put({ x: stairs.x + 45 }), tweenTo(0.6, { y: GROUND_Y + 28 }).ease(backOut)),
      play(hero, 'dance'),
      lastWord(flyer, '分我一半？'),
    ];
  }
}
