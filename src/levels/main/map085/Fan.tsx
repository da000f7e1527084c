import { Component, forever, rotateBy } from '@/engine';
import { AnswersTry, Picture, Retort } from '@/level/kit';

/** Seconds of one turn. */
const TURN = 0.4;

/** The life of a `Fan`: it shows one of its three pictures. */
export class Rotor extends Component {
  override start(): void {
    for (const name of ['nodeState1', 'nodeState2']) {
      this.node.find(name)!.children[0].runAction(forever(rotateBy(TURN, 360)));
    }
    this.run();
  }

  run(): void {
    this._show('nodeState1');
  }

  /** At each gust. */
  flip(): void {
    this._show(this.node.find('nodeState1')!.active ? 'nodeState2' : 'nodeState1');
  }

  rest(): void {
    this._show('nodeStop');
  }

  private _show(name: string): void {
    for (const state of this.node.find('states')!.children) state.active = state.name === name;
  }
}

const Turning = ({ name, angle }: { name: string; angle: number }) => (
  <node name={name} angle={angle}>
    <Picture path="2d/map085/blades">
      <Picture path="2d/map085/whirl" />
    </Picture>
  </node>
);

interface FanProps {
  name: string;
  x: number;
  y: number;
  /** What it says to fingers. */
  words: string;
}

/** Blows to the left. Its place is that of its axle. */
export const Fan = ({ name, x, y, words }: FanProps) => (
  <Picture name={name} path="2d/map085/fanBack" x={x} y={y} anchorX={48 / 130}>
    <node name="states" scaleX={0.64}>
      <Turning name="nodeState1" angle={0} />
      <Turning name="nodeState2" angle={60} />
      <Picture name="nodeStop" path="2d/map085/blades" />
    </node>
    <Rotor />
    <AnswersTry />
    <Retort line={words} />
  </Picture>
);
