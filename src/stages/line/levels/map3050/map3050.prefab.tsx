import { Animation, AnimationClip, BoxCollider, RigidBody, Sprite } from '@/engine';
import { Ground, Pit, Plant, Prop } from '@/level/kit';
import { HIVE, Hint, Hive, LineStage, Walker } from '@/stages/line/kit';

const FIELD = -150;
const DITCH = { from: -90, to: 90, y: -262 };
const MILL = { x: -170, y: FIELD + 197 };

const TURNING = new AnimationClip('turning', {
  wrap: 'loop',
  tracks: {
    '': {
      angle: [
        [0, 0],
        [5, -360],
      ],
    },
  },
});

export const map3050 = (
  <LineStage name="map3050" title="小心蜜蜂！" place="farm" pits={false}>
    <Prop picture="2d/map3050/mill" x={MILL.x} y={FIELD} />
    <Pit from={DITCH.from} to={DITCH.to} y={FIELD} />
    <Ground to={DITCH.from} y={FIELD} />
    <Ground from={DITCH.from} to={DITCH.to} y={DITCH.y} flush bare />
    <Ground from={DITCH.to} y={FIELD} />
    <Prop picture="fence" x={-330} y={FIELD} />
    <Plant kind="sunflower" x={-450} y={FIELD} />
    <Plant kind="sunflower" x={470} y={FIELD} />
    <node name="CC_nodeHat" {...MILL} scale={0.86}>
      <RigidBody type="static" />
      <BoxCollider width={336} height={14} />
      <BoxCollider width={14} height={336} />
      <Sprite path="2d/map3050/sails" />
      <Animation defaultClip={TURNING} playOnLoad />
    </node>
    <Prop picture="2d/game/line/honey" x={40} y={DITCH.y} />
    <Walker x={-20} y={DITCH.y} />
    <Hive x={380} y={FIELD + HIVE.foot} stands angles={[130, 170]} />
    <Hint
      first={[
        [-150, FIELD + 24],
        [150, FIELD + 24],
      ]}
    />
  </LineStage>
);
