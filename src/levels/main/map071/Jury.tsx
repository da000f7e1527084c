import {
  type Action,
  all,
  Component,
  call,
  color,
  delay,
  Label,
  type Node,
  on,
  scaleTo,
  seq,
} from '@/engine';
import { Figure, GROUND_Y, Picture, Prop, play, Retort, warn } from '@/level/kit';
import { INK } from '@/shell/kit/pieces';

const SEATS = [1, 2, 3];
const VERDICTS = ['动作再帅，\n我只看落地', '垫子归谁管？\n反正不归我', '钝角。'];
/** Pixels between two judges, and from the ground to their bench. */
const ELBOW_ROOM = 108;
const BENCH = 70;

/** The life of the `Judges`. */
export class Jury extends Component {
  /** Here he comes! */
  lookUp(): Action {
    return all(...SEATS.map((n) => warn(this._judge(n), { hold: 0.3, shrink: scaleTo(0.3, 0) })));
  }

  /** One card after the other. The third judge has a scale of his own. */
  showScore(bWon: boolean): Action {
    const cards = SEATS.map((n) => {
      const card = this.node.find(`CC_nodeScore${n}`)!;
      const score = n === 3 ? '钝角' : bWon ? '100分' : '0分';
      return seq(
        delay(0.1 + 0.5 * n),
        play(this._judge(n), 'dafen', 'dafen_idle'),
        call(() => (card.getComponentInChildren(Label)!.text = score)),
        on(card, scaleTo(0.1, 1)),
      );
    });
    return all(...cards);
  }

  private _judge(n: number): Node {
    return this.node.find(`CC_nodeJudgeSpine${n}`)!;
  }
}

export const Judges = ({ x }: { x: number }) => (
  <node name="CC_nodeJudges" x={x} y={GROUND_Y}>
    <Jury />
    {SEATS.map((n) => (
      <node x={(n - 2) * ELBOW_ROOM} y={BENCH}>
        <Picture name={`CC_nodeScore${n}`} path="2d/map071/scoreCard" y={90} anchorY={0} scale={0}>
          <node name={`CC_labelScore${n}`} y={33} width={86} height={44} color={color('#d8343f')}>
            <Label fontSize={34} overflow="shrink" />
          </node>
        </Picture>
        <Figure name={`CC_nodeJudgeSpine${n}`} who="customer" skin={`normal${n}`} y={0}>
          <Retort line={VERDICTS[n - 1]} />
        </Figure>
      </node>
    ))}
    <Prop picture="2d/map071/judgeTable" y={0} />
    {[...'裁判席'].map((word, i) => (
      <node x={(i - 1) * 95} y={29}>
        <Label text={word} fontSize={28} outlineWidth={2} outlineColor={INK} />
      </node>
    ))}
  </node>
);
