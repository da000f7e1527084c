import { app, Camera, Component, Node, PhysicsOutlines, physics } from '@/engine';
import { getRoot } from '../frame/sceneTree';

const KEEPER = 'physicsKeeper';

/** Keeps the outlines in whatever layer a camera shows, from one scene to the next. */
class OutlineKeeper extends Component {
  private _outlines: Node | null = null;

  override update(): void {
    const camera = app.scene.getComponentsInChildren(Camera).find(({ layer }) => layer?.isValid);
    const layer = camera?.layer ?? this.node;
    if (this._outlines?.parent === layer) return;
    this._outlines?.destroy();
    this._outlines = layer.addChild(new Node('physics'), Number.MAX_SAFE_INTEGER);
    this._outlines.addComponent(PhysicsOutlines);
  }

  override onDestroy(): void {
    this._outlines?.destroy();
  }
}

/** Draws bodies, joints and contacts over the game, or stops doing so. */
export function showPhysics(bOn: boolean): void {
  const all = { shapes: bOn, joints: bOn, contacts: bOn, centers: bOn, boxes: bOn };
  Object.assign(physics.debug, all);
  getRoot().getChildByName(KEEPER)?.destroy();
  if (bOn) getRoot().addChild(new Node(KEEPER)).addComponent(OutlineKeeper);
}
