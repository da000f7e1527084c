import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Picture,
  Plant,
  Prop,
  Retort,
  Title,
} from '@/level/kit';
import { Fan } from './Fan';
import { TiredFan, Umbrella } from './map085.aside';

const MAST_X = 410;
/** Beyond the edge of the widest screen, until the view is pulled aside. */
const SWITCH_X = 725;
/** So light that the gusts hold him in the middle of the screen. */
const DENSITY = 0.07;

const Gust = () => (
  <node name="CC_nodeWind" active={false}>
    <RigidBody type="static" />
    <BoxCollider width={60} height={600} sensor />
    <GameBodyMsg msgId={GameMsgIds.map1} count={1} />
    <Picture path="2d/map085/gust" anchorX={0.3} />
  </node>
);

const Switch = () => (
  <node name="CC_nodeSwitch" x={SWITCH_X} y={GROUND_Y - 4} anchorY={0}>
    <Sprite path="2d/map085/switchBox" />
    <Picture name="CC_nodeSwitchSprite" path="2d/map085/lever" y={125} />
    <node name="CC_nodeSwitchPaticel" y={125} scale={0}>
      {[10, 70, 130, 190, 250, 310].map((angle) => (
        <node angle={angle}>
          <Picture path="2d/game/effect/spark" y={80} />
        </node>
      ))}
    </node>
  </node>
);

export const map085 = (
  <Level name="map085" place="farm" scrolls>
    <node name="CC_nodeBg" width={3000} height={1200} />
    {[-330, 240, 690].map((x, i) => (
      <Picture path={`2d/game/bg/cloud${i + 1}`} x={x} y={110 + 35 * i} opacity={215} />
    ))}
    <Ground name="CC_nodeGroud" to={1400} />
    <Prop picture="fence" x={-170} retort={'我扎了根的，\n吹不跑'} />
    <node name="CC_nodePlants">
      <Plant kind="tree" x={-40} retort={'站、站不住了~'} />
      <Plant kind="sunflower" x={70} retort={'太阳在哪边？\n我都吹晕了'} />
      <Plant kind="tulip" x={140} retort={'我的发型！'} />
    </node>
    <node name="umbrella" x={-275} y={GROUND_Y - 3} width={110} height={125} anchorY={0}>
      <Picture path="2d/map085/umbrellaShut" anchorY={0} />
    </node>
    <ExitDoor x={250}>
      <Retort line={'我也想过去，\n可我是扇门'} />
    </ExitDoor>
    <Prop picture="2d/map085/cable" x={MAST_X + 160} retort={'别踩我，\n有电！'} />
    <Prop picture="2d/map085/mast" x={MAST_X} />
    <Fan name="CC_nodeWindSprite1" x={MAST_X - 52} y={125} words={'不是针对你，\n这是我的工作'} />
    <Fan name="CC_nodeWindSprite2" x={MAST_X - 52} y={-22} words={'我也想歇会儿，\n线那头不答应'} />
    <Switch />
    <Umbrella />
    <TiredFan />
    <Hero x={-390} density={DENSITY} />
    <node name="CC_nodeWindParent2" x={MAST_X - 100} y={25}>
      <Gust />
    </node>
    <Title text="迎风而上" />
  </Level>
);
