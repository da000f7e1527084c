import {
  type Action,
  all,
  Component,
  fadeOut,
  meanwhile,
  moveBy,
  type Node,
  on,
  seq,
  tweenTo,
} from '@/engine';
import { appear, vanish } from '@/level/kit/cutscene/steps';
import { GROUND_Y } from '@/level/measures';

/** Pixels and seconds by which the melt water rises. */
const FLOOD = { height: 26, seconds: 0.4 };
/** Where the middle of the raft comes to rest, level with the bank, and its px/s on the way. */
const RAFT = { y: -152, speed: 100 / 3 };
const ICE = { fades: 1, sinks: 2, depth: 100 };
/** Pixels by which who stands hovers above the ground. */
const TRACE = 2;

/** The life of a `FrozenPond`. */
export class Pond extends Component {
  nodeIce: Node = null!;
  nodeIceStart: Node = null!;
  nodeGroudUp: Node = null!;
  nodeWaveMask: Node = null!;
  nodeDoorEnd: Node = null!;
  nodeDoorEndFake: Node = null!;

  /** Whether he has set a foot on it. */
  isOnIce(who: Node): boolean {
    return who.x + who.width / 2 > this.nodeIceStart.x && who.y <= GROUND_Y + TRACE;
  }

  /** The water rises, and the raft with it. The list goes on at once. */
  showWator(): Action {
    const { nodeWaveMask: water, nodeGroudUp: raft } = this;
    return meanwhile(
      all(
        on(water, tweenTo(FLOOD.seconds, { y: FLOOD.height })),
        on(raft, tweenTo((RAFT.y - raft.y) / RAFT.speed, { y: RAFT.y })),
      ),
    );
  }

  /** The ice goes, and after 2 s the exit is free. */
  thaw(): Action {
    const { nodeIce: ice, nodeDoorEndFake: frozen } = this;
    return seq(
      this.showWator(),
      meanwhile(on(frozen.getChildByName('frost')!, fadeOut(ICE.sinks))),
      on(ice, all(fadeOut(ICE.fades), moveBy(ICE.sinks, 0, -ICE.depth))),
      vanish(ice, frozen),
      appear(this.nodeDoorEnd),
    );
  }
}
