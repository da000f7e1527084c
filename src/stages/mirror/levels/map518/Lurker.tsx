import { all, backOut, Component, moveBy, type Node, put, ref, scaleTo, seq } from '@/engine';
import { AnswersTry, Lively, Picture, Remarks, remark, TRIED } from '@/level/kit';

/** Pixels from one eye to the middle between both; and by which fireflies fly apart. */
const APART = 12;
const ASTRAY = 16;

/** Two eyes in the dark, until a finger finds out whose they are. By day he is there as well, but not to be seen. */
export class Lurker extends Component {
  /** The night in which he first comes out. */
  night = 1;
  lines: readonly string[] = [];
  /** To a finger that remembers the place. */
  byDay = '';
  left: Node = null!;
  right: Node = null!;
  /** Whose eyes they are; without one they were no eyes. */
  owner: Node | null = null;

  private _bMet = false;
  private readonly _words = new Remarks([]);

  override onLoad(): void {
    this._words.lines = this.lines;
    this.node.on(TRIED, this._answer, this);
  }

  answerByDay(): void {
    remark(this.node, this.byDay);
  }

  private _answer(): void {
    if (!this._bMet) this._showUp();
    this._words.by(this.node, 1.6);
  }

  private _showUp(): void {
    const { left, right, owner } = this;
    this._bMet = true;
    if (owner) {
      left.active = right.active = false;
      owner.active = true;
      owner.runAction(seq(put({ scale: 0 }), scaleTo(0.25, 1).ease(backOut)));
      return;
    }
    left.runAction(all(moveBy(0.4, -ASTRAY, ASTRAY), scaleTo(0.4, 0.8)));
    right.runAction(all(moveBy(0.4, ASTRAY, -ASTRAY / 2), scaleTo(0.4, 0.8)));
  }
}

interface LurksProps {
  x: number;
  y: number;
  night: number;
  lines: readonly string[];
  byDay: string;
  /** Picture of the owner. */
  who?: string;
}

const Eye = ({ name, x }: { name: string; x: number }) => (
  <Picture name={name} path="2d/map518/eye" x={x}>
    <Lively breathe={0.2} period={2.3} />
  </Picture>
);

export const Lurks = ({ x, y, who, ...lurker }: LurksProps) => (
  <node name="lurker" x={x} y={y} width={74} height={62} active={false}>
    <AnswersTry />
    <Eye name="left" x={-APART} />
    <Eye name="right" x={APART} />
    {who ? <Picture name="owner" path={`2d/map518/${who}`} active={false} /> : null}
    <Lurker {...lurker} left={ref('left')} right={ref('right')} owner={who ? ref('owner') : null} />
  </node>
);
