import {
  Component,
  call,
  color,
  delay,
  Label,
  later,
  Mask,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  type PrefabChild,
  put,
  quadIn,
  quadOut,
  ref,
  repeat,
  Skeleton,
  Sprite,
  seq,
  until,
} from '@/engine';
import {
  AnswersTry,
  type CutScene,
  cutScene,
  Figure,
  GROUND_Y,
  play,
  StaysInSight,
  say,
  sound,
} from '@/level/kit';

const TOP_FLOOR = 18;
/** From where it is on its way up to who is there already. */
const MIDWAY = 8;
/** Seconds that it takes from floor to floor. */
const FLOOR_TIME = 0.12;
const LEAF = { width: 50, height: 136 };
const OPENS_SOUND = 204;
const SHUTS_SOUND = 205;
const CREAK_SOUND = 226;
const FALL_SOUND = 129;
/** Pixels below its place at which nothing of it shows above the clouds. */
const DEPTH = 230;
/** From the rider to above the lift: his words leave the number of the floor in sight. */
const ROOF = { x: 0, y: 122 };

/** What comes of waiting for it, each time. */
const FULL = [
  '满了满了！\n等下一趟~',
  '还是你？年纪轻轻，\n动动腿嘛！',
  '超载了！踩空气\n都比等我快~',
  '还在等？跳起来，\n空中再跳一次！',
];

const OVERTAKEN = '18楼到了！\n……你怎么先到的？';

/** Comes all the way down at a call, and is full. */
export class Elevator extends Component {
  /** He has seen who is in it. */
  bSeen = false;
  /** On its way down or up, or full at the bottom. */
  bBusy = false;
  floor: Label = null!;
  left: Node = null!;
  right: Node = null!;
  /** Speaks for all who are in it. */
  rider: Node = null!;

  private _rides = 0;
  private _bUp = false;
  private _scene: CutScene | null = null;

  call(): void {
    if (this.bBusy || this._bUp) return;
    this.bBusy = true;
    const excuse = FULL[Math.min(this._rides++, FULL.length - 1)];
    this._scene = cutScene(
      this.node,
      this._ride(TOP_FLOOR, 1),
      sound(OPENS_SOUND),
      call(() => void (this.bSeen = true)),
      this._slide(LEAF.width),
      say(this.rider, excuse, { hold: 1.6, at: ROOF }),
      sound(SHUTS_SOUND),
      this._slide(0),
      this._ride(1, TOP_FLOOR),
      call(() => void (this.bBusy = false)),
    );
  }

  /** It does get up there, once. */
  comeUp(x: number, y: number): void {
    if (this._bUp) return;
    this._bUp = true;
    this.forget();
    for (const [leaf, side] of [[this.left, -1] as const, [this.right, 1] as const]) {
      leaf.x = (side * LEAF.width) / 2;
    }
    this.floor.text = String(MIDWAY);
    const { node, rider } = this;
    this._scene = cutScene(
      node,
      on(node, put({ x, y: y - DEPTH })),
      meanwhile(this._ride(MIDWAY, TOP_FLOOR)),
      on(node, moveBy((TOP_FLOOR - MIDWAY) * FLOOR_TIME, 0, DEPTH).ease(quadOut)),
      sound(OPENS_SOUND),
      this._slide(LEAF.width),
      meanwhile(say(rider, OVERTAKEN, { hold: 1.8, at: ROOF })),
    );
  }

  /** With one too many in it, as soon as it is up. */
  fallDown(): void {
    const { node, rider } = this;
    const crowd = rider.parent!.children.filter((one) => one.getComponentInChildren(Skeleton));
    cutScene(
      node,
      until(() => !this._scene?.isPlaying),
      ...crowd.map((one) => play(one, 'jingxia')),
      delay(1.1),
      sound(CREAK_SOUND),
      on(node, moveBy(0.12, 0, -22), delay(0.5), moveBy(0.12, 0, -22), delay(0.6)),
      sound(FALL_SOUND),
      meanwhile(this._ride(TOP_FLOOR, 1)),
      on(node, moveBy(0.5, 0, -DEPTH).ease(quadIn)),
    );
  }

  /** Nobody waits for it any more. */
  forget(): void {
    this._scene?.stop();
  }

  private _ride(from: number, to: number) {
    const way = Math.sign(to - from);
    let floor = from;
    const step = seq(
      delay(FLOOR_TIME),
      call(() => (this.floor.text = String((floor += way)))),
    );
    return repeat(Math.abs(to - from), step);
  }

  private _slide(open: number) {
    return later(() =>
      seq(
        meanwhile(on(this.left, moveTo(0.35, -LEAF.width / 2 - open, 0))),
        on(this.right, moveTo(0.35, LEAF.width / 2 + open, 0)),
      ),
    );
  }
}

const Leaf = ({ side }: { side: -1 | 1 }) => (
  <node name={side < 0 ? 'leafLeft' : 'leafRight'} x={(side * LEAF.width) / 2} anchorY={0}>
    <Sprite path="2d/map021/elevatorDoor" />
  </node>
);

/** The tempting way up. */
export const Lift = ({ x, children }: { x: number; children?: PrefabChild }) => (
  <node name="CC_nodeLift" x={x} y={GROUND_Y - 7} width={124} height={178} anchorY={0}>
    {/* Below 0, so that a finger on the shut doors finds the lift, and not whoever is behind them. */}
    <node anchorY={0} zIndex={-2}>
      <Sprite path="2d/map021/elevator" />
    </node>
    <node name="floor" y={159} color={color('#ffd451')}>
      <Label text={String(TOP_FLOOR)} fontSize={22} />
      <StaysInSight />
    </node>
    <node y={6} width={100} height={LEAF.height} anchorY={0} zIndex={-1}>
      <Mask />
      {/* On each other's shoulders, so that they are seen behind whoever stands before the lift. */}
      <Figure who="customer" x={27} y={2} scale={0.8} facesLeft />
      <Figure who="monster" x={-24} y={2} scale={0.8} />
      <Figure name="rider" who="monster" x={4} y={58} scale={0.85} />
      <Leaf side={-1} />
      <Leaf side={1} />
    </node>
    <AnswersTry />
    {children}
    <Elevator
      floor={ref('floor', Label)}
      left={ref('leafLeft')}
      right={ref('leafRight')}
      rider={ref('rider')}
    />
  </node>
);
