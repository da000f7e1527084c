import { all, backOut, Component, moveBy, put, scaleTo, seq } from '@/engine';
import { AnswersTry, Lively, Picture, Remarks, remark, TRIED } from '@/level/kit';

/** Pixels from one eye to the middle between both; and by which fireflies fly apart. */
const APART = 15;
const ASTRAY = 16;
/** His words leave him in sight, and the stone beside him. */
const ASIDE = { at: { x: 26, y: 26 }, toThe: 'right' } as const;

/** Two eyes in the dark, until a finger finds out whose they are. By day he is there as well, but not to be seen. */
export class Lurker extends Component {
  /** The night in which he first comes out. */
  night = 1;
  lines: readonly string[] = [];
  /** To a finger that remembers the place. */
  byDay = '';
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
    this._words.by(this.node, 1.6, ASIDE);
  }

  private _showUp(): void {
    const [left, right, owner] = this.node.children;
    this._bMet = true;
    // Without one they were no eyes.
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

const Eye = ({ x }: { x: number }) => (
  <Picture path="2d/map518/eye" x={x}>
    <Lively breathe={0.2} period={2.3} />
  </Picture>
);

export const Lurks = ({ x, y, who, ...lurker }: LurksProps) => (
  <node name="lurker" x={x} y={y} width={74} height={62} active={false}>
    <AnswersTry />
    <Eye x={-APART} />
    <Eye x={APART} />
    {who ? <Picture path={`2d/map518/${who}`} active={false} /> : null}
    <Lurker {...lurker} />
  </node>
);
