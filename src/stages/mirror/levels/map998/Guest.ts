import { Component } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import { animate } from '@/level/kit';

/** Pixels before him from which he cheers the hero. */
const NEAR = 120;

/** Somebody on the stand, with a word for the hero. He dances from when the hero comes by. */
export class Guest extends Component {
  line = '';

  override update(): void {
    const hero = levelOf(this.node).nodeRole;
    if (!hero || hero.x < this.node.x - NEAR) return;
    animate(this.node, 'dance');
    this.enabled = false;
  }
}
