/*
 * Turns the task round: the hive stands at the bottom of a well and the hero rides a cloud that
 * moves to and fro. The stroke has to cover the well and be heavy enough to stay there, which the
 * hint gets by laying line upon line.
 */
import { ref } from '@/engine';
import { AnswersTry, CardView, Cloud, Ground, Pit, Plant, Prop, Retort } from '@/level/kit';
import {
  HIVE,
  Hint,
  Hive,
  LineStage,
  type Point,
  StopsPen,
  ToAndFro,
  Walker,
} from '@/stages/line/kit';

const SAND = -100;
/**
 * The well is 150 wide and 170 deep, and the hive stands in its middle at -270.
 */
const WELL = { from: -345, to: -195, y: -270 };

/** Too high for a line that goes on far beyond the well: it would lie there by its length alone. */
const Obelisk = ({ x }: { x: number }) => (
  <>
    <Prop picture="2d/map3056/obelisk" x={x} y={SAND} />
    <StopsPen x={x} y={SAND} height={232} />
  </>
);

/**
 * The obelisks at -452 and -88 leave 32 free beyond each end of the hinted lid, which lies 75 over
 * the rim on both sides.
 */
export const map3056 = (
  <LineStage name="map3056" title="小心蜜蜂！" place="desert" pits={false}>
    <Pit from={WELL.from} to={WELL.to} y={SAND} />
    <Ground to={WELL.from} y={SAND} />
    <Ground from={WELL.from} to={WELL.to} y={WELL.y} flush bare />
    <Ground from={WELL.to} y={SAND} />
    <Obelisk x={-452} />
    <Obelisk x={-88} />
    <Plant
      kind="cactus"
      x={200}
      y={SAND}
      retort={['哎，手指疼不疼？', '我也怕蜜蜂，\n可我跑不了']}
    />
    <Plant kind="palm" x={450} y={SAND} />
    <Cloud x={60} y={50} width={170}>
      <ToAndFro axis="x" from={60} to={380} seconds={3} />
    </Cloud>
    <Walker x={60} y={50} friction={1}>
      <AnswersTry />
      <Retort line={['别挠，会掉下去的！', '你追得上我，\n线可追不上~']} />
    </Walker>
    <Hive x={-270} y={WELL.y + HIVE.foot} stands angles={[80, 100]} bees={11} />
    {/* The bees under their lid are the point. */}
    <CardView at={ref('map3056')} above={-70} width={1024} />
    <Hint
      first={[0, 1, 2, 3, 4, 5].flatMap((layer): Point[] => {
        // Six layers, 14 apart, from -80 up to -10.
        const y = SAND + 20 + 14 * layer;
        const ends: Point[] = [
          [-420, y],
          [-120, y],
        ];
        // Every other layer runs from right to left, so the end of one lies right under the start
        // of the next. Without the turn, the stroke would cut back across the well between layers.
        // The array is new for each layer, so reversing it in place affects no other.
        return layer % 2 ? ends.reverse() : ends;
      })}
    />
  </LineStage>
);
