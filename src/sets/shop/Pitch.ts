import { Component } from '@/engine';
import { remark } from '@/level/kit/speech/remark';
import { TRIED } from '@/level/touch/AnswersTry';

/** What a ware has to say to a finger, as long as it is for sale. */
export class Pitch extends Component {
  line = '';

  override onLoad(): void {
    const { node } = this;
    const spot = node.parent;
    node.on(TRIED, () => node.parent === spot && remark(node, this.line));
  }
}
