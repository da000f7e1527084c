import { Component, call, moveTo, type Node, on } from '@/engine';
import {
  type EventTouchEx,
  registerTouchHandler,
  Tools,
  unregisterTouchHandler,
} from '@/framework';
import { AnswersTry, cutScene, GROUND_Y, hit, Lively, Picture, wobble } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

const SEEDS = 4;
/** Where a planted coin comes to hang. */
const CROWN = { x: [-90, 90], y: [140, 210] } as const;
/** Degrees that it bends to either side. */
const BENDS = 5;
const SOUND = { magic: 140, rustle: 100 };
export const HOLLOW_Y = 72;

/** The life of a `Tree`: four coins turn it into a money tree, which pays for being shaken. */
export class MoneyTree extends Component {
  qianCountForShu = 0;
  diaoQian: () => void = () => {};

  /** Counts down at each swing; only some of them pay. */
  private count = 0;
  /** The next swing that counts is the one to the right. */
  private _isRight = true;

  get _bTreeBianS(): boolean {
    return this.qianCountForShu >= SEEDS;
  }

  showHollow(bOpen: boolean): void {
    if (this._bTreeBianS) return;
    this._part('open').active = bOpen;
    this._part('close').active = !bOpen;
  }

  plant(coin: Node): void {
    coin.moveInto(this.node);
    cutScene(
      this.node,
      on(coin, moveTo(0.3, Tools.random(...CROWN.x), Tools.random(...CROWN.y))),
      call(() => this._grow()),
    );
  }

  onYaoShu(event: EventTouchEx): void {
    const { node } = this;
    if (event.name === 'began') this.count = 10;
    const angle = event.name === 'moved' ? node.angle - event.getDeltaX() : 0;
    node.angle = Tools.clampf(angle, -BENDS, BENDS);
    if (node.angle !== (this._isRight ? -BENDS : BENDS)) return;
    mgrSound.play(SOUND.rustle);
    if (--this.count % (this._isRight ? 3 : 2) === 0) this.diaoQian();
    this._isRight = !this._isRight;
  }

  private _grow(): void {
    const { node } = this;
    this.qianCountForShu++;
    wobble(node);
    if (!this._bTreeBianS) return;
    for (const name of ['shu', 'open', 'close']) this._part(name).active = false;
    this._part('yaoqianshu').active = true;
    cutScene(node, hit(node, { sound: SOUND.magic, scale: 2 }));
    unregisterTouchHandler(node);
    registerTouchHandler(node, this.onYaoShu, this);
  }

  private _part(name: string): Node {
    return this.node.find(name)!;
  }
}

export const Tree = ({ x }: { x: number }) => (
  <node name="CC_nodeShu" x={x} y={GROUND_Y - 4} width={250} height={285} anchorY={0}>
    <MoneyTree />
    <AnswersTry />
    <Picture name="shu" path="2d/map146/tree" anchorY={0} />
    <Picture name="yaoqianshu" path="2d/map146/moneyTree" anchorY={0} active={false}>
      <Lively sway={1} period={0.9} />
    </Picture>
    <Picture name="open" path="2d/map146/hollowOpen" y={HOLLOW_Y} active={false} />
    <Picture name="close" path="2d/map146/hollowShut" y={HOLLOW_Y} />
    <node name="CC_nodeShuBox" y={70} width={220} height={200} anchorY={0} />
  </node>
);
