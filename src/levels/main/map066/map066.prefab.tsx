import { BoxCollider, RigidBody, ref, ScreenFixed } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  CameraFollow,
  ExitDoor,
  FalseDoor,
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
  Retort,
  Title,
  Trigger,
  Walls,
} from '@/level/kit';
import { HeatLines } from '@/level/kit/fire';
import { FullHouse } from './map066.aside';

const PANEL = { x: -150, y: -28 };
/** Pixels from the panel's middle to each nail. */
const NAIL = { x: 96, y: 66 };
const SPRING = { x: 240, width: 220, depth: 36 };
const BOTTOM = GROUND_Y - SPRING.depth;
/** The bottom rises to either bank over so many pixels, so that he wades out. */
const SHALLOWS = 70;
const DOOR_X = 720;
const END = DOOR_X + 100;

/** It hides all of the little monster but his feet. */
const Panel = () => (
  <>
    <node name="CC_nodeBg" {...PANEL} width={250} height={190} zIndex={1}>
      <Picture path="2d/map066/panel" />
    </node>
    {[-1, 1].map((side, i) => (
      <node
        name={`CC_nodeNail${i + 1}`}
        x={PANEL.x + side * NAIL.x}
        y={PANEL.y + NAIL.y + 12}
        width={72}
        height={76}
        zIndex={2}
      >
        <Picture path="2d/game/common/nail" />
      </node>
    ))}
    <node name="CC_nodeHangMapRoot" zIndex={3}>
      {['towel', 'pail'].map((thing, i) => (
        <node
          name={`CC_nodeHang${i + 1}`}
          x={PANEL.x + (2 * i - 1) * NAIL.x}
          y={PANEL.y + NAIL.y - 62}
          width={76}
          height={72}
          anchorY={0}
        >
          <Picture path={`2d/map066/${thing}`} anchorY={0} />
        </node>
      ))}
    </node>
  </>
);

/** Each fills half of the spring, so that the hero can only walk over their heads. */
const Bather = ({ number, side, skin }: { number: number; side: number; skin: string }) => (
  <node
    name={`CC_nodeEnemy${number}`}
    x={SPRING.x + (side * SPRING.width) / 4}
    y={BOTTOM}
    width={SPRING.width / 2}
    height={80}
    anchorY={0}
  >
    <RigidBody type="static" />
    <BoxCollider friction={0} />
    <Figure who="customer" skin={skin} animation="wenquan" y={6} facesLeft />
  </node>
);

const Basin = () => {
  const from = SPRING.x - SPRING.width / 2;
  const to = from + SPRING.width;
  const bends = [
    [from, 0],
    [from + SHALLOWS, -SPRING.depth],
    [to - SHALLOWS, -SPRING.depth],
    [to, 0],
  ] as const;
  return <Ground to={END + 400} bends={bends} />;
};

const HotSpring = () => (
  <node x={SPRING.x} y={GROUND_Y} zIndex={6}>
    <Picture path="2d/map066/duck" y={8}>
      <Lively bob={2} sway={6} />
      <AnswersTry />
      <Retort line={['嘎，客满了', '那俩胆子可小了']} />
    </Picture>
    <Picture path="2d/map066/bath" y={-25}>
      <AnswersTry />
      <Retort line={'别戳，\n正泡着呢~'} by={ref('CC_nodeEnemy1')} />
    </Picture>
    <HeatLines picture="2d/map066/steam" across={[-110, 110]} up={[40, 90]} every={[0.4, 0.5]} />
  </node>
);

export const map066 = (
  <Level name="map066" place="snow" entry={-440} open>
    <Title text="泡了澡再回家！" y={195}>
      <ScreenFixed />
    </Title>
    <Picture path="2d/map066/house" x={-675} y={GROUND_Y} anchorX={0} anchorY={0} zIndex={-50} />
    <Picture
      path="2d/map066/fence"
      x={SPRING.x}
      y={BOTTOM}
      height={150 + SPRING.depth}
      width={380}
      anchorY={0}
      zIndex={-50}
    >
      <AnswersTry />
    </Picture>
    <Basin />
    <Walls end={END} />
    <CameraFollow end={END} />
    <Plant kind="fir" x={530} />
    <Prop picture="rock" x={600} scale={0.6} />
    <Figure name="CC_nodeHangLittleMonster" who="monsterSmall" x={PANEL.x} />
    <Panel />
    <node name="CC_nodeTrigger1" x={20} />
    <Bather number={1} side={-1} skin="normal1" />
    <Bather number={2} side={1} skin="normal2" />
    <Trigger x={SPRING.x} y={BOTTOM} width={60} height={30} msgId={GameMsgIds.map2} count={1} />
    <HotSpring />
    <FalseDoor name="CC_nodeDoorClose" x={DOOR_X} look="doorLocked">
      <Trigger y={60} width={80} msgId={GameMsgIds.map3} />
    </FalseDoor>
    <ExitDoor x={DOOR_X} active={false} />
    <LastWord
      line={'阿嚏！\n我毛巾忘拿了！'}
      by={ref('CC_nodeRole')}
      how={{ at: { x: -72, y: 20 }, toThe: 'left' }}
    />
    <FullHouse />
    <Hero x={-360} />
  </Level>
);
