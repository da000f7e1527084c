/*
 * Builds the level as a tree of nodes whose parts find one another by name through `ref`, so a new
 * name for a node has to be carried into each `ref` to it and into the playthrough. The pieces
 * form a chain from left to right: the crate on the button destroys the gate's own rope, the
 * balloons then lift the gate, the log carries the hero over the hole in the ground, and the door
 * changes its picture when he touches it.
 */
import {
  BoxCollider,
  Camera,
  CircleCollider,
  color,
  Graphics,
  Label,
  RigidBody,
  RopeJoint,
  ref,
  ScreenFixed,
  Skeleton,
  Sprite,
} from '@/engine';
import { Button, Door, Draggable, Follower, Strings, Walker } from './parts';

/** Height of the ground, counted from the middle of the screen. */
const GROUND = -120;

/**
 * With `anchorY` 1 the node's y is its upper edge, so things stand at GROUND and the 280 reach
 * down to -400. Ends of -640 and 500 give x -70 and width 1140. The two pieces leave a hole from
 * 500 to 900 for the log, whose top is level with them.
 */
const Ground = ({ from, to }: { from: number; to: number }) => (
  <node x={(from + to) / 2} y={GROUND} width={to - from} height={280} anchorY={1}>
    <Sprite path="2d/game/ground/ground1280" />
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
  </node>
);

/**
 * Rises because its gravity is negative, and pulls at the gate's upper edge: 73 is half of its
 * height of 146. The rope starts slack: for the blue balloon it goes from 160 - 38 = 122 down to
 * -47 + 73 = 26, which is 96 of the 120 allowed. The joint sits on the balloon, so it outlasts the
 * gate's own one.
 */
const Balloon = ({ name, x, picture }: { name: string; x: number; picture: string }) => (
  <node name={name} x={x} y={160}>
    <Sprite path={`2d/game/common/${picture}`} />
    <RigidBody gravityScale={-1.5} linearDamping={1} fixedRotation />
    <CircleCollider radius={28} density={0.5} />
    <RopeJoint
      connectedBody={ref('gate', RigidBody)}
      anchor={{ x: 0, y: -38 }}
      connectedAnchor={{ x: 0, y: 73 }}
      maxLength={120}
    />
  </node>
);

/** One thing of each kind that the engine has to carry, on the way from the left to the right. */
export const yard = (
  <node name="yard" x={512} y={288}>
    <node name="sky">
      <Sprite path="2d/game/bg/meadow" />
    </node>
    <node name="level">
      <Ground from={-640} to={500} />
      <Ground from={900} to={2000} />

      <node name="button" y={GROUND + 13}>
        <Sprite path="2d/game/common/floorButton" />
        <RigidBody type="static" />
        <BoxCollider sensor />
        <Button
          thing="crate"
          pressedPicture="2d/game/common/floorButtonDown"
          holds={ref('gate', RopeJoint)}
        />
      </node>
      <node name="gate" x={200} y={GROUND + 73}>
        <Sprite path="2d/game/common/doorLocked" />
        <RigidBody fixedRotation />
        <BoxCollider width={100} height={146} density={0.1} />
        <RopeJoint
          connectedBody={ref('button', RigidBody)}
          anchor={{ x: 0, y: -73 }}
          connectedAnchor={{ x: 200, y: 0 }}
          maxLength={14}
        />
      </node>
      <node name="strings">
        <Graphics />
        <Strings ends={[ref('red'), ref('blue'), ref('green')]} load={ref('gate')} />
      </node>
      <Balloon name="red" x={140} picture="balloonRed" />
      <Balloon name="blue" x={200} picture="balloonBlue" />
      <Balloon name="green" x={260} picture="balloonGreen" />

      <node name="platform" x={600} y={GROUND - 16} width={170} height={32}>
        <Sprite path="2d/game/common/log" />
        <RigidBody type="kinematic" />
        <BoxCollider friction={0.6} />
        <Draggable from={600} to={800} />
      </node>
      <node name="door" x={1300} y={GROUND + 66}>
        <Sprite path="2d/game/common/doorWood" />
        <RigidBody type="static" />
        <BoxCollider width={60} sensor />
        <Door openPicture="2d/game/common/doorOpen" />
      </node>

      <node name="crate" x={-200} y={GROUND + 26}>
        <Sprite path="2d/game/common/crateSmall" />
        <RigidBody gravityScale={3} />
        <BoxCollider />
      </node>
      <node name="hero" x={-400} y={GROUND}>
        <RigidBody gravityScale={3} fixedRotation bullet />
        <BoxCollider width={44} height={80} offsetY={40} friction={0} />
        <Walker figure={ref('figure', Skeleton)} />
        <node name="figure">
          <Skeleton path="skeleton/quibbet" animation="idle" />
        </node>
      </node>

      <node name="title" y={230} color={color('#ffffff')}>
        <Label text="推箱子，放气球，拖木头" fontSize={40} outlineWidth={5} />
        <ScreenFixed />
      </node>
    </node>
    <node name="camera">
      <Camera layer={ref('level')} />
      <Follower target={ref('hero')} to={1000} />
    </node>
  </node>
);
