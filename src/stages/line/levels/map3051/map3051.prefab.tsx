/*
 * Puts the hero on a small platform between two hives, one hanging from a cloud at his upper left
 * and one standing on a cloud at his lower right. Their bees set out downwards and upwards, so
 * neither a roof nor a floor alone keeps them off.
 */
import { AnswersTry, Platform, Prop, Retort } from '@/level/kit';
import { Exchange, FarOff, HIVE, Hint, Hive, LineStage, Walker } from '@/stages/line/kit';

/** From the middle, so near that a ring with room to spare would take them in. */
const NEXT_DOOR = 100;

/**
 * The hinted ring is 50 wide to each side: 18 clear of the platform's ends at 32, and well inside
 * the hives at 100. Its last two points repeat the second and third, so the stroke overlaps its
 * own beginning and leaves no gap.
 */
export const map3051 = (
  <LineStage name="map3051" title="小心蜜蜂！" place="high">
    <FarOff picture="2d/game/line/farIsle" x={-300} y={-170} scale={1.1} bob={5} />
    <FarOff picture="2d/game/line/farIsle" x={400} y={20} scale={0.7} bob={5} />
    <FarOff picture="2d/game/line/airship" x={240} y={110} scale={0.8} bob={10} />
    <Prop picture="cloudPlatform" x={-NEXT_DOOR} y={94} scale={0.7} />
    <Prop picture="cloudPlatform" x={NEXT_DOOR} y={-145} scale={0.7} />
    <Platform x={0} y={-70} width={64} />
    <Walker x={0} y={-70}>
      <AnswersTry />
      <Retort line={['嘘……隔壁都是蜂！', '别吵，我也不敢动']} />
    </Walker>
    <Hive x={-NEXT_DOOR} y={100 - HIVE.top} angles={[-120, -80]} bees={5} />
    <Hive x={NEXT_DOOR} y={-110 + HIVE.foot} stands second angles={[60, 100]} bees={5} />
    <Exchange
      words={[
        ['CC_nodeRole', '左邻右舍……都是蜂？', { at: { x: 16, y: 90 }, toThe: 'right' }],
        ['CC_nodeBeeMaker1', '远亲不如近邻，嗡~', { at: { x: 40, y: 30 }, toThe: 'right' }],
      ]}
    />
    <Hint
      first={[
        [0, 44],
        [-34, 32],
        [-50, 0],
        [-50, -116],
        [-30, -140],
        [30, -140],
        [50, -116],
        [50, 0],
        [34, 32],
        [0, 44],
        [-34, 32],
        [-50, 0],
      ]}
    />
  </LineStage>
);
