import { all, call, Mask, meanwhile, type Node, on, scaleTo, tweenTo } from '@/engine';
import { bind, bindSeries } from '@/framework';
import { cutScene, vanish, win, withLoop } from '@/level/kit';
import { dissolve, dragTile, popIn, pounce, reveal, WordLevel } from '@/stages/words/kit';
import { findGao } from './findGao';

const WATER_SOUND = 111;
/** Of 高, when it stands before 山. */
const GAO_IN_MOTTO = 0.56;
/** Where the masks end: the waterfall's in two steps, and the brook's. */
const FALL = { nearlyDown: 336, down: 285 };
const BROOK_END = 140;

/** 如何拯救荒田. Parts of 庄, 田 and 冈 make 高, and from a high mountain water flows: 高山流水. */
export class map5004 extends WordLevel {
  mask1 = bind(Mask);
  mask2 = bind(Mask);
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

  private _bMatched = false;

  protected init(): void {
    for (const tile of this._parts) dragTile(tile, { onMiss: () => this.tryMatchWord() });
    for (const tile of this._decoys) dragTile(tile);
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
      call(() => dragTile(gao, { targets })),
    );
  }

  private _letWaterFlow(): void {
    const { nodeWordGao: gao, nodeWordGaoTarget: place } = this;
    const [brook, fall] = [this.mask1.node, this.mask2.node];
    cutScene(
      this,
      all(pounce(gao, place), on(gao, scaleTo(0.3, GAO_IN_MOTTO))),
      vanish(place),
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
