import { Component } from '@/engine';
import { AnswersTry, Picture } from '@/level/kit';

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

/** Goes first into the node of a thing that stands on the floor. */
export const Looks = ({ whole, broken }: { whole: string; broken: string }) => (
  <>
    <Picture path={whole} y={-3} anchorY={0}>
      <AnswersTry />
    </Picture>
    <Picture path={broken} y={-3} anchorY={0} active={false} />
    <Breakable />
  </>
);
