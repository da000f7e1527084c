import { PolygonCollider, RigidBody } from '@/engine';
import { AnswersTry, Picture, Sea } from '@/level/kit';
import {
  Couple,
  curve,
  Exchange,
  Hint,
  LineStage,
  type Point,
  Reef,
  toVec,
} from '@/stages/line/kit';

const MOUNTAIN: Point[] = [
  [-170, -20],
  [-24, 74],
  [0, 130],
  [24, 74],
  [170, -20],
  [0, -70],
];

export const map3039 = (
  <LineStage name="map3039" title="在一起2" place="sea">
    <Reef x={-190} y={-196} width={40} />
    <Reef x={190} y={-196} width={40} />
    <Sea y={-245} sharks={[-400, 0, 400]} />
    <node name="mountain" y={-24}>
      <RigidBody type="static" />
      <PolygonCollider points={MOUNTAIN.map(toVec)} friction={0.6} />
      <Picture path="2d/map3039/mountain" y={130} anchorY={1}>
        <AnswersTry />
      </Picture>
    </node>
    <Couple hero={[110, 56]} girl={[-110, 56]} />
    <Exchange words={[['mountain', '想见面？翻过我呀~', { at: { x: 0, y: -74 }, below: true }]]} />
    <Hint
      first={curve(
        [-420, 10],
        [-370, -100],
        [-200, -166],
        [0, -186],
        [200, -166],
        [370, -100],
        [420, 10],
      )}
    />
  </LineStage>
);
