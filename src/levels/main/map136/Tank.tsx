import { type Action, Component, call, moveTo, type Node, put, seq, tweenTo } from '@/engine';
import { FlipBook, GROUND_Y, onTap, Picture, Prop, sound, vanish } from '@/level/kit';

/** px/s, and the x at which a fish turns. */
const SPEED = 30;
const TURNS_AT = 65;
/** Height of a leap in the tank's space. */
const LEAP = 250;
const SOUND = { leap: 121, gulp: 221 };

/** Lets the fish of its node swim to and fro, and leap when they are tapped. */
export class Fishes extends Component {
  fishPool: Node[] = [];
  private readonly _depths = new Map<Node, number>();
  /** Those that have better things to do than to swim. */
  private readonly _busy = new Set<Node>();

  override onLoad(): void {
    this.fishPool = this.node.children.filter(({ name }) => name.startsWith('CC_nodeFish'));
    for (const fish of this.fishPool) {
      this._depths.set(fish, fish.y);
      onTap(fish, () => this.onTouchFish(fish));
    }
  }

  override update(dt: number): void {
    for (const fish of this.fishPool) {
      if (this._busy.has(fish)) continue;
      fish.x += SPEED * dt * fish.scaleX;
      if (Math.abs(fish.x) > TURNS_AT) fish.scaleX = -Math.sign(fish.x);
    }
  }

  onTouchFish(fish: Node): void {
    if (this._busy.size > 0) return;
    const tilt = 45 * fish.scaleX;
    this._leaveOff(
      fish,
      sound(SOUND.leap),
      put({ angle: tilt }),
      tweenTo(0.5, { y: LEAP, angle: 0 }),
      tweenTo(0.5, { y: fish.y, angle: -tilt }),
      put({ angle: 0 }),
    );
  }

  /** The first of them comes up for a ball that floats there. */
  swallow(ball: Node): void {
    const [fish] = this.fishPool;
    const { x, y } = this.node.convertToNodeSpaceAR(ball.worldPosition);
    const [slim, full] = fish.children;
    fish.stopAllActions();
    this._leaveOff(
      fish,
      put({ scaleX: 1, angle: 0 }),
      moveTo(1, x - 20, y),
      sound(SOUND.gulp),
      vanish(ball, slim),
      call(() => (full.active = true)),
      tweenTo(0.3, { y: this._depths.get(fish) }),
    );
  }

  private _leaveOff(fish: Node, ...steps: Action[]): void {
    this._busy.add(fish);
    fish.runAction(
      seq(
        ...steps,
        call(() => this._busy.delete(fish)),
      ),
    );
  }
}

const Fish = (at: { name: string; x: number; y: number; scaleX?: number }) => (
  <node {...at} width={64} height={60}>
    <Picture path="2d/map136/fish" />
    <Picture path="2d/map136/fishFull" active={false} />
  </node>
);

export const Tank = ({ x }: { x: number }) => (
  <node name="CC_nodeFishPool" x={x} y={GROUND_Y + 70}>
    <Fishes />
    <Prop picture="2d/map136/tank" y={-70} />
    <node name="bubble" x={44} y={54}>
      <FlipBook />
      <Picture path="2d/map136/bubbles1" />
      <Picture path="2d/map136/bubbles2" />
    </node>
    <Fish name="CC_nodeFish1" x={-40} y={62} />
    <Fish name="CC_nodeFish2" x={30} y={28} scaleX={-1} />
  </node>
);
