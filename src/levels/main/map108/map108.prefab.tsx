/*
 * Lays out the coast from the hero's start to the door beyond the sea, with the monster in
 * between. Bodies and triggers carry message ids, which `map108` answers: map1 when hero and
 * monster meet, map2 for the monster's sight, map3 when the shoes touch something, map4 for the
 * spray. Buttons, shoes and pictures are all named after the kinds in `SHOES`, so a new kind needs
 * its picture, too.
 */
import { BoxCollider, RigidBody, ref, ScreenFixed } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  CameraFollow,
  CardView,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  Picture,
  Plant,
  Prop,
  Sea,
  Sign,
  Title,
  Trigger,
  Walls,
  WarningMark,
} from '@/level/kit';
import { Choice, ChoiceRow } from '@/level/kit/choices';
import { PopIn } from '@/shell/kit/PopIn';
import { Fates } from './map108.aside';
import { pictureOf, SHOES, type ShoeKind } from './shoes';

/** Too wide for a jump. */
const SEA = { from: 400, to: 800 };
/**
 * Camera and walls end 100 px behind the door, at 1600, and the track is four times this long,
 * 6000 px.
 */
const DOOR_X = 1500;
/**
 * At 342, just short of the water. The monster's girlfriend stands at the same x, so she appears
 * at the hut.
 */
const HUT_X = SEA.from - 58;

/** They hang in their button until they are chosen. */
const Shoes = ({ kind }: { kind: ShoeKind }) => (
  <node name={`CC_nodeShoe${kind}`} y={-12} width={70} height={50} anchorY={0}>
    <RigidBody gravityScale={3} fixedRotation enabled={false} />
    <BoxCollider friction={1} />
    <GameBodyMsg3 msgId={GameMsgIds.map3} />
    {[10, -10].map((x) => (
      <Picture path={pictureOf(kind)} x={x} y={x > 0 ? 4 : -1} anchorY={0} scale={0.9} />
    ))}
  </node>
);

/** In speed shoes he is too fast to sink. It runs the whole way and a trace above the ground, so that no edge trips him. */
const RaceTrack = () => (
  <node
    name="CC_nodeTrack"
    y={GROUND_Y + 2}
    width={4 * DOOR_X}
    height={60}
    anchorY={1}
    active={false}
  >
    <RigidBody type="static" />
    <BoxCollider />
  </node>
);

/**
 * A kinematic body isn't pulled down by gravity, so the jumps and the height that `map108` sets
 * each frame hold. As a sensor it reports the meeting without blocking the hero.
 */
const Monster = ({ x }: { x: number }) => (
  <node name="CC_nodeMonster" x={x} y={GROUND_Y} width={76} height={96} anchorY={0}>
    <RigidBody type="kinematic" />
    <BoxCollider sensor />
    <GameBodyMsg msgId={GameMsgIds.map1} />
    <Figure name="CC_nodeMonsterSpine" who="monster" y={0} scale={1.25} facesLeft />
    <WarningMark y={122} />
  </node>
);

/**
 * Stays inactive until the hero has kicked the monster; `Fates` waits for that moment to let her
 * speak. Her warning mark needs a name of its own, as the monster has one as well.
 */
const Girlfriend = ({ x }: { x: number }) => (
  <node name="CC_nodeMonsterGirl" x={x} y={GROUND_Y} active={false}>
    <PopIn />
    <Figure who="monster" y={0} animation="shengqi_idle" facesLeft />
    <Picture path="2d/map108/skirt" y={20} />
    <Picture path="2d/map108/bow" x={16} y={80} angle={-18} scale={0.8}>
      <Lively sway={6} period={0.9} />
    </Picture>
    <WarningMark name="CC_nodeWarning2" y={104} />
  </node>
);

/**
 * The buttons stand at x -150, 0 and 150 in the order of `SHOES`, because `map108` looks up the
 * chosen kind by index. The sight covers x 100 to 200, in front of the monster at 250, and is 900
 * high, so that no jump clears it. The spray triggers lie at 440, 560 and 680, all within the sea.
 */
export const map108 = (
  <Level name="map108" place="coast" open>
    <Title text="对线的装备选择" y={186}>
      <ScreenFixed />
    </Title>
    <CameraFollow end={DOOR_X + 100} />
    <Walls end={DOOR_X + 100} />
    <Sea x={(SEA.from + SEA.to) / 2} y={GROUND_Y - 22} sharks={[-130, 0, 130]} />
    <Ground to={SEA.from} />
    <Ground from={SEA.to} to={DOOR_X + 600} />
    <Prop picture="2d/map108/hut" x={HUT_X} />
    <Plant kind="palm" x={870} />
    <Prop picture="2d/map108/parasol" x={1040} />
    <Prop picture="2d/map108/finish" x={1300} />
    <Sign x={-265} text="前方是海" />
    <RaceTrack />
    {[40, 160, 280].map((x) => (
      <Trigger
        name="spray"
        x={SEA.from + x}
        y={GROUND_Y + 10}
        width={20}
        height={10}
        msgId={GameMsgIds.map4}
      />
    ))}
    <ExitDoor x={DOOR_X} />
    <LastWord
      line={'刹车找到了，\n就是这扇门'}
      by={ref('CC_nodeRole')}
      how={{ at: { x: -40, y: 64 }, toThe: 'left' }}
    />
    <Fates />
    <ChoiceRow from="above" y={70}>
      {SHOES.map(({ kind, text }, i) => (
        <Choice name={`CC_nodeBtn${kind}`} x={(i - 1) * 150} width={136} height={130} text={text}>
          <Shoes kind={kind} />
        </Choice>
      ))}
    </ChoiceRow>
    <Trigger name="sight" x={150} y={100} width={100} height={900} msgId={GameMsgIds.map2} />
    <Girlfriend x={HUT_X} />
    <Monster x={250} />
    <Hero x={-380} />
    <CardView above={90} width={660} />
  </Level>
);
