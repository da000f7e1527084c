import { Component } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import { facingOf } from '@/level/kit';

/** Keeps its node on the hero. As his child it would lie under the darkness with him. */
export class OnHero extends Component {
  override lateUpdate(): void {
    const { nodeRole: hero } = levelOf(this.node);
    this.node.position = hero.position;
    this.node.scaleX = facingOf(hero);
  }
}
