/*
 * Takes a picture of the screen once, cuts it into a grid of tiles and lets these shrink and fade
 * at slightly different times. The constructor does all the preparation, so the effect covers the
 * screen as soon as it is in the scene. `playStage2` uses the tiles up: the last one to go starts
 * a short timer that destroys the effect, and the texture goes with it.
 */
import {
  all,
  Camera,
  call,
  delay,
  fadeOut,
  Node,
  Rect,
  RenderTexture,
  Sprite,
  scaleTo,
  seq,
} from '@/engine';
import { services } from '../services';
import { Timer } from '../timers/Timer';
import { random } from '../tools/random';

const COLUMNS = 20;
const ROWS = 30;

/** The screen as it is at this moment, in tiles that blow away. */
export class EffectGoneWithWind extends Node {
  readonly paperNodes: Node[] = [];
  private _picture: RenderTexture;

  constructor(name: string) {
    super(name);
    const { fullWidth, fullHeight } = services.screen;
    this.setContentSize(fullWidth, fullHeight);
    this._picture = new RenderTexture(Math.trunc(fullWidth), Math.trunc(fullHeight));
    const camera = this.addComponent(Camera, { targetTexture: this._picture });
    // Rendered before any tile exists, so the tiles are not in their own picture; without the
    // camera it then stays still.
    camera.render();
    camera.destroy();
    // Row by row: i = 45 gives column 5, row 2.
    for (let i = 0; i < COLUMNS * ROWS; i++) this._addTile(i % COLUMNS, Math.floor(i / COLUMNS));
  }

  protected override _onPreDestroy(): void {
    // All tiles draw from this one texture, so it must last as long as the effect.
    this._picture.destroy();
    super._onPreDestroy();
  }

  /** The picture as it is. */
  playStage1(): void {}

  /** Blows the tiles away, then destroys the effect and calls back. */
  playStage2(callback?: () => void): this {
    let left = this.paperNodes.length;
    const gone = (tile: Node) => {
      tile.destroy();
      // Delays are random, so the last tile is found by counting down, not by its index.
      if (--left === 0) Timer.callLater(0.1, end, this);
    };
    const end = () => {
      this.destroy();
      callback?.();
    };
    for (const tile of this.paperNodes) {
      tile.runAction(seq(delay(random() * 0.25), all(scaleTo(0.3, 0), fadeOut(0.3)), call(gone)));
    }
    return this;
  }

  private _addTile(column: number, row: number): void {
    const { width, height } = this._picture;
    const part = new Rect(
      (column * width) / COLUMNS,
      (row * height) / ROWS,
      width / COLUMNS,
      height / ROWS,
    );
    const tile = this.addChild(new Node());
    // The part is measured from the top left corner, the tile from the centre with y upwards. At
    // 800 x 600 the first part has its centre at (20, 10) and its tile goes to (-380, 290).
    tile.setPosition(part.center.x - width / 2, height / 2 - part.center.y);
    tile.addComponent(Sprite, { frame: this._picture.frame(part) });
    this.paperNodes.push(tile);
  }
}
