import { ExitDoor, Ground, Plant, Prop, Sea } from '@/level/kit';
import { Egg, Hint, LineStage, Seesaw, Ufo } from '@/stages/line/kit';

const YARD = -160;
const GATE = 240;
/** Degrees. */
const RAISED = 46;

export const map3045 = (
  <LineStage name="map3045" title="我要进城堡" place="spring" pits={false} cat={[-420, 20]}>
    <Sea y={-235} sharks={[-230, -70, 110]} />
    <Ground to={-350} y={20} depth={500} />
    <Ground name="CC_nodeGroud" from={GATE} y={YARD} />
    <Plant kind="treeBlossom" x={-460} y={20} />
    <Prop picture="2d/map3045/castle" x={GATE + 150} y={YARD} />
    <ExitDoor x={GATE + 100} y={YARD} />
    <Seesaw
      name="drawbridge"
      x={GATE - 16}
      y={YARD - 8}
      left={250}
      right={12}
      angle={-RAISED}
      turns={[0, RAISED]}
      stiffness={900}
    />
    <Ufo x={-250} />
    <Egg />
    <Hint
      first={[
        [-400, 50],
        [120, 56],
      ]}
    />
  </LineStage>
);
