import {
  all,
  call,
  delay,
  fadeTo,
  Mask,
  meanwhile,
  type Node,
  on,
  scaleTo,
  tweenTo,
} from '@/engine';
import { bind, bindSeries } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { cutScene, overlaps, Remarks, sound, vanish, win, withLoop } from '@/level/kit';
import { dissolve, dragTile, popIn, pounce, reveal } from '@/stages/words/kit';
import { findGao } from './findGao';

const WATER_SOUND = 111;
const HISS_SOUND = 311;
/** Of 高, when it stands before 山. */
const GAO_IN_MOTTO = 0.56;
/** Where the masks end: the waterfall's in two steps, and the brook's. */
const FALL = { nearlyDown: 336, down: 285 };
const BROOK_END = 140;

/** 如何拯救荒田. Parts of 庄, 田 and 冈 make 高, and from a high mountain water flows: 高山流水. */
export class map5004 extends mapBase {
  mask1 = bind(Mask);
  mask2 = bind(Mask);
  /** Sun and cloud, as long as they have to say that nothing flows. */
  nodeDrySky = bind();
  nodeTian = bind();
  nodeWilted = bind();
  nodeBlooms = bind();
  nodeWordZhuang1 = bind();
  nodeWordZhuang2 = bind();
  nodeWordKou = bindSeries();
  nodeWordGang1 = bind();
  nodeWordGang2 = bind();
  nodeWordHuang = bindSeries();
  nodeWordCun = bind();
  nodeWordMu = bind();
  nodeWordGao = bind();
  nodeWordGaoTarget = bind();
  nodeWordLiuShui = bind();
  /** The water that isn't there yet, and the field that thirsts for it. */
  nodePaleLiuShui = bind();
  nodeField = bind();
  /** From where the mountain speaks, clear of its name. */
  nodeMountain = bind();

  private _bMatched = false;
  private readonly _crowded = new Remarks([
    '哎哟，挤！\n这格只装一个整字',
    '先在空地上拼好，\n再抬上来',
  ]);
  private readonly _dried = new Remarks(['滋——\n一滴都不剩', '平地上的水，\n哪流得动？']);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
  }

  init(): void {
    for (const tile of [...this._parts, ...this._decoys]) {
      dragTile(tile, { onMiss: () => this._onDrop(tile) });
    }
    dragTile(this.nodePaleLiuShui, {
      when: () => this.nodeDrySky.active,
      miss: 'home',
      homeIn: 0.9,
      onMiss: () => this._dryUp(),
    });
  }

  private _onDrop(tile: Node): void {
    if (this._parts.includes(tile)) this.tryMatchWord();
    if (this._bMatched || !overlaps(tile, this.nodeWordGaoTarget)) return;
    this._crowded.by(this.nodeMountain);
  }

  /** What is poured onto the field is gone at once. */
  private _dryUp(): void {
    const { nodePaleLiuShui: water } = this;
    if (!overlaps(water, this.nodeField)) return;
    cutScene(this, sound(HISS_SOUND), on(water, fadeTo(0.2, 0), delay(0.8), fadeTo(0.5, 255)));
    this._dried.by(this.nodeWilted.children[0]);
  }

  private get _parts(): Node[] {
    return [this.nodeWordZhuang1, this.nodeWordGang2, ...this.nodeWordKou];
  }

  private get _decoys(): Node[] {
    const { nodeWordZhuang2, nodeWordGang1, nodeWordCun, nodeWordMu } = this;
    return [nodeWordZhuang2, nodeWordGang1, nodeWordCun, nodeWordMu, ...this.nodeWordHuang];
  }

  tryMatchWord(): void {
    const { nodeWordGao: gao, nodeWordGang2: frame, nodeWordGaoTarget: place } = this;
    const parts = !this._bMatched && findGao(this.nodeWordZhuang1, frame, this.nodeWordKou);
    if (!parts) return;
    this._bMatched = true;
    gao.position = frame.position;
    const targets = [{ at: place, onDrop: () => this._letWaterFlow() }];
    cutScene(
      this,
      all(dissolve(0.3, ...parts), reveal(0.3, gao)),
      call(() => (overlaps(gao, place) ? this._letWaterFlow() : dragTile(gao, { targets }))),
    );
  }

  private _letWaterFlow(): void {
    const { nodeWordGao: gao, nodeWordGaoTarget: place } = this;
    const [brook, fall] = [this.mask1.node, this.mask2.node];
    cutScene(
      this,
      all(pounce(gao, place), on(gao, scaleTo(0.3, GAO_IN_MOTTO))),
      vanish(place, this.nodeDrySky),
      meanwhile(reveal(1, this.nodeWordLiuShui), dissolve(2, ...this._parts, ...this._decoys)),
      withLoop(
        WATER_SOUND,
        on(fall, tweenTo(3, { y: FALL.nearlyDown })),
        meanwhile(on(fall, tweenTo(1, { y: FALL.down })), popIn(this.nodeTian)),
        meanwhile(dissolve(1, this.nodeWilted), popIn(this.nodeBlooms)),
        on(brook, tweenTo(5, { x: BROOK_END })),
      ),
      win(),
    );
  }
}
