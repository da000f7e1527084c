import { Component, call, delay, jumpTo, type Node, on, put } from '@/engine';
import { Tools } from '@/framework';
import { appear, cutScene, onTap, Picture, Prop, sound, vanish, wobble } from '@/level/kit';
import { LYING } from './Coin';

const POP_SOUND = 121;
/** Pixels that a thing flies. */
const THROW = [100, 300] as const;
const RIM = 84;

/** The life of a `TrashCan`: at each tap it throws out the next thing. */
export class Rummage extends Component {
  /** What is in it, from the top down. They wait unseen beside it, in its parent. */
  propPool: Node[] = [];
  onThrown: (thing: Node) => void = () => {};
  private _bTouched = false;

  override onLoad(): void {
    onTap(this.node, () => this.onTouchLaJiTong());
  }

  onTouchLaJiTong(): void {
    const { node } = this;
    wobble(node);
    if (this._bTouched) return;
    const thing = this.propPool.shift();
    if (!thing) return;
    const [open, close] = ['open', 'close'].map((name) => node.find(name)!);
    this._bTouched = true;
    cutScene(
      node,
      vanish(close),
      appear(open, thing),
      sound(POP_SOUND),
      on(thing, put({ x: node.x, y: node.y + RIM + 10 })),
      delay(0.5),
      on(thing, jumpTo(0.5, node.x + Tools.random(...THROW), LYING - 2, 70)),
      vanish(open),
      appear(close),
      call(() => (this._bTouched = false)),
      call(() => this.onThrown(thing)),
    );
  }
}

export const TrashCan = ({ x }: { x: number }) => (
  <>
    <Prop name="CC_nodeLaJiTong" picture="2d/map146/bin" x={x}>
      <Rummage />
      <Picture
        name="open"
        path="2d/map146/lid"
        x={-38}
        y={RIM - 4}
        anchorX={0}
        anchorY={0}
        angle={100}
        active={false}
      />
      <Picture name="close" path="2d/map146/lid" y={RIM - 4} anchorY={0} />
    </Prop>
    {[1, 2, 3, 4].map((i) => (
      <Picture name={`CC_nodeProp${i}`} path={`2d/map146/junk${i}`} active={false} />
    ))}
  </>
);
