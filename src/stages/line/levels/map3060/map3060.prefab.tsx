import { Board, Figure, Ground, Placard, Plant, Sea } from '@/level/kit';
import { HIVE, Hint, Hive, LineStage, Reef, Walker } from '@/stages/line/kit';

const WALL = 220;
const TOP = 40;
const LEDGE = -80;

export const map3060 = (
  <LineStage name="map3060" title="进门就过关了！" place="sunset" pits={false}>
    <Reef x={-380} y={-170} width={130} />
    <Sea y={-245} sharks={[-170, 30]} />
    <Board x={WALL - 60} y={LEDGE} width={150} />
    <Ground from={WALL} y={TOP} depth={500} />
    <Plant kind="bush" x={470} y={TOP} />
    <Figure name="CC_nodeHat" who="men" x={-380} y={-170} />
    <Placard text="内有蜜蜂" x={-380} y={-126} angle={-5} scale={0.8} />
    <Walker x={WALL - 70} y={LEDGE} />
    <Hive x={-380} y={-170 + 134 + HIVE.foot} stands angles={[-50, 40]} bees={12} />
    <Hint
      first={[
        [WALL + 240, TOP + 24],
        [WALL - 170, TOP + 24],
        [WALL - 170, LEDGE - 60],
        [WALL - 18, LEDGE - 60],
      ]}
    />
  </LineStage>
);
