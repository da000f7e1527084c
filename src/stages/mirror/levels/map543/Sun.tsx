import {
  type Action,
  all,
  Component,
  call,
  delay,
  fadeOut,
  meanwhile,
  moveBy,
  type Node,
  on,
  ref,
  Sprite,
  seq,
} from '@/engine';
import {
  AnswersTry,
  Flicker,
  Lively,
  Picture,
  Retort,
  say,
  vanish,
  WarningMark,
  warn,
} from '@/level/kit';

/** The life of the `Sun`. */
export class Timid extends Component {
  face: Sprite = null!;
  nodeSunJX: Node = null!;
  nodeSunWarning: Node = null!;
  /** Something that could go bang is near. */
  bUneasy = false;

  /** Bangs from which it hasn't recovered yet. */
  private _frights = 0;

  override update(): void {
    this.nodeSunJX.active = this._frights > 0 || this.bUneasy;
  }

  /** A bang nearby: it runs off. */
  flee(): Action {
    const { node } = this;
    return seq(
      call(() => void (this.face.path = '2d/map543/sunScared')),
      this._startle(true),
      warn(this.nodeSunWarning, { hold: 0.2, scale: 0.6 }),
      call(() => void (node.scaleX = -1)),
      on(node, all(moveBy(0.5, 500, 0), seq(delay(0.3), fadeOut(0.2)))),
      vanish(node),
    );
  }

  /** A crash on the ground. */
  wince(): Action {
    return seq(this._startle(true), delay(0.8), this._startle(false));
  }

  /** A bang far away. */
  flinch(): Action {
    const relief = say(this.node, '吓我一跳！\n还好离得远', { below: true });
    return seq(this._startle(true), meanwhile(relief), delay(1.3), this._startle(false));
  }

  private _startle(bStartled: boolean): Action {
    return call(() => void (this._frights += bStartled ? 1 : -1));
  }
}

export const Sun = ({ x, y }: { x: number; y: number }) => (
  <node name="CC_nodeSun" x={x} y={y} width={120} height={120}>
    <Picture name="sunFace" path="2d/map543/sun">
      <Lively sway={5} breathe={0.02} />
    </Picture>
    <node name="CC_nodeSunJX" active={false}>
      <Flicker every={0.1} />
      <Picture path="2d/game/effect/sweat" x={62} y={34} angle={-40} />
      <Picture path="2d/game/effect/sweat" x={-70} y={8} angle={70} />
    </node>
    <WarningMark name="CC_nodeSunWarning" x={100} y={-20} />
    <AnswersTry />
    <Retort line={'太阳好像很怕响声'} by={ref('CC_nodeRole')} />
    <Timid
      face={ref('sunFace', Sprite)}
      nodeSunJX={ref('CC_nodeSunJX')}
      nodeSunWarning={ref('CC_nodeSunWarning')}
    />
  </node>
);
