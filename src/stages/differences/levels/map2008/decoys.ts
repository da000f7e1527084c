import { backInOut, call, delay, fadeOut, moveBy, repeat, scaleTo, seq, tweenTo } from '@/engine';
import { mgrSound } from '@/shell/sound/mgrSound';
import type { DifferencesLevel, Pair } from '@/stages/differences/kit';
import { blinkCross, WRONG_SOUND } from '@/stages/differences/kit/GameTouchEff';

/** Pixels upwards that take the hat off, and above which the sign rises no more. */
const HAT_PULL = 40;
const SIGN_TOP = 50;
/** The pump's strokes, and the seconds until it can be worked again. */
const PUMP = { strokes: 3, way: 20, seconds: 1.5 };

export function addDecoys(level: DifferencesLevel): void {
  liftHats(level, level.pair('nodeMaozi#'));
  liftSigns(level, level.pair('nodePaiZi#'));
  workPumps(level.pair('nodeDaQiTong#'));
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
  signs.onTouch((event) => {
    if (event.name === 'began') return;
    if (event.name === 'ended') level.chat(level.pair('nodeHedgehog#'), '看什么看！\n排队！');
    const { y } = signs.left;
    signs.stop();
    if (event.name !== 'moved') signs.run(() => [tweenTo(0.3, { y: 0 })]);
    else if (event.getDeltaY() > 0 && y <= SIGN_TOP) signs.set({ y: y + event.getDeltaY() });
  });
}

function workPumps(pumps: Pair): void {
  const { strokes, way, seconds } = PUMP;
  const size = pumps.part('balloon').left.scale;
  let bClicking = false;
  pumps.onTap(() => {
    if (bClicking) return;
    bClicking = true;
    const stroke = () => seq(moveBy(0.15, 0, -way), moveBy(0.2, 0, way));
    pumps.part('handle').run(() => [repeat(strokes, stroke())]);
    pumps.part('balloon').run(() => [scaleTo(1, 1), delay(0.2), scaleTo(0.25, size)]);
    pumps.run(() => [
      delay(seconds),
      call(() => {
        bClicking = false;
      }),
    ]);
  });
}
