import { app, Component, designView, Node } from '@/engine';

class FillsDesignArea extends Component {
  override onLoad(): void {
    this.update();
  }

  override update(): void {
    const { width, height } = designView;
    this.node.setContentSize(width, height);
    this.node.setPosition(width / 2, height / 2);
  }
}

/** A canvas of the SDK's own, made on first need: above the game, outside its cameras, and it outlives its scenes. */
export function lastingRoot(name: string, zIndex: number): Node {
  const found = app.scene.getChildByName(name);
  if (found) return found;
  const root = new Node(name);
  root.zIndex = zIndex;
  root.addComponent(FillsDesignArea);
  return app.addPersistentRoot(root);
}
