import { instantiate, type Node, type PrefabElement } from '@/engine';
import { bind, SceneBase, Tools } from '@/framework';
import { GameHero } from '@/level/hero/GameHero';
import { PLACES, type PlaceName } from '@/level/kit';
import { HeroFate } from '@/level/kit/actors/HeroFate';

const PLACE_NAMES = Object.keys(PLACES) as PlaceName[];

/** Hosts a level for those who make levels: arrow keys move the hero, the camera follows, "q" changes the place. */
export abstract class LevelStand extends SceneBase<{ place?: PlaceName; x?: number }> {
  nodeLayer = bind();
  nodeCamera = bind();

  /** How far the camera goes. */
  length = 0;
  _place: PlaceName = 'meadow';
  _hero: GameHero | null = null;
  private _level: Node | null = null;

  /** The level, at some place. */
  abstract makeLevel(place: PlaceName): PrefabElement;

  override _getResourceName() {
    return '_devtest/LevelStand';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._show(this.context.place ?? 'meadow');
    this.registerListeners({ MSG_ON_KEY_DOWN: this.onKeyDown, MSG_ON_KEY_UP: this.onKeyUp });
  }

  private _show(place: PlaceName): void {
    this._place = place;
    this._level?.destroy();
    this._level = this.nodeLayer.addChild(instantiate(this.makeLevel(place)));
    this._hero = this._level.getComponentInChildren(GameHero);
    // Nothing ends here: he walks on through doors and spikes.
    this._hero?.node.removeComponent(HeroFate);
    if (this.context.x && this._hero) this._hero.node.x = this.context.x;
  }

  override update(): void {
    const x = this._hero?.node.x ?? 0;
    if (this.nodeCamera) this.nodeCamera.x = Tools.clampf(x, 0, this.length);
  }

  onKeyDown(key: string): void {
    if (key === 'left') this._hero?.leftBegin();
    if (key === 'right') this._hero?.rightBegin();
    if (key === 'up' || key === 'space') this._hero?.jump();
    if (key !== 'q') return;
    const next = PLACE_NAMES[(PLACE_NAMES.indexOf(this._place) + 1) % PLACE_NAMES.length];
    this.context.x = this._hero?.node.x;
    this._show(next!);
  }

  onKeyUp(key: string): void {
    if (key === 'left') this._hero?.leftEnd();
    if (key === 'right') this._hero?.rightEnd();
  }
}
