import {
  BoxCollider,
  CircleCollider,
  color,
  Label,
  RevoluteJoint,
  RigidBody,
  ref,
  Sprite,
  type Vec2,
} from '@/engine';
import { GameBodyFall } from '@/level/components/GameBodyFall';
import { GameClickBalloon } from '@/level/components/GameClickBalloon';
import { GameDragBody } from '@/level/components/GameDragBody';
import {
  AnswersTry,
  ButtBox,
  CardView,
  ExitDoor,
  FalseDoor,
  GROUND_Y,
  Ground,
  GroundShadow,
  Hero,
  LastWord,
  LetHeroPass,
  Level,
  Lively,
  Picture,
  Retort,
  Title,
  WithinReach,
} from '@/level/kit';
import { StillHangs } from './map053.aside';

/** High enough to hang upside down from its lowest nail. */
const SIGN = { x: 135, y: 130 };
/** Pixels from its middle to each nail. */
const NAIL = 72;
/** So much that one swing around the lowest nail ends upside down. */
const DAMPING = 2;
const DOOR_X = 400;
const PULL_SOUND = 265;

const FortuneSign = () => (
  <node name="CC_nodeFu" {...SIGN} width={200} height={200}>
    <RigidBody
      gravityScale={0}
      linearDamping={DAMPING}
      angularDamping={DAMPING}
      allowSleep={false}
    />
    <CircleCollider radius={80} density={1} sensor />
    <Sprite path="2d/map053/fortuneSign" />
    <AnswersTry />
    <Retort line={'福到没到，\n看我的头~'} />
  </node>
);

const Nail = ({ name, x, y }: { name: string } & Vec2) => (
  <node name={`CC_nodeNail${name}`} x={SIGN.x + x} y={SIGN.y + y} width={64} height={64}>
    <RigidBody type="static" />
    <RevoluteJoint connectedBody={ref('CC_nodeFu', RigidBody)} connectedAnchor={{ x, y }} />
    <GameClickBalloon soundId={PULL_SOUND} />
    <Picture path="2d/map053/nail" />
  </node>
);

const Weight = () => (
  <node name="CC_nodeWeight" x={245} y={GROUND_Y} width={100} height={84} anchorY={0}>
    <RigidBody gravityScale={5} fixedRotation />
    <BoxCollider density={4} friction={1} />
    <Sprite path="2d/map053/weight" />
    <node y={30}>
      <Label text="千斤" fontSize={28} />
    </node>
    <GroundShadow />
    <LetHeroPass />
    <GameDragBody />
    <GameBodyFall limitHeight={-30} />
    <WithinReach />
  </node>
);

const Lantern = ({ x }: { x: number }) => (
  <Picture path="2d/map053/lantern" x={x} y={520} anchorY={1}>
    <Lively sway={1} period={3} />
    <AnswersTry />
  </Picture>
);

const Scroll = ({ x, text }: { x: number; text: string }) => (
  <Picture path="2d/map053/scroll" x={x} y={GROUND_Y + 85}>
    <AnswersTry />
    <node color={color('#ffe08a')}>
      <Label text={[...text].join('\n')} fontSize={25} lineHeight={28} />
    </node>
  </Picture>
);

export const map053 = (
  <Level name="map053" place="indoor">
    <Lantern x={-228} />
    <Lantern x={285} />
    <Title name="CC_labelDesc" text="福还没到" x={-80} y={200} />
    <Scroll x={DOOR_X - 80} text="福到门开" />
    <Scroll x={DOOR_X + 80} text="不到不开" />
    <Ground name="CC_nodeGroud" />
    <FalseDoor name="CC_nodeDoorFalse" look="doorLocked" x={DOOR_X} />
    <ExitDoor x={DOOR_X} active={false} />
    <FortuneSign />
    <node name="CC_nodeNails">
      <Nail name="Top" x={0} y={NAIL} />
      <Nail name="Left" x={-NAIL} y={0} />
      <Nail name="Right" x={NAIL} y={0} />
      <Nail name="Bottom" x={0} y={-NAIL} />
    </node>
    <node name="CC_nodeBoxs">
      {[-222, -158].map((x) => (
        <ButtBox name="box" x={x} />
      ))}
    </node>
    <Weight />
    <node name="CC_nodeBoxItems" />
    <LastWord
      line={'福到了！能把我\n翻回来了吗？'}
      by={ref('CC_nodeFu')}
      how={{ at: { x: -84, y: -10 }, toThe: 'left' }}
    />
    <CardView at={ref('CC_nodeFu')} above={14} width={700} />
    <Hero x={-380} />
    <StillHangs />
  </Level>
);
