import { Component, Node, Rect, RenderTexture, Sprite, type Vec2, worldToScreen } from '@/engine';
import { Tools } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { Bubble } from '../kit/speech/Bubble';
import { SpeechLayer } from '../kit/speech/SpeechLayer';
import type { StageScene, StageSceneContext } from '../scene/StageScene';

/** Share of the way to where it happens that the picture goes in a second. */
const PACE = 4;

/** Shows in its node's box the stage behind the dialog as it goes on, where the level says that it is worth seeing. */
export class StageWindow extends Component {
  private _film: RenderTexture | null = null;
  private _center: Vec2 | null = null;

  /** The card has just opened. */
  override onLoad(): void {
    const { width, height } = this.node;
    this._film = new RenderTexture(width, height);
    const screen = this.node.addChild(new Node('film'));
    screen.addComponent(Sprite, { frame: this._film.frame() });
    this._scene?._map?.celebrateWin();
    // Or it would be blank in its first frame.
    this.lateUpdate(0);
  }

  private get _scene(): StageScene<StageSceneContext> | undefined {
    return mgrDirector.getSceneRoot().children.at(-1) as StageScene<StageSceneContext> | undefined;
  }

  override lateUpdate(dt: number): void {
    const scene = this._scene;
    if (!scene?._map?.isResourceLoaded()) return;
    const { at, above, width } = scene._map.winView;
    const height = (width * this.node.height) / this.node.width;
    const place = worldToScreen(at, at.worldPosition);
    const x = keepWithin(mgrDirector.width, place.x, width);
    const y = keepWithin(mgrDirector.height, place.y + above, height);
    this._center ??= { x, y };
    const way = Math.min(1, PACE * dt);
    this._center.x += (x - this._center.x) * way;
    this._center.y += (y - this._center.y) * way;
    const part = new Rect(this._center.x - width / 2, this._center.y - height / 2, width, height);
    // What is said on the card isn't to be read a second time behind it.
    const words = wordsOver(scene._map);
    for (const node of words) node.opacity = 255;
    this._film!.film(scene, part);
    for (const node of words) node.opacity = 0;
  }

  override onDestroy(): void {
    this._film?.destroy();
  }
}

/** The layer of the bubbles, or where there is none, what they consist of: a bubble sees to its own opacity. */
function wordsOver(level: Node): Node[] {
  const layer = SpeechLayer.over(level);
  if (layer) return [layer];
  return level.children.flatMap((it) => (it.getComponent(Bubble) ? it.children : []));
}

/** The middle of what is shown, which doesn't reach past the screen unless it is larger than that. */
const keepWithin = (screen: number, at: number, size: number) =>
  size > screen ? at : Tools.clampf(at, size / 2, screen - size / 2);
