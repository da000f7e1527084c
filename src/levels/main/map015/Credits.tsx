import { Component, color, Label } from '@/engine';
import { LeavesAtWin } from '@/level/motion/LeavesAtWin';

const LINES = [
  '剧　终',
  '主演：一颗蛋',
  '反派：前面十四扇门',
  '本关的门：请假了',
  '特别鸣谢：标题',
  '感谢观看',
];
const GAP = 56;
/** px/s */
const PACE = 62;
/** Pixels above its node between which a line is seen, and in which it comes and goes. */
const SKY = { from: 0, to: 190, fade: 36 };

/** Rolls the lines under its node up the sky, once. */
export class Rolling extends Component {
  onEnd: () => void = () => {};

  override update(dt: number): void {
    const lines = this.node.children;
    for (const line of lines) {
      line.y += PACE * dt;
      const inside = Math.min(line.y - SKY.from, SKY.to - line.y);
      line.opacity = 255 * Math.max(0, Math.min(1, inside / SKY.fade));
    }
    if (lines[lines.length - 1].y < SKY.to) return;
    this.node.active = false;
    this.onEnd();
  }
}

/** Of a play that isn't over. */
export const Credits = ({ x, y }: { x: number; y: number }) => (
  <node name="CC_nodeCredits" x={x} y={y} active={false}>
    <Rolling />
    <LeavesAtWin />
    {LINES.map((text, i) => (
      <node y={-i * GAP} opacity={0}>
        <Label
          text={text}
          fontSize={i ? 32 : 42}
          outlineWidth={3}
          outlineColor={color('#7a4a73')}
        />
      </node>
    ))}
  </node>
);
