import { Component, ref } from '@/engine';
import { AnswersTry, Picture, Retort } from '@/level/kit';

/** Shows its first child until the bat has struck it, and then its second. */
export class Breakable extends Component {
  get isDamage(): boolean {
    return this.node.children[1].active;
  }

  smash(): void {
    const [whole, broken] = this.node.children;
    whole.active = false;
    broken.active = true;
  }
}

interface LooksProps {
  whole: string;
  broken: string;
  /** What he says when a finger tries it. */
  retort?: string;
}

/** Goes first into the node of a thing that stands on the floor. */
export const Looks = ({ whole, broken, retort }: LooksProps) => (
  <>
    <Picture path={whole} y={-3} anchorY={0}>
      <AnswersTry />
      {!!retort && <Retort line={retort} by={ref('CC_nodeRole')} />}
    </Picture>
    <Picture path={broken} y={-3} anchorY={0} active={false} />
    <Breakable />
  </>
);
