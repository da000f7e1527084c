import {
  type Action,
  all,
  backOut,
  delay,
  destroySelf,
  fadeOut,
  moveTo,
  Node,
  put,
  quadIn,
  repeat,
  rotateTo,
  Sprite,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { ITEM } from '../items';
import type { PuzzlePiece } from '../table/PuzzlePiece';

/** Places count from the middle of the picture that is worked on, at 64 pixels a cell. */
type Work = (seconds: number) => Action;

/** Of the box's screws, as its figure has them; it takes 0.6 s over each. */
const SCREWS = [-78, -26, 26, 78];

const chop: Work = (seconds) =>
  seq(
    put({ x: 40, y: 110, angle: -130 }),
    tweenTo(0.25 * seconds, { x: 0, y: -10, angle: -80 }).ease(quadIn),
  );

const snip: Work = (seconds) =>
  seq(
    put({ x: 110, y: -41, angle: -90 }),
    all(
      moveTo(seconds, -70, -41),
      repeat(3, seq(scaleTo(seconds / 6, 0.5, 1), scaleTo(seconds / 6, 1.2, 1))),
    ),
  );

const twist: Work = () =>
  seq(
    put({ x: SCREWS[0], scale: 0.8 }),
    ...SCREWS.flatMap((x) => [
      moveTo(0.1, x, 6),
      repeat(2, seq(scaleTo(0.125, 0.4, 0.8), scaleTo(0.125, 0.8))),
    ]),
    fadeOut(0.2),
  );

const sip: Work = () =>
  seq(
    tweenTo(0.25, { x: 44, y: -26, angle: 50, scale: 0.5 }),
    repeat(3, seq(rotateTo(0.12, 66), rotateTo(0.12, 50))),
    tweenTo(0.2, { x: 48, y: -40, angle: 0, scaleX: 0.3 }),
  );

const nibble: Work = (seconds) =>
  seq(
    tweenTo(0.1, { x: 34, y: -14, scale: 0.8 }),
    ...[0.6, 0.35, 0].flatMap((left) => [delay(seconds / 5), scaleTo(0.06, left).ease(backOut)]),
  );

const melt: Work = (seconds) => tweenTo(seconds, { y: -50, scaleX: 1.1, scaleY: 0.1 }).ease(quadIn);

const sinkIn: Work = (seconds) => scaleTo(seconds, 0).ease(quadIn);

const WORK: Partial<Record<number, Work>> = {
  [ITEM.knife]: chop,
  [ITEM.scissors]: snip,
  [ITEM.screwdriver]: twist,
  [ITEM.cola]: sip,
  [ITEM.doughnut]: nibble,
  [ITEM.slice]: nibble,
  [ITEM.hotDog]: nibble,
  [ITEM.ice]: melt,
};

/** While a piece is hidden by its rule, a double of its picture does the work on the other one. */
export function showHandiwork(piece: PuzzlePiece, other: PuzzlePiece, seconds: number): void {
  const itemId = piece.itemId === ITEM.screw ? ITEM.screwdriver : piece.itemId;
  const double = other.look.picture.addChild(new Node('double'));
  double.addComponent(Sprite, { path: mgrCfg.get_from_puzzle_item_db(itemId)!.resource });
  double.runAction((WORK[itemId] ?? sinkIn)(seconds));
  double.runAction(seq(delay(seconds), destroySelf()));
}
