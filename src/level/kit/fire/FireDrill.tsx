import { Component, getHost, type Node, ref, rotateTo, seq } from '@/engine';
import { registerTouchHandler } from '@/framework';
import { GROUND_Y } from '@/level/measures';
import { wobble } from '@/level/motion/wobble';
import { TRIED } from '@/level/touch/AnswersTry';
import { onRub } from '@/level/touch/gestures';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Picture } from '../things/Picture';
import { ignite } from './ignite';

const SOUND = { stroke: 100, lit: 123 };
/** Degrees by which the stick goes with the finger. */
const TILT = 22;

/** Its node is a stick. Six strokes, in as many touches as the player likes, light the `flame`. */
export class FireDrill extends Component {
  flame: Node = null!;
  onLit: () => void = () => {};

  private _bLit = false;

  override onLoad(): void {
    const { node } = this;
    onRub(node, () => this._light(), { addsUp: true, onStroke: (count) => this._twirl(count) });
    registerTouchHandler(node, (event) => {
      if (!event.isClick() || this._bLit) return;
      wobble(node);
      this._smoke(0);
      node.emit(TRIED);
    });
  }

  private _twirl(count: number): void {
    getHost().log('log', '摩擦一次');
    const [picture] = this.node.children;
    picture.stopAllActions();
    picture.runAction(seq(rotateTo(0.06, count % 2 ? TILT : -TILT), rotateTo(0.3, 0)));
    mgrSound.play(SOUND.stroke);
    this._smoke(count);
  }

  /** The more, the nearer the fire is. */
  private _smoke(count: number): void {
    const { x, y } = this.node.worldPosition;
    playSpineOnce('smoke', x, y + 10, 0.3 + 0.08 * count);
  }

  private _light(): void {
    getHost().log('log', '生火了');
    this._bLit = true;
    this.node.active = false;
    ignite(this.flame, 1, SOUND.lit);
    this.onLit();
  }
}

interface FireStickProps {
  x: number;
  /** Of its point. */
  y?: number;
}

/** A stick that stands in the wood of an unlit fire: `nodeFireFriction = bind(FireDrill)`. */
export const FireStick = ({ x, y = GROUND_Y + 14 }: FireStickProps) => (
  <node name="CC_nodeFireFriction" x={x} y={y} width={90} height={116} anchorY={0}>
    <FireDrill flame={ref('flame')} />
    <Picture path="2d/game/fire/stick" anchorY={0} />
  </node>
);
