import { BoxCollider, ref } from '@/engine';
import { AnswersTry, CardView, Picture, Retort, Sea } from '@/level/kit';
import { Couple, circle, FarOff, Hint, LineStage, Post, Seesaw } from '@/stages/line/kit';
import { HeavyHeart } from './map3048.aside';

const PIVOT = { x: 230, y: -110 };
const PLANK = { left: 170, right: 170, stiffness: 10 };
const TILT = 16;

/** It keeps her end down, unless something heavier lies on the other one. */
const Ballast = () => (
  <Picture name="ballast" path="2d/map3048/ballast" x={-146} y={12} anchorY={0}>
    <AnswersTry />
  </Picture>
);

export const map3048 = (
  <LineStage name="map3048" title="在一起4" place="morning">
    <FarOff picture="2d/map3048/garland" x={0} y={240} />
    <FarOff picture="2d/map3048/swanBoat" x={0} y={-190} scale={0.9} bob={3}>
      <AnswersTry />
      <Retort line={['情侣船，单个不载~', '先凑一对再来！']} />
    </FarOff>
    <Post x={-PIVOT.x} from={-400} to={PIVOT.y} />
    <Post x={PIVOT.x} from={-400} to={PIVOT.y} />
    <Sea y={-240} sharks={[-130, -430, 430]} />
    <Seesaw name="left" x={-PIVOT.x} y={PIVOT.y} angle={TILT} turns={[-2 * TILT, 0]} {...PLANK}>
      <BoxCollider width={44} height={44} offsetX={-146} offsetY={34} density={42} />
      <Ballast />
    </Seesaw>
    <Seesaw name="right" {...PIVOT} turns={[-TILT, TILT]} {...PLANK} />
    <Couple hero={[260, -30]} girl={[-260, -30]} />
    <HeavyHeart />
    {/* Down to the sharks. */}
    <CardView at={ref('map3048')} above={-150} width={620} />
    <Hint
      first={[
        [-150, -4],
        [-50, -24],
        ...circle([0, -114], 48),
        ...circle([0, -114], 42),
        [140, -68],
      ]}
    />
  </LineStage>
);
