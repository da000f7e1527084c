import {
  backInOut,
  call,
  delay,
  fadeOut,
  moveBy,
  put,
  repeat,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { middleOf, onRub, puff, Remarks, wobble } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import type { DifferencesLevel, Pair } from '@/stages/differences/kit';
import { blinkCross, WRONG_SOUND } from '@/stages/differences/kit/GameTouchEff';

/** Pixels upwards that take the hat off, and above which the sign rises no more. */
const HAT_PULL = 40;
const SIGN_TOP = 50;
/** The pump's strokes, and the seconds until it can be worked again. */
const PUMP = { strokes: 3, way: 20, seconds: 1.5, burstsAt: 3 };
/** From behind the sign that forbids it. */
const SHAKEN = ['写着请勿摇晃！', '说的是汽水！\n也包括我……', '晕……要吐了……'];

export function addDecoys(level: DifferencesLevel): void {
  liftHats(level, level.pair('nodeMaozi#'));
  liftSigns(level, level.pair('nodePaiZi#'));
  workPumps(level, level.pair('nodeDaQiTong#'));
}

/** It pretends to be nothing, with a cross that isn't counted. */
function liftHats(level: DifferencesLevel, hats: Pair): void {
  hats.onTouch((event, hat) => {
    const start = event.getStartLocation();
    if (event.name !== 'moved') {
      mgrSound.play(WRONG_SOUND);
      blinkCross(level.nodeNo, hat.parent!, start);
    } else if (event.getLocation().y - start.y > HAT_PULL) {
      hats.release();
      hats.run(() => [moveBy(0.3, 0, 50).ease(backInOut), fadeOut(0.3)]);
    }
  });
}

function liftSigns(level: DifferencesLevel, signs: Pair): void {
  const answers = signs.both.map(() => new Remarks(SHAKEN));
  const hedgehogs = level.pair('nodeHedgehog#');
  const complain = () => {
    for (const [side, answer] of answers.entries()) answer.by(hedgehogs.both[side]);
  };
  for (const sign of signs.both) {
    const shake = () => {
      for (const each of signs.both) wobble(each);
    };
    onRub(sign, () => {}, { strokes: Infinity, onStroke: shake });
  }
  signs.onTouch((event) => {
    if (event.name === 'began') return;
    if (event.isClick()) for (const sign of signs.both) wobble(sign);
    const { y } = signs.left;
    const isPeeping = y > SIGN_TOP / 2;
    if (event.isClick() || event.isPull()) {
      if (isPeeping) level.chat(hedgehogs, '看什么看！\n排队！');
      else complain();
    }
    signs.stop();
    if (event.name !== 'moved') signs.run(() => [tweenTo(0.3, { y: 0 })]);
    else if (event.getDeltaY() > 0 && y <= SIGN_TOP) signs.set({ y: y + event.getDeltaY() });
  });
}

/** The third time is once too often for the balloon. */
function workPumps(level: DifferencesLevel, pumps: Pair): void {
  const { strokes, way, seconds } = PUMP;
  const size = pumps.part('balloon').left.scale;
  const balloons = pumps.part('balloon');
  let bClicking = false;
  let worked = 0;
  pumps.onTouch((event) => {
    if (bClicking || (event.name !== 'ended' && event.name !== 'cancelled')) return;
    bClicking = true;
    const stroke = () => seq(moveBy(0.15, 0, -way), moveBy(0.2, 0, way));
    pumps.part('handle').run(() => [repeat(strokes, stroke())]);
    const bBursts = ++worked % PUMP.burstsAt === 0;
    balloons.run((balloon) =>
      bBursts
        ? [
            scaleTo(1, 1.3),
            call(() => puff(balloon, middleOf(balloon))),
            put({ scale: 0 }),
            delay(0.2),
            scaleTo(0.25, size),
          ]
        : [scaleTo(1, 1), delay(0.2), scaleTo(0.25, size)],
    );
    if (bBursts) level.chatAfter(1.1, level.heroes, '嘭！……\n不是我打的！');
    else level.chat(level.heroes, worked % PUMP.burstsAt === 1 ? '再打，再打！' : '要、要爆了……');
    pumps.run(() => [
      delay(seconds),
      call(() => {
        bClicking = false;
      }),
    ]);
  });
}
