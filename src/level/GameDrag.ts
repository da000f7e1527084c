import { ComponentBase, registerTouchHandler } from '@/framework';

/** Lets the player drag its node. */
export class GameDrag extends ComponentBase {
  override onLoad(): void {
    super.onLoad();
    registerTouchHandler(this.node, (event) => {
      if (event.name !== 'moved') return;
      const { x, y } = event.getDelta();
      this.node.setPosition(this.node.x + x, this.node.y + y);
    });
  }
}
