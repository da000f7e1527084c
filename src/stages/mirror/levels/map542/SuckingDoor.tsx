import {
  all,
  Component,
  delay,
  fadeIn,
  fadeOut,
  forever,
  moveTo,
  put,
  Skeleton,
  Sprite,
  seq,
} from '@/engine';
import { GameDoor } from '@/level/components/GameDoor';
import { FADED, Flicker, Picture, Placard } from '@/level/kit';

/** Heights at which the air rushes in, all below the title. */
const DRAUGHTS = [10, 50, -20, 30];

/** Its node keeps flying into the doorway. */
class Draught extends Component {
  after = 0;

  override start(): void {
    const { x, y } = this.node;
    const rush = all(moveTo(0.8, 50, 62), seq(fadeIn(0.3), delay(0.3), fadeOut(0.2)));
    this.node.runAction(seq(delay(this.after), forever(seq(put({ x, y }), rush))));
  }
}

/** It hangs on two ropes above the pool, and a plate warns of it. */
export const SuckingDoor = ({ x, y }: { x: number; y: number }) => (
  <node name="CC_nodeDoorFalse" x={x} y={y} width={116} height={150} anchorY={0}>
    {[-34, 34].map((at) => (
      <node x={at} y={110} width={8} height={600} anchorY={0}>
        <Sprite path="2d/game/common/rope" type="tiled" />
      </node>
    ))}
    <node name="CC_nodeSpout" y={30} width={120} anchorY={1} active={false}>
      <Sprite path="2d/map542/spout" sizeMode="custom" />
      <Flicker every={0.1} />
    </node>
    <node name="CC_nodeDoorFalseSpine" color={FADED}>
      <Skeleton path="skeleton/men" animation="idle_kong" />
      <GameDoor hangs />
    </node>
    <Placard text="吸力太大" y={152} angle={-4} />
    <node name="CC_nodeXL" active={false}>
      <Picture path="2d/map542/whirl" y={58}>
        <Flicker every={0.12} />
      </Picture>
      {DRAUGHTS.map((at, i) => (
        <Picture path="2d/game/effect/speed" x={380} y={at} scaleX={-1} opacity={0}>
          <Draught after={0.2 * i} />
        </Picture>
      ))}
    </node>
  </node>
);
