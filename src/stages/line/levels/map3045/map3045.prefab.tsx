import { ref } from '@/engine';
import { ExitDoor, Ground, Placard, Plant, Prop, Retort, Sea, Speech, Walls } from '@/level/kit';
import { Beam, Egg, Hint, LineStage, Seesaw, StopsPen, Ufo } from '@/stages/line/kit';

const YARD = -160;
const SHORE = -10;
const GATE = 240;
/** Degrees. */
const RAISED = 60;
/** Newton metres: a single line on the bridge's tip doesn't move it. */
const STIFFNESS = 8200;

export const map3045 = (
  <LineStage name="map3045" title="我要进城堡" place="spring" pits={false}>
    <Sea y={-235} sharks={[-230, -70, 110]} />
    <Ground to={-350} y={SHORE} depth={500} />
    <Ground name="CC_nodeGroud" from={GATE} y={YARD} />
    <Plant kind="treeBlossom" x={-460} y={SHORE} />
    <Walls />
    <Prop picture="2d/map3045/castle" x={GATE + 150} y={YARD}>
      <Retort line={['城堡重地，别乱摸！', '摸掉一块砖，\n赔一座城~']} by={ref('CC_nodeDoorEnd')} />
    </Prop>
    {/* Its left wall, and the flag on top. A line that went on behind it would weigh down the bridge by its length alone. */}
    <StopsPen x={GATE + 27} y={YARD} height={350} />
    <ExitDoor x={GATE + 100} y={YARD}>
      {/* Above its sign, which has the clue, and beside the hand that beckons. */}
      <Speech offset={{ x: -20, y: 194 }} side="right" cornered />
      <Retort line={['先过吊桥，再敲门！', '牌子上写着呢：\n只接待重要来宾']} />
    </ExitDoor>
    <Placard text="重要来宾" x={GATE + 100} y={YARD + 166} scale={0.8}>
      <Retort line="“重”字当头哦~" by={ref('CC_nodeDoorEnd')} />
    </Placard>
    {/* Whoever comes over the raised bridge ends up on it. */}
    <Beam name="canopy" from={[178, -6]} to={[GATE + 40, 22]} />
    <Seesaw
      name="drawbridge"
      x={GATE - 16}
      y={YARD - 8}
      left={220}
      right={12}
      angle={-RAISED}
      turns={[0, RAISED]}
      stiffness={STIFFNESS}
    >
      <Retort line={['嘎吱……我只认分量', '太轻的，\n我懒得弯腰~']} />
    </Seesaw>
    <Ufo x={-250} />
    <Egg />
    <Hint
      first={[
        [-400, 20],
        [160, 66],
        [-400, 40],
        [160, 86],
        [-400, 60],
      ]}
    />
  </LineStage>
);
