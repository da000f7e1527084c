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
import { type DifferencesLevel, type Pair, soundOnce, swing } from '@/stages/differences/kit';

const SOUND = { up: 120, down: 121, grass: 220 };
/** Pixels by which the snake looks out of its bush. */
const REARING = 50;
/** From behind the boulder, to who knocks. */
const AT_HOME = ['谁敲门？嘶~', '隔壁也是我，\n别比了！', '再敲，\n我可搬家了！'];

export function addDecoys(level: DifferencesLevel): void {
  flyPlanes(level.pair('nodeChe#'));
  const grapes = level.pair('nodePuTao#');
  grapes.onTouch((event) => {
    if (event.isPull()) level.chat(level.heroes, '拽不动……\n晃晃枝子？');
  });
  grapes.onFirstTap(() => {
    grapes.run((_, side) => [
      swing(-10, 10, -10, 10, -10, 10, 0),
      all(moveBy(0.5, 0, -100), fadeOut(0.5)),
      soundOnce(side, SOUND.grass),
    ]);
    level.chatAfter(1.3, level.heroes, '没接住……\n肯定是酸的！');
  });
}

function flyPlanes(planes: Pair): void {
  const { x, y } = planes.left;
  const flight = () => all(jumpTo(2.5, x + 700, y, 70), rotateTo(2.5, -20));
  planes.run(() => [forever(seq(put({ x, y, angle: 20 }), delay(2), flight(), delay(1)))]);
}

/** @returns makes them look out, as a tap does */
export function wakeSnakes(level: DifferencesLevel, snakes: Pair): () => void {
  const { y } = snakes.left;
  let bBusy = false;
  const rear = () => {
    if (bBusy) return;
    bBusy = true;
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
  };
  let knocks = 0;
  snakes.onTap(() => {
    rear();
    if (level.chat(snakes, AT_HOME[knocks % AT_HOME.length])) knocks++;
  });
  return rear;
}
