import { BoxCollider, CircleCollider, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { AnswersTry, Figure, Ground, Picture, Prop, Speech } from '@/level/kit';
import { circle, DrawingPad, Hint, LineStage, Walker } from '@/stages/line/kit';
import { Encore } from './map3024.aside';

const RING = -215;
const DRUM = { width: 110, height: 80 };
const STAND = RING + DRUM.height;
const TARGET_X = 270;
const PAD = { x: -150, y: 76, width: 340, height: 230 };

const Drum = ({ x }: { x: number }) => (
  <node name="drum" x={x} y={RING} {...DRUM} anchorY={0} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
    <Sprite path="2d/map3024/drum" />
    <AnswersTry />
  </node>
);

export const map3024 = (
  <LineStage name="map3024" title="画出投掷物只击中气球" place="spring" cat={[460, RING]}>
    <Prop picture="2d/map3024/tent" x={-50} y={RING} />
    <Ground name="CC_nodeGroud" y={RING} />
    <Drum x={-410} />
    <Drum x={TARGET_X} />
    <node name="CC_nodeApple" x={TARGET_X} y={60}>
      <RigidBody type="static" />
      <CircleCollider radius={48} sensor />
      <Picture path="2d/map3024/balloon" y={52} anchorY={1}>
        <AnswersTry />
      </Picture>
    </node>
    <Figure
      name="CC_nodeRoleMonster"
      who="monster"
      animation="wuerduo"
      x={TARGET_X}
      y={STAND}
      facesLeft
    >
      <RigidBody type="static" />
      <BoxCollider width={60} height={80} offsetY={40} />
      {/* His words keep off the balloon. */}
      <Speech offset={{ x: -55, y: 55 }} side="right" cornered />
    </Figure>
    <node name="CC_nodeRoleFirePos" />
    <Walker x={-410} y={STAND} />
    <DrawingPad {...PAD} caption="在这里画投掷物" />
    <Encore />
    <Hint first={circle([PAD.x, PAD.y], 56)} />
  </LineStage>
);
