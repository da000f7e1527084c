import {
  type Action,
  all,
  call,
  delay,
  forever,
  jumpTo,
  meanwhile,
  moveBy,
  moveTo,
  on,
  put,
  rotateBy,
  rotateTo,
  seq,
  tweenTo,
  until,
} from '@/engine';
import { Aside, appear, type CutScene, cutScene, GROUND_Y, say, sound, vanish } from '@/level/kit';
import { type CrossingLevel, SignalState } from '@/sets/crossing';

/** Pixels from the middle to beyond the edges. */
const AWAY = 800;

/** They take no notice of any light. */
const ducks = (level: CrossingLevel): Action[] => [
  appear(level.find('ducks')!),
  meanwhile(on(level.find('ducks')!, put({ x: -AWAY }), tweenTo(8, { x: AWAY }))),
  delay(0.9),
  say(level.find('mother')!, '嘎！跟我走~', { toThe: 'right' }),
  say(level.nodeGuard, '有翅膀的，\n不归我管。'),
];

/** It rolls to where a child's song has every found coin go. */
const coin = (level: CrossingLevel): Action[] => {
  const [money, hero, guard] = [level.find('coin')!, level.nodeRole, level.nodeGuard];
  const y = GROUND_Y + 20;
  return [
    appear(money),
    on(money, put({ x: hero.x + 15, y: y + 30 }), jumpTo(0.35, hero.x + 55, y, 40)),
    sound(108),
    meanwhile(say(hero, '我的一分钱！')),
    on(money, all(moveTo(1.2, guard.x - 45, y), rotateBy(1.2, -720))),
    vanish(money),
    say(guard, '别急，\n绿灯再来拿！'),
  ];
};

const butterfly = (level: CrossingLevel): Action[] => {
  const [guest, hero] = [level.find('butterfly')!, level.nodeRole];
  return [
    appear(guest),
    on(guest, put({ x: hero.x + 220, y: 120 }), moveTo(0.8, hero.x, GROUND_Y + 96)),
    meanwhile(say(hero, '好痒……', { at: { x: 0, y: 125 } })),
    delay(0.5),
    meanwhile(say(level.nodeGuard, '忍住！\n不许挠！')),
    delay(0.6),
    on(guest, moveBy(1, 160, 400)),
  ];
};

/** Something comes by at each red light that makes it hard to stand still. */
export class Temptations extends Aside {
  override during(level: CrossingLevel) {
    const isRed = () => level._signalState === SignalState.red;
    const isOver = () => level._bFall || level.wayToKerb < 0;
    const turns = [ducks, coin, butterfly].flatMap((tempt) => {
      let scene: CutScene;
      return [
        until(() => isRed() && !isOver()),
        delay(0.35),
        call(() => void (scene = cutScene(level, ...tempt(level)))),
        until(() => isOver() || !scene.isPlaying),
        call(() => scene.isPlaying && scene.stop()),
        until(() => !isRed()),
      ];
    });
    return [
      meanwhile(
        until(() => level._bFall),
        ...this._flyOn(level),
      ),
      forever(seq(...turns)),
    ];
  }

  /** The ducks, where the road was. */
  private _flyOn(level: CrossingLevel): Action[] {
    const beat = () => forever(seq(rotateTo(0.08, -70), rotateTo(0.08, 10)));
    const family = level.find('ducks')!.children;
    return [
      ...family.map((duck) => call(() => duck.find('wing')!.runAction(beat()))),
      delay(0.4),
      say(level.find('mother')!, '嘎？\n你不会飞呀？', { stays: true, toThe: 'left' }),
    ];
  }
}

/** He has stood under these lamps all day. */
export class GuardOnDuty extends Aside {
  override during({ nodeGuard: guard }: CrossingLevel) {
    return [delay(0.6), say(guard, '今天的云真低呀~')];
  }
}
