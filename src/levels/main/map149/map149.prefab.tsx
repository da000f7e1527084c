import { BlockTouches, type PrefabChild, ref, Skeleton, Sprite } from '@/engine';
import {
  AnswersTry,
  CardView,
  ExitDoor,
  Figure,
  Flicker,
  GROUND_Y,
  Ground,
  GroundShadow,
  Hero,
  LastWord,
  LeavesAtWin,
  Level,
  Picture,
  Plant,
  Retort,
  Sign,
  Title,
} from '@/level/kit';
import { HudButton, HudLabel } from '@/level/kit/hud';
import { Pad } from '@/level/kit/pads';
import { FakePause } from '@/sets/fakePause';
import { edges } from '@/shell/kit/pieces';
import { Dog } from './Dog';
import type { PropKind } from './nextStep';
import { Spot } from './Spot';

/** In the order in which the dog comes by. */
const SPOTS = [200, 60, -80];
/** Between the pads, clear of the pause dialog. */
const TRAY = { x: 70, y: -214 };

const Spark = ({ active = true }) => (
  <Picture name="nodeHua" path="2d/game/effect/spark" x={18} y={30} angle={15} active={active}>
    <Flicker every={0.1} />
  </Picture>
);

interface LooseProps {
  kind: PropKind;
  picture: string;
  x: number;
  children?: PrefabChild;
}

const Loose = ({ kind, picture, x, children }: LooseProps) => (
  <node name={`CC_node${kind}`} x={TRAY.x + x} y={TRAY.y} width={90} height={76}>
    <Picture path={`2d/map149/${picture}`} y={-36} anchorY={0} />
    <LeavesAtWin />
    {children}
  </node>
);

export const map149 = (
  <Level name="map149" place="spring">
    <Title text="抓住时机" y={190} />
    <Plant kind="tree" x={-300} />
    <Sign x={-182} text="恶犬" />
    <Ground />
    <ExitDoor x={452} />
    <node {...TRAY} width={380} height={104}>
      <Sprite path="2d/ui/common/panelBlue" type="sliced" insets={edges(36)} />
      <LeavesAtWin />
    </node>
    <node>
      <Loose kind="Chi" picture="trap" x={-112} />
      <Loose kind="LuZhang" picture="roadblock" x={8} />
      <Loose kind="TNT" picture="tnt" x={120}>
        <Spark active={false} />
      </Loose>
    </node>
    {SPOTS.map((x, i) => (
      <node name={`CC_nodeXJ${i + 1}`} x={x} y={GROUND_Y + 34} width={50} height={70}>
        <Spot />
        <Picture name="mark" path="2d/map149/spot" y={2}>
          <AnswersTry />
          <LeavesAtWin />
        </Picture>
        <node name="nodeYan" y={-30} scale={0.8} active={false}>
          <Skeleton path="skeleton/smoke" animation="mov_1" />
          <Flicker every={0.1} />
        </node>
      </node>
    ))}
    <node name="CC_nodeDog" x={345} y={GROUND_Y} width={80} height={80} anchorY={0}>
      <Dog />
      <Figure who="dog" y={0} scale={1.15} facesLeft>
        <Retort line={'汪！\n陷阱我见一个跳一个'} by={ref('CC_nodeDog')} />
        <GroundShadow width={90} />
      </Figure>
      <Picture name="caught" path="2d/map149/trapShut" x={10} y={22} active={false} />
      <Picture
        name="CC_nodeTNTForDog"
        path="2d/map149/tnt"
        x={-44}
        y={40}
        angle={50}
        scale={0.7}
        active={false}
      >
        <Spark />
      </Picture>
    </node>
    <Hero x={-390} />
    <HudLabel />
    <HudButton kind="Tip" />
    <HudButton kind="Restart" />
    <HudButton kind="Stop" />
    <Pad move="left" />
    <Pad move="right" />
    <Pad move="jump" />
    {/* Over the hero, where the dog never jumps. */}
    <FakePause x={-258} y={98} width={560} height={300} scale={0.75}>
      <BlockTouches />
      <LeavesAtWin />
    </FakePause>
    <LastWord line={'暂停时放陷阱？\n裁判，他犯规！'} by={ref('CC_nodeDog')} />
    <CardView above={80} width={760} />
  </Level>
);
