import { destroySelf, fadeOut, type Node, seq } from '@/engine';
import { unregisterTouchHandler } from '@/framework';
import {
  cutScene,
  type DragRules,
  dragAndDrop,
  hopTo,
  hush,
  lineOf,
  remark,
  startOver,
} from '@/level/kit';

/** Heights of the label: the lowest to which it is pulled, and the highest at which a passer-by reads it. */
const LOWEST = -22;
const EYE_LEVEL = 30;
/** Pixels that the finger goes before a thing comes along. */
const THRESHOLD = 50;
const SAYS = {
  tooHigh: '太高了，它看不见',
  stillTooHigh: '还是高，它从不抬头',
  low: '这高度，想看不见都难~',
  wasted: startOver('路牌一松手就没了……\n重来吧'),
};

/** The level's label, which can be pulled down, and the signpost, which has one try to get onto it. */
export class Detour {
  _bBoardAttached = false;
  _bLvDown = false;

  /**
   * @param top the height at which the label rests
   * @param hero has a word on it
   */
  constructor(label: Node, top: number, board: Node, hero: Node) {
    const pulling: DragRules = {
      axis: 'y',
      threshold: THRESHOLD,
      bounds: { bottom: LOWEST, top },
      miss: 'stay',
      onStart: () => {
        pulling.threshold = 0;
        if (lineOf(hero) === SAYS.tooHigh) cutScene(label, hush(hero));
      },
      onMiss: () => {
        this._bLvDown = label.y <= EYE_LEVEL;
        if (this._bBoardAttached) remark(hero, this._bLvDown ? SAYS.low : SAYS.stillTooHigh);
      },
    };
    dragAndDrop(label, pulling);

    const waste = () => {
      unregisterTouchHandler(board);
      board.runAction(seq(fadeOut(0.3), destroySelf()));
      remark(hero, SAYS.wasted);
    };
    const attach = () => {
      this._bBoardAttached = true;
      unregisterTouchHandler(board);
      cutScene(label, hopTo(board, label, { height: 0 }));
      remark(hero, this._bLvDown ? SAYS.low : SAYS.tooHigh);
    };
    dragAndDrop(board, {
      threshold: THRESHOLD,
      targets: [{ at: label, onDrop: attach }],
      miss: 'stay',
      onMiss: waste,
      onTap: waste,
    });
  }

  get isSet(): boolean {
    return this._bBoardAttached && this._bLvDown;
  }
}
