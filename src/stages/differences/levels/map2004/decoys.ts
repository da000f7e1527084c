import {
  all,
  call,
  delay,
  fadeOut,
  forever,
  jumpTo,
  moveBy,
  put,
  rotateTo,
  seq,
  tweenTo,
} from '@/engine';
import { remark } from '@/level/kit';
import { type DifferencesLevel, type Pair, soundOnce, swing } from '@/stages/differences/kit';

const SOUND = { up: 120, down: 121, grass: 220 };
/** Pixels by which the snake looks out of its bush. */
const REARING = 50;

export function addDecoys(level: DifferencesLevel): void {
  flyPlanes(level.pair('nodeChe#'));
  wakeSnakes(level, level.pair('nodeSnake#'));
  const grapes = level.pair('nodePuTao#');
  grapes.onFirstTap(() =>
    grapes.run((_, side) => [
      swing(-10, 10, -10, 10, -10, 10, 0),
      all(moveBy(0.5, 0, -100), fadeOut(0.5)),
      soundOnce(side, SOUND.grass),
      call(() => remark(level.heroes.both[side], '没接住……\n肯定是酸的！')),
    ]),
  );
}

function flyPlanes(planes: Pair): void {
  const { x, y } = planes.left;
  const flight = () => all(jumpTo(2.5, x + 700, y, 70), rotateTo(2.5, -20));
  planes.run(() => [forever(seq(put({ x, y, angle: 20 }), delay(2), flight(), delay(1)))]);
}

function wakeSnakes(level: DifferencesLevel, snakes: Pair): void {
  const { y } = snakes.left;
  let bBusy = false;
  snakes.onTap(() => {
    if (bBusy) return;
    bBusy = true;
    level.chat(snakes, '谁敲门？嘶~');
    snakes.stop();
    snakes.run((_, side) => [
      soundOnce(side, SOUND.up),
      tweenTo(0.3, { y: y + REARING }),
      delay(0.5),
      soundOnce(side, SOUND.down),
      call(() => {
        bBusy = false;
      }),
      tweenTo(0.3, { y }),
    ]);
  });
}
