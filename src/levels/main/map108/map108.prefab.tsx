import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  CameraFollow,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  Plant,
  Sea,
  Sign,
  Title,
  Trigger,
  Walls,
  WarningMark,
} from '@/level/kit';
import { Choice, ChoiceRow } from '@/level/kit/choices';
import { PopIn } from '@/shell/kit/PopIn';
import { pictureOf, SHOES, type ShoeKind } from './shoes';

/** A jump from the cliff falls short of the far bank; a run does not. */
const CLIFF = { foot: 290, top: 450, edge: 490, height: 80 };
const FAR_BANK = 890;
const DOOR_X = 1700;

/** They hang in their button until they are chosen. */
const Shoes = ({ kind }: { kind: ShoeKind }) => (
  <node name={`CC_nodeShoe${kind}`} y={-12} width={70} height={50} anchorY={0}>
    <RigidBody gravityScale={3} fixedRotation enabled={false} />
    <BoxCollider friction={1} />
    <GameBodyMsg3 msgId={GameMsgIds.map3} />
    {[10, -10].map((x) => (
      <node x={x} y={x > 0 ? 4 : -1} anchorY={0} scale={0.9}>
        <Sprite path={pictureOf(kind)} />
      </node>
    ))}
  </node>
);

const Monster = ({ x }: { x: number }) => (
  <node name="CC_nodeMonster" x={x} y={GROUND_Y} width={76} height={96} anchorY={0}>
    <RigidBody type="kinematic" />
    <BoxCollider sensor />
    <GameBodyMsg msgId={GameMsgIds.map1} />
    <Figure name="CC_nodeMonsterSpine" who="monster" y={0} scale={1.25} facesLeft />
    <WarningMark y={122} />
  </node>
);

const Girlfriend = ({ x, y }: { x: number; y: number }) => (
  <node name="CC_nodeMonsterGirl" x={x} y={y} active={false}>
    <PopIn />
    <Figure who="monster" y={0} animation="shengqi_idle" facesLeft />
    <node y={20}>
      <Sprite path="2d/map108/skirt" />
    </node>
    <node x={16} y={80} angle={-18} scale={0.8}>
      <Sprite path="2d/map108/bow" />
      <Lively sway={6} period={0.9} />
    </node>
    <WarningMark name="CC_nodeWarning2" y={104} />
  </node>
);

export const map108 = (
  <Level name="map108" place="coast" open>
    <Title text="对线的装备选择" x={-70} y={200} />
    <CameraFollow end={DOOR_X + 100} />
    <Walls end={DOOR_X + 100} />
    <Sea x={(CLIFF.edge + FAR_BANK) / 2} sharks={[-110, 10, 120]} />
    <Ground
      to={CLIFF.edge}
      bends={[
        [CLIFF.foot, 0],
        [CLIFF.top, CLIFF.height],
      ]}
    />
    <Ground from={FAR_BANK} to={DOOR_X + 600} />
    <Sign x={370} y={GROUND_Y + 38} look="signDanger" />
    <Plant kind="tree" x={1250} />
    <ExitDoor x={DOOR_X} />
    <ChoiceRow from="above" x={-70} y={75}>
      {SHOES.map(({ kind, text }, i) => (
        <Choice name={`CC_nodeBtn${kind}`} x={(i - 1) * 150} width={136} height={130} text={text}>
          <Shoes kind={kind} />
        </Choice>
      ))}
    </ChoiceRow>
    <Trigger name="sight" x={150} y={100} width={100} height={900} msgId={GameMsgIds.map2} />
    <Girlfriend x={CLIFF.top + 6} y={GROUND_Y + CLIFF.height} />
    <Monster x={250} />
    <Hero x={-380} />
  </Level>
);
