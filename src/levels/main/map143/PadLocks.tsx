import {
  Component,
  call,
  delay,
  moveTo,
  type Node,
  on,
  ref,
  ScreenFixed,
  Skeleton,
  scaleTo,
  worldToScreen,
} from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import {
  AnswersTry,
  cutScene,
  dragAndDrop,
  Lively,
  onTap,
  Picture,
  Retort,
  type Side,
  sound,
  vanish,
  wobble,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';

const SIDES: Side[] = ['left', 'right'];
/** Where on the screen the key waits, however high the tower grows. */
const KEY_PLACE = { x: -200, y: 30 };
const REACH = { left: -480, right: 480, bottom: -260, top: 190 };
/** Seconds from the key's drop until that pad is free. */
const OPENING = { left: 0.5, right: 0.6 };
const SOUND = { found: 116, opened: 103 };

/** The locks on the two pads for walking, and the one key that fits either. */
export class PadLocks extends Component {
  left: Node = null!;
  right: Node = null!;
  nodeKey: Node = null!;
  onOpened: (side: Side) => void = () => {};

  private _uncover = new Map<Side, () => void>();

  lockRoleHmove(): void {
    for (const side of SIDES) {
      this._uncover.set(side, sceneOf(this.node).pads.cover(side, this[side]));
      this[side].active = true;
      onTap(this[side], () => wobble(this[side]));
    }
  }

  /** The pads move when the window changes its size. */
  override lateUpdate(): void {
    for (const side of SIDES)
      this[side].worldPosition = sceneOf(this.node).pads.of(side).worldPosition;
  }

  /** The key springs out of a thing of the level. */
  giveKey(from: Node): void {
    const key = this.nodeKey;
    const targets = SIDES.map((side) => ({
      at: this[side],
      by: key.children[0],
      onDrop: () => this._open(side),
    }));
    key.active = true;
    key.worldPosition = worldToScreen(from, from.worldPosition);
    cutScene(
      this.node,
      sound(SOUND.found),
      on(key, moveTo(0.3, KEY_PLACE.x, KEY_PLACE.y)),
      call(() => dragAndDrop(key, { miss: 'stay', bounds: REACH, targets })),
    );
  }

  private _open(side: Side): void {
    const { [side]: lock, nodeKey: key } = this;
    lock.getComponentInChildren(Skeleton)!.setAnimation('open', false);
    cutScene(
      this.node,
      sound(SOUND.opened),
      on(key, scaleTo(0.3, 0)),
      delay(OPENING[side] - 0.3),
      vanish(key, lock),
      call(() => {
        this._uncover.get(side)!();
        levelOf(this.node).controls.unlock(side);
        this.onOpened(side);
      }),
    );
  }
}

const Lock = ({ side }: { side: 'Left' | 'Right' }) => (
  <node name={`CC_node${side}`} width={104} height={104} active={false}>
    <Picture path={`2d/ui/common/pad${side}`} opacity={150} />
    <node name="suo" y={4}>
      <Skeleton path="skeleton/lock" animation="idle" />
    </node>
    <AnswersTry />
    <Retort line="咔！我只认钥匙" />
  </node>
);

export const Locks = () => (
  <node name="CC_nodeLocks" zIndex={900}>
    <ScreenFixed />
    <PadLocks left={ref('CC_nodeLeft')} right={ref('CC_nodeRight')} nodeKey={ref('CC_nodeKey')} />
    <Lock side="Left" />
    <Lock side="Right" />
    <node name="CC_nodeKey" width={110} height={90} active={false}>
      {/* Small enough never to lie on both locks. */}
      <node name="bit" width={16} height={40} />
      <Picture path="2d/ui/common/glow" />
      <Picture path="2d/game/common/key" scale={1.3}>
        <Lively bob={5} sway={6} />
      </Picture>
    </node>
  </node>
);
