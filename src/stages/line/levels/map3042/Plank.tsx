import { color, Graphics, Label, type NodeProps, type PrefabChild } from '@/engine';
import { AnswersTry } from '@/level/kit';

const INK = color('#2b2340');
/** The edge below shows no brown between the teeth, where the halves would seem to have a colon. */
const EDGE = { paint: color('#7a4b2f'), drop: 4, inset: 6 };
const FACE = { paint: color('#ffe7b8'), drop: 0, inset: 0 };
const HEIGHT = 38;
/** Pixels by which teeth have gone into the wood, and how many of them there were. */
const BITE = { depth: 9, teeth: 3 };

/** Paints a board. Where it has been bitten through, the two halves fit. */
class Wood extends Graphics {
  width = 0;
  bitten: 'left' | 'right' | null = null;

  override onLoad(): void {
    super.onLoad();
    for (const { paint, drop, inset } of [EDGE, FACE]) {
      this.fillColor = paint;
      this._outline(drop, this.bitten ? inset : 0);
      this.fill();
    }
  }

  private _outline(drop: number, inset: number): void {
    const [right, top] = [this.width / 2, HEIGHT / 2 - drop];
    const side = this.bitten === 'left' ? -1 : 1;
    this.moveTo(-side * right, top);
    const steps = this.bitten ? 2 * BITE.teeth : 1;
    for (let i = 0; i <= steps; i++) {
      const x = side * (right - inset) - (i % 2) * (this.bitten ? BITE.depth : 0);
      this.lineTo(x, top - (HEIGHT * i) / steps);
    }
    this.lineTo(-side * right, top - HEIGHT);
    this.close();
  }
}

interface PlankProps extends NodeProps {
  text: string;
  width: number;
  /** The side on which the rest is missing. */
  bitten?: 'left' | 'right';
  children?: PrefabChild;
}

/** A sign, or what is left of one. */
export const Plank = ({ text, width, bitten, children, ...at }: PlankProps) => (
  <node {...at} width={width} height={HEIGHT}>
    <Wood width={width} bitten={bitten ?? null} />
    <node x={bitten === 'right' ? -3 : 0} y={1} color={INK}>
      <Label text={text} fontSize={25} />
    </node>
    <AnswersTry />
    {children}
  </node>
);
