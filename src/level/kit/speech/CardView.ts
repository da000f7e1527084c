import { Component, type Node } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';

/** What the card of the win shows, with room for who has the last word. */
export class CardView extends Component {
  /** In its middle; the hero without. */
  at: Node | null = null;
  /** Pixels from there up to the middle, and from one side to the other. */
  above = 90;
  width = 680;

  override onLoad(): void {
    levelOf(this.node).cardView = this;
  }
}
