import { Component, color, type Node, Sprite, scaleTo } from '@/engine';

const RUN_TIME = 0.1;
const PLAIN = '2d/ui/common/singleColor';

/** The life of a `HealthBar`. */
export class Health extends Component {
  maxHp = 1;
  private _lost = 0;

  get hp(): number {
    return this.maxHp - this._lost;
  }

  hurt(points: number): void {
    this._lost += points;
    this._fill.stopAllActions();
    this._fill.runAction(scaleTo(RUN_TIME, Math.max(0, this.hp) / this.maxHp, 1));
  }

  private get _fill(): Node {
    return this.node.children[0];
  }
}

/** Hit points, over a head. */
export const HealthBar = ({
  name = 'progressBar',
  maxHp = 1,
  x = 0,
  y = 0,
  width = 44,
  height = 7,
}) => (
  <node name={name} x={x} y={y} width={width + 4} height={height + 4} color={color('#2b2340')}>
    <Sprite path={PLAIN} />
    <Health maxHp={maxHp} />
    <node x={-width / 2} anchorX={0} width={width} height={height} color={color('#f0524f')}>
      <Sprite path={PLAIN} />
    </node>
  </node>
);
