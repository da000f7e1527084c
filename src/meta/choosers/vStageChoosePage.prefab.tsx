/*
 * Lays out an empty page: two ledges, a layout node for the doors, a marker with arrow and hero,
 * and a sign with two labels.
 */
import { Component, forever, Label, moveBy, Skeleton, Sprite, seq, sineInOut } from '@/engine';
import { DEEP_BLUE } from '@/shell/kit/pieces';

/**
 * The sign is 46 high, so ends of 23 keep their round shape while only the middle stretches to its
 * width of 250.
 */
const PILL = { left: 23, right: 23, top: 0, bottom: 0 };

/** Nods up and down, so that it is seen. */
class Nodding extends Component {
  override onLoad(): void {
    // Moves are relative: 10 up and 10 down end where they began, so the arrow does not drift over
    // the 0.9 seconds of each round.
    const move = (y: number) => moveBy(0.45, 0, y).ease(sineInOut);
    this.node.runAction(forever(seq(move(10), move(-10))));
  }
}

/**
 * The row becomes part of the node's name, as in CC_spriteLedge1, so each ledge can be found by
 * itself.
 */
const Ledge = ({ row, y }: { row: number; y: number }) => (
  <node name={`CC_spriteLedge${row}`} y={y}>
    <Sprite path="2d/ui/choose/ledge" />
  </node>
);

/**
 * The layout and the marker's parent both stand at y 98, so a position in one is the same place in
 * the other.
 */
export const vStageChoosePage = (
  <node name="vStageChoosePage">
    <Ledge row={1} y={20} />
    <Ledge row={2} y={-166} />
    <node name="CC_nodeLayout" y={98} />
    <node name="next" y={98}>
      <node name="CC_nodeNext">
        <node y={88} scale={0.7}>
          <Sprite path="2d/ui/common/arrow" />
          <Nodding />
        </node>
        <node name="CC_nodeHero" x={50} y={-66} scale={0.72}>
          <Skeleton path="skeleton/quibbet" animation="idle" />
        </node>
      </node>
    </node>
    <node name="sign" y={-232} width={250} height={46}>
      <Sprite path="2d/ui/common/plate" type="sliced" insets={PILL} />
      <node name="CC_labelStage1" x={-30} color={DEEP_BLUE}>
        <Label fontSize={24} />
      </node>
      <node name="CC_labelStage2" x={86} color={DEEP_BLUE} opacity={150}>
        <Label fontSize={20} />
      </node>
    </node>
  </node>
);
