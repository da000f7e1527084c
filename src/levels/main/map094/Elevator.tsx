import {
  type Action,
  all,
  Component,
  call,
  color,
  delay,
  Label,
  Mask,
  type Node,
  on,
  type PrefabChild,
  seq,
  tweenTo,
} from '@/engine';
import { AnswersTry, appear, cutScene, Figure, Picture, Retort, sound, vanish } from '@/level/kit';
import { randomItem } from '@/sets/queue';

/** Width of a leaf, which is half that of the cabin. */
const LEAF = 70;
/** Pixels from the middle of the cabin to its call button. */
const BUTTON_X = -130;
const SLIDE_TIME = 0.5;
const SOUND = { call: 190, bell: 204, close: 205 };

/** The life of an `ElevatorShaft`. */
export class Elevator extends Component {
  private _bOpen = false;

  /** From the call until the leaves have shut again, which takes 5 s at least. */
  get isOpen(): boolean {
    return this._bOpen;
  }

  /** What is in here is behind the leaves. */
  get cabin(): Node {
    return this.node.find('cabin')!;
  }

  get passengers(): Node[] {
    return this.cabin.children.filter(({ name }) => name === 'passenger');
  }

  /** Whether all of his width is within that of the cabin, on whatever floor. */
  spans(who: Node): boolean {
    return Math.abs(who.worldPosition.x - this.node.worldPosition.x) + who.width / 2 <= LEAF;
  }

  /** It comes and opens; then the steps of its stay, and it closes. */
  openDT(stay: Action[], whenShut?: () => void): void {
    if (this._bOpen) return;
    this._bOpen = true;
    const light = this.node.find('nodeGreen')!;
    for (const passenger of this.passengers) randomItem(passenger);
    cutScene(
      this.node,
      appear(light),
      sound(SOUND.call),
      delay(0.5),
      sound(SOUND.bell),
      delay(0.5),
      vanish(light),
      this._slide(LEAF),
      seq(...stay),
      sound(SOUND.close),
      this._slide(0),
      call(() => {
        this._bOpen = false;
        whenShut?.();
      }),
    );
  }

  /** It has gone up to that floor, and lets out whoever is in it. */
  arrive(floor: string): Action {
    const plate = this.node.find('floor')!.getComponent(Label)!;
    const tell = call(() => void (plate.text = floor));
    return seq(tell, sound(SOUND.bell), delay(0.4), this._slide(LEAF));
  }

  private _slide(way: number): Action {
    const leaf = (name: string, x: number) => on(this.node.find(name)!, tweenTo(SLIDE_TIME, { x }));
    return all(leaf('nodeDtLeft', -way), leaf('nodeDtRight', way));
  }
}

interface ShaftProps {
  name: string;
  x: number;
  y: number;
  floor: string;
  children?: PrefabChild;
}

/** An elevator with three passengers and its call button. */
export const ElevatorShaft = ({ floor, children, ...at }: ShaftProps) => (
  <node {...at}>
    <Picture path="2d/map094/frame" anchorY={0}>
      <AnswersTry />
    </Picture>
    <node name="floor" y={214} color={color('#ffe08a')}>
      <Label text={floor} fontSize={26} />
    </node>
    <Picture name="call" path="2d/map094/call" x={BUTTON_X} y={104}>
      <AnswersTry />
      <Retort line={'你戳不算，\n得站门口按'} />
      <Picture name="nodeGreen" path="2d/map094/callLit" active={false} />
    </Picture>
    <node width={2 * LEAF} height={170} anchorY={0}>
      <Mask />
      <Picture name="cabin" path="2d/map094/cabin" anchorY={0}>
        <Figure name="passenger" who="customer" skin="normal1" x={0} y={16} />
        <Figure name="passenger" who="customer" skin="normal2" x={-42} y={3} />
        <Figure name="passenger" who="customer" skin="normal3" x={42} y={3} facesLeft />
      </Picture>
      <Picture name="nodeDtLeft" path="2d/map094/leaf" anchorX={1} anchorY={0} />
      <Picture name="nodeDtRight" path="2d/map094/leaf" anchorX={0} anchorY={0} />
    </node>
    <Elevator />
    {children}
  </node>
);
