import { Ground, Plant, Sea } from '@/level/kit';
import { Couple, Hint, LineStage } from '@/stages/line/kit';

const CLIFF = -50;

export const map3038 = (
  <LineStage name="map3038" title="让Quibby们在一起！" place="sunset" pits={false}>
    <Sea y={-230} still sharks={[-190, 20, 200]} />
    <Ground to={-350} y={CLIFF} />
    <Ground from={350} y={CLIFF} />
    <Plant kind="treeBlossom" x={-460} y={CLIFF} />
    <Plant kind="rose" x={410} y={CLIFF} />
    <Plant kind="bushBerries" x={490} y={CLIFF} />
    <Couple hero={[240, 84]} girl={[-240, 84]} />
    <Hint
      first={[
        [-400, CLIFF + 26],
        [-330, CLIFF + 24],
        [0, -160],
        [330, CLIFF + 24],
        [400, CLIFF + 26],
      ]}
    />
  </LineStage>
);
