import {
  all,
  Component,
  color,
  delay,
  fadeOut,
  Label,
  type Node,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { Tools } from '@/framework';
import { AnswersTry, Draggable, dragAndDrop, figureOf, GROUND_Y, Picture } from '@/level/kit';
import { INK } from '@/shell/kit/pieces';
import { mgrSound } from '@/shell/sound/mgrSound';

/** Between which x the unicycles can be dragged. */
export const STRIP = { from: 70, to: 450 };
/** Pixels that two parked ones keep between their hubs. */
const APART = 80;
/** Pixels: the hub above the ground, and by how much the saddle raises a rider. */
const HUB = 30;
const SADDLE = 66;
/** Pixels within which somebody gets on it. */
const REACH = { x: 45, y: 90 };
/** Degrees a second. */
const SPIN = -360 / 0.3;
const BURST_SOUND = 183;

/** The life of a `Unicycle`. */
export class Bike extends Component {
  /** Its tyre is no match for the tacks. */
  bWorn = false;
  _nodeRole: Node | null = null;
  /** Nobody has been on it yet. */
  bFree = true;

  letDragPast(other: Bike): void {
    dragAndDrop(this.node, {
      axis: 'x',
      bounds: { left: STRIP.from, right: STRIP.to },
      miss: 'stay',
      onMiss: () => this._parkBeside(other),
    });
  }

  /** Let go on top of each other they roll apart, so that one sees which comes first. */
  private _parkBeside(other: Bike): void {
    const [first, second] = [this.node, other.node].sort((a, b) => a.x - b.x);
    if (!other.bFree || second.x - first.x >= APART) return;
    const x = Tools.clampf((first.x + second.x - APART) / 2, STRIP.from, STRIP.to - APART);
    first.runAction(tweenTo(0.15, { x }));
    second.runAction(tweenTo(0.15, { x: x + APART }));
  }

  isWithinReachOf({ x, y }: Node): boolean {
    return this.bFree && Math.abs(x - this.node.x) < REACH.x && y - this.node.y < REACH.y;
  }

  mount(rider: Node): void {
    this.bFree = false;
    this._nodeRole = rider;
    this.node.removeComponent(Draggable);
    this.node.stopAllActions();
    rider.y = GROUND_Y;
    figureOf(rider)!.node.y = SADDLE;
  }

  dismount(): void {
    const figure = figureOf(this._nodeRole!)!;
    figure.timeScale = 1;
    figure.node.runAction(tweenTo(0.15, { y: 0 }));
    this._nodeRole = null;
  }

  /** It stays under its rider; wheel and legs go round only while he moves. */
  roll(dt: number, bMoving: boolean, facing: number): void {
    const rider = this._nodeRole!;
    this.node.x = rider.x;
    this._part('frame').scaleX = facing;
    figureOf(rider)!.timeScale = bMoving ? 1 : 0;
    if (bMoving) this._part('wheel').angle += SPIN * dt;
  }

  playWheelBoom(): void {
    const air = this._part('air');
    this._part('wheel').active = false;
    this._part('wheelBed').active = air.active = true;
    air.runAction(all(scaleTo(0.3, 1.4), seq(delay(0.3), fadeOut(0.3))));
    mgrSound.play(BURST_SOUND);
  }

  private _part(name: string): Node {
    return this.node.find(name)!;
  }
}

export const Unicycle = ({
  n,
  x,
  tint,
  bWorn = false,
}: {
  n: number;
  x: number;
  tint: string;
  bWorn?: boolean;
}) => (
  <node name={`CC_nodeBike${n}`} x={x} y={GROUND_Y} width={96} height={120} anchorY={0.15}>
    <Bike bWorn={bWorn} />
    <node name="frame" y={HUB}>
      <Picture name="wheel" path={bWorn ? '2d/map080/wheelWorn' : '2d/map080/wheel'}>
        <AnswersTry />
      </Picture>
      <Picture name="wheelBed" path="2d/map080/wheelFlat" active={false} />
      <Picture path="2d/map080/unicycle" y={-6} anchorY={0} color={color(tint)} />
      <Picture name="air" path="2d/game/effect/smoke1" x={-44} y={-6} scale={0} active={false} />
    </node>
    <node y={HUB}>
      <Label text={String(n)} fontSize={30} outlineWidth={3} outlineColor={INK} />
    </node>
  </node>
);
