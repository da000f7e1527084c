import { backOut, Component, color, Label, put, scaleTo, seq } from '@/engine';
import { GROUND_Y, Lively, Picture } from '@/level/kit';

export const FULL_MARKS = 10;

/** The cards that the fans hold up. */
export class Marks extends Component {
  score = 0;

  show(score: number): void {
    this.score = score;
    for (const card of this.node.children) {
      card.getComponentInChildren(Label)!.text = String(score);
      card.stopAllActions();
      card.runAction(seq(put({ scale: 0.6 }), scaleTo(0.3, 1).ease(backOut)));
    }
  }
}

/** Goes behind the fans, one card at each x. */
export const Jury = ({ at }: { at: number[] }) => (
  <node name="CC_nodeMarks">
    <Marks />
    {at.map((x) => (
      <node x={x} y={GROUND_Y + 56} scale={0}>
        <Picture path="2d/map504/card" anchorY={0}>
          <Lively sway={4} period={1.4} />
          <node y={90} color={color('#e8503f')}>
            <Label text="0" fontSize={42} />
          </node>
        </Picture>
      </node>
    ))}
  </node>
);
