import {
  type Action,
  backOut,
  call,
  color,
  delay,
  Label,
  type Node,
  on,
  ref,
  scaleTo,
} from '@/engine';
import { CardView, Figure, GROUND_Y, LastWord, LeavesAtWin, Picture, sound } from '@/level/kit';
import { Flame } from '@/level/kit/fire';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { TANK_X } from './Tank';

const BLAST_SOUND = 250;
/** Each with the seconds since the one before. */
const BLASTS = [
  { x: 760, y: -60, after: 0 },
  { x: 480, y: 40, after: 0.2 },
  { x: 930, y: 60, after: 0.15 },
  { x: 330, y: -50, after: 0.3 },
];

/** What is left of the tank, and of the hero in it. */
export const Wreck = () => (
  <node name="CC_nodeTankBad" x={TANK_X} y={GROUND_Y} active={false}>
    <Flame x={-130} y={70} />
    <Flame x={140} y={76} scale={1.2} />
    <node y={-4}>
      <Figure name="CC_nodeRoleBad" who="quibbet" animation="burnt" y={0} />
      <LastWord
        line={'光顾着深入，\n没想怎么出来'}
        by={ref('CC_nodeRoleBad')}
        how={{ at: { x: -62, y: 54 }, toThe: 'left' }}
      />
      <CardView at={ref('CC_nodeRoleBad')} above={80} width={720} />
    </node>
    <Picture path="2d/map109/wreck" x={-30} y={-2} anchorY={0} />
    <Picture name="CC_nodeRW" path="2d/map109/stamp" x={-330} y={210} angle={8} scale={0}>
      <node color={color('#d23a48')}>
        <Label text="任务完成" fontSize={56} />
      </node>
      <LeavesAtWin />
    </Picture>
  </node>
);

/** Four explosions in a row, within 0.65 s. */
export const blasts = (layer: Node): Action[] =>
  BLASTS.flatMap(({ after, ...place }) => [
    delay(after),
    sound(BLAST_SOUND),
    call(() => {
      const { x, y } = layer.convertToWorldSpaceAR(place);
      playSpineOnce('explosion', x, y, 1.6, layer, 'bong');
    }),
  ]);

export const stamp = (mark: Node): Action => on(mark, scaleTo(0.25, 1).ease(backOut));
