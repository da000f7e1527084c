import { Component, type Node } from '@/engine';
import { overlaps, Remarks } from '@/level/kit';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { mgrSound } from '@/shell/sound/mgrSound';

const HISS_SOUND = 311;
/** What is left of his height after so many seconds in the heat. Only the hat is safe. */
const MELTING = { least: 0.55, seconds: 5 };
/** Seconds after which he complains again, as long as he melts. */
const BREATH = 3;
const CRIES = ['喂喂喂！\n我在变矮！', '冰那么大一片，\n偏偏来烤我？！'];

/** Melts as long as a burning fire is held to him, and says what he thinks of that. */
export class Snowman extends Component {
  fire: Node = null!;

  private readonly _cries = new Remarks(CRIES);
  private _bInHeat = false;
  private _breath = 0;

  override update(dt: number): void {
    const { node } = this;
    const [flame] = this.fire.children;
    const bCameIn = !this._bInHeat;
    this._bInHeat = flame.activeInScene && overlaps(flame, node);
    if (!this._bInHeat) return;
    this._breath -= dt;
    const bMelts = node.scaleY > MELTING.least;
    if (bCameIn || (bMelts && this._breath <= 0)) this._cry();
    if (!bMelts) return;
    node.scaleY -= (dt / MELTING.seconds) * (1 - MELTING.least);
    node.scaleX = 1 + (1 - node.scaleY) / 4;
  }

  private _cry(): void {
    const { x, y } = this.node.worldPosition;
    this._breath = BREATH;
    this._cries.by(this.node, 2);
    playSpineOnce('smoke', x, y + 80, 0.6);
    mgrSound.play(HISS_SOUND);
  }
}
