import {
  type Action,
  all,
  backOut,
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
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { cutScene, overlaps, Remarks, remark, sound, vanish, win, withLoop } from '@/level/kit';
import { dissolve, dragTile, popIn, pounce, reveal } from '@/stages/words/kit';
import { findGao } from './findGao';

const WATER_SOUND = 111;
const HISS_SOUND = 311;
/** Of 高, when it stands before 山. */
const GAO_IN_MOTTO = 0.56;
/** Where the masks end: the waterfall's in two steps, and the brook's. */
const FALL = { nearlyDown: 336, down: 285 };
const BROOK_END = 140;
const BROOK_SECONDS = 5;
/** What has sprouted waits that small for the water. */
const SPROUT = 0.35;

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
  /** What else can be put together, and what the thirsty ones think of it. */
  private readonly _hats = new Remarks([
    '给小冈戴草帽？\n晒不黑，也长不高',
    '草长到头顶上，\n个子还是那么矮',
  ]);
  private readonly _seedlings = new Remarks(['“苗”？好主意！\n……水呢？', '没水，种什么\n都是标本']);
  private readonly _fruits = new Remarks(['“果”？\n花都快没了，还果！', '先给口水，\n再谈结果']);
  private readonly _dried = new Remarks(['滋——\n一滴都不剩', '平地上的水，\n哪流得动？']);

  /** The field, and the mountain that has saved it. */
  override get winView(): WinView {
    return { at: this.nodeMountain, above: -15, width: 760 };
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
  }

  init(): void {
    for (const plant of this.nodeTian.children) plant.children[0].scale = SPROUT;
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
    if (this._bMatched) return;
    if (overlaps(tile, this.nodeWordGaoTarget)) this._crowded.by(this.nodeMountain);
    else this._readWrong(tile);
  }

  /** Characters that are none of the way, though they would be good ones. */
  private _readWrong(tile: Node): void {
    const { nodeWordMu: tree, nodeWordKou: mouths } = this;
    const [grass] = this.nodeWordHuang;
    const [flower] = this.nodeWilted.children;
    const touched = mouths.filter((mouth) => overlaps(tile, mouth));
    if (tile === grass && overlaps(grass, this.nodeWordGang2)) this._hats.by(this.nodeMountain);
    else if (tile === grass && touched.length > 1) this._seedlings.by(flower);
    else if (tile === tree && touched.length > 1) this._fruits.by(flower);
    else if (mouths.includes(tile) && overlaps(tile, tree)) {
      const bAbove = tile.y > tree.y;
      remark(flower, bAbove ? '口在木上，“呆”！\n说谁呢？' : '口在木下是“杏”。\n酸得我更渴了');
    }
  }

  /** What has sprouted at the sound of the water grows when that comes by. */
  private _drink(): Action[] {
    const { x: start, parent } = this.mask1.node;
    const pace = (BROOK_END - start) / BROOK_SECONDS;
    return this.nodeTian.children.map((plant) => {
      const way = this.nodeTian.x + plant.x - parent!.x - start;
      const grow = scaleTo(0.4, 1).ease(backOut);
      return meanwhile(delay(way / pace), on(plant.children[0], grow));
    });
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
    const onMiss = () => remark(this.nodeMountain, '“高”？\n说的是我吧？');
    cutScene(
      this,
      all(dissolve(0.3, ...parts), reveal(0.3, gao)),
      call(() =>
        overlaps(gao, place) ? this._letWaterFlow() : dragTile(gao, { targets, onMiss }),
      ),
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
        ...this._drink(),
        on(brook, tweenTo(BROOK_SECONDS, { x: BROOK_END })),
      ),
      win(),
    );
  }
}
