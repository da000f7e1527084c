import { Component, type NodeProps } from '@/engine';
import { AnswersTry, Picture } from '@/level/kit';

const LOOKS = ['shut', 'open', 'torn'] as const;

/** Shows one of its children, which stand in the order of its looks. */
export class Umbrella extends Component {
  show(look: (typeof LOOKS)[number]): void {
    for (const [i, picture] of this.node.children.entries()) picture.active = LOOKS[i] === look;
  }
}

/** Its origin is where the hand grips it. */
export const UmbrellaProp = ({ looks, ...at }: NodeProps & { looks: string[] }) => (
  <node {...at} width={64} height={104} anchorY={0.15}>
    {looks.map((look, i) => (
      <Picture path={`2d/map134/${look}`} anchorY={0.12} active={i === 0} />
    ))}
    <Umbrella />
    <AnswersTry />
  </node>
);
