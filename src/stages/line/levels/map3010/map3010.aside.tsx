/*
 * Keeps a row of boards out of sight and raises them with marks once the hero has either fallen or
 * won. Jury places one board for each x, and Verdict, sitting on the same node, finds them there
 * as its children.
 */
import { all, backOut, call, Label, later, moveTo, on, seq, until } from '@/engine';
import { Aside, lastWord, nearestShark, Sign, sharksOf } from '@/level/kit';
import type { map3010 } from './map3010';

/** Heights of their boards: out of sight, and held up. */
const DEEP = -420;
const HELD_UP = -250;
/** Below this y they have got him. */
const SNAPPED = -225;

const ABOVE_HIS_BOARD = { at: { x: 0, y: 130 } };

/** The sharks judge what they see, and whom they taste. */
export const Jury = ({ places }: { places: number[] }) => (
  <node name="jury">
    {places.map((x) => (
      <node x={x} y={DEEP} scale={1.5}>
        <Sign x={0} y={0} text="0" />
      </node>
    ))}
    <Verdict />
  </node>
);

class Verdict extends Aside {
  /**
   * Marks go to boards by index, so there may be no more marks than places.
   */
  private _holdUp(marks: string[]) {
    const raise = marks.map((mark, i) => {
      const board = this.node.children[i];
      return seq(
        call(() => void (board.getComponentInChildren(Label)!.text = mark)),
        on(board, moveTo(0.25, board.x, HELD_UP).ease(backOut)),
      );
    });
    return all(...raise);
  }

  override during(level: map3010) {
    const { nodeRole: hero } = level;
    const judge = () => {
      const sharks = sharksOf(level.find('CC_nodeSharks'));
      const eater = nearestShark(sharks, hero);
      return this._holdUp(sharks.map((shark) => (shark === eater ? '好吃' : '0')));
    };
    // The judging is put off until he has fallen, because the nearest shark is known only then.
    return [until(() => hero.y < SNAPPED), later(judge)];
  }

  override atWin(level: map3010) {
    const meanest = sharksOf(level.find('CC_nodeSharks')).at(-1)!;
    // Three marks are fixed here, so at least three boards must exist.
    return [
      this._holdUp(['10', '10', '9.9']),
      lastWord(meanest, '扣0.1分：没掉下来', ABOVE_HIS_BOARD),
    ];
  }
}
