import { Component } from '@/engine';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** Puts its node where the screen ends, however wide it is. */
export class ScreenEdge extends Component {
  side: 'left' | 'right' = 'left';

  override onLoad(): void {
    this.node.x = ((this.side === 'left' ? -1 : 1) * mgrDirector.width) / 2;
  }
}
