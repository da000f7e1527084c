import { color, Label, type Vec2 } from '@/engine';
import { Picture } from '@/level/kit';

const DIGITS = color('#ffe08a');

const Score = ({ name, text, x }: { name: string; text: string; x: number }) => (
  <node x={x}>
    <node y={95}>
      <Label text={text} fontSize={24} />
    </node>
    <node name={name} y={44} color={DIGITS}>
      <Label text="0" fontSize={46} />
    </node>
  </node>
);

/** Baskets against blocks. It is placed by its lower edge. */
export const Scoreboard = (at: Vec2) => (
  <Picture path="2d/map092/scoreboard" {...at} anchorY={0}>
    <Score name="CC_labelBaskets" text="进球" x={-56} />
    <Score name="CC_labelBlocks" text="盖帽" x={56} />
  </Picture>
);
