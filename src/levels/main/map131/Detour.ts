import { destroySelf, fadeOut, type Node, seq } from '@/engine';
import { unregisterTouchHandler } from '@/framework';
import {
  cutScene,
  type DragRules,
  dragAndDrop,
  hopTo,
  onLetGo,
  remark,
  startOver,
} from '@/level/kit';

/** Heights of the label: the lowest to which it is pulled, and the highest at which a passer-by reads it. */
const LOWEST = -50;
const EYE_LEVEL = 30;
/** Pixels that the finger goes before a thing comes along. */
const THRESHOLD = 50;

/** The level's label, which can be pulled down, and the signpost, which has one try to get onto it. */
export class Detour {
  _bBoardAttached = false;
  _bLvDown = false;

  /**
   * @param top the height at which the label rests
   * @param hero has a word on it
   */
  constructor(label: Node, top: number, board: Node, hero: Node) {
    const judge = () => {
      if (this._bBoardAttached && !this._bLvDown) remark(hero, '太高了，它看不见');
    };
    const pulling: DragRules = {
      axis: 'y',
      threshold: THRESHOLD,
      bounds: { bottom: LOWEST, top },
      miss: 'stay',
      onStart: () => (pulling.threshold = 0),
      onMiss: () => {
        this._bLvDown = label.y <= EYE_LEVEL;
        judge();
      },
    };
    dragAndDrop(label, pulling);

    const waste = () => {
      if (this._bBoardAttached || drag.isTouched) return;
      unregisterTouchHandler(board);
      board.runAction(seq(fadeOut(0.3), destroySelf()));
      remark(hero, startOver('路牌一松手就没了……\n重来吧'));
    };
    const attach = () => {
      this._bBoardAttached = true;
      unregisterTouchHandler(board);
      cutScene(label, hopTo(board, label, { height: 0 }));
      judge();
    };
    const drag = dragAndDrop(board, {
      threshold: THRESHOLD,
      targets: [{ at: label, onDrop: attach }],
      miss: 'stay',
    });
    onLetGo(board, waste);
  }

  get isSet(): boolean {
    return this._bBoardAttached && this._bLvDown;
  }
}
