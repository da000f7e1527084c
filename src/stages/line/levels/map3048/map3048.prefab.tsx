import { Sea } from '@/level/kit';
import { Couple, FarOff, Hint, LineStage, Post, Seesaw } from '@/stages/line/kit';

const PIVOT = { x: 230, y: -110 };
const PLANK = { left: 170, right: 170, turns: [-16, 16] as [number, number], stiffness: 10 };

export const map3048 = (
  <LineStage name="map3048" title="在一起4" place="morning">
    {[-460, 0, 460].map((x) => (
      <FarOff picture="2d/map3048/garland" x={x} y={150} />
    ))}
    <FarOff picture="2d/map3048/swanBoat" x={0} y={-190} scale={0.9} bob={3} />
    <Post x={-PIVOT.x} from={-400} to={PIVOT.y} />
    <Post x={PIVOT.x} from={-400} to={PIVOT.y} />
    <Sea y={-240} sharks={[-430, -130, 430]} />
    <Seesaw name="left" x={-PIVOT.x} y={PIVOT.y} {...PLANK} />
    <Seesaw name="right" {...PIVOT} {...PLANK} />
    <Couple hero={[260, 84]} girl={[-260, 84]} />
    <Hint
      first={[
        [-140, -74],
        [140, -74],
      ]}
    />
  </LineStage>
);
