import { backOut, call, delay, forever, type Node, rotateTo, scaleTo, seq } from '@/engine';

const popUp = () => scaleTo(0.2, 1).ease(backOut);

/** The moon and the stars around the logo come out, and go on rocking and twinkling. */
export function lightSky(moon: Node, star1: Node, star2: Node): void {
  moon.runAction(seq(popUp(), call(rock)));
  star1.runAction(seq(delay(0.1), popUp(), call(twinkle)));
  star2.runAction(seq(delay(0.2), popUp(), delay(0.4), call(twinkle)));
}

function rock(moon: Node): void {
  moon.runAction(forever(seq(rotateTo(1, 10), rotateTo(1, -10))));
}

function twinkle(star: Node): void {
  star.runAction(forever(seq(scaleTo(0.5, 1.1), scaleTo(0.5, 1))));
}
