import { BoxCollider, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameDragVertical } from '@/level/components/GameDragVertical';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  Cloud,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  Lively,
  Picture,
  Plant,
  Platform,
  Sea,
  Soil,
  Title,
  Trigger,
  Walls,
} from '@/level/kit';
import { HighSky, MirrorLevel } from '@/stages/mirror/kit';
import { FallsShort } from './map531.aside';
import { ScreenChase } from './ScreenChase';

const SHORE_X = -300;
const ISLAND = { x: -70, y: 20, width: 200 };
/** From its highest place, and only from near there, he gets to the second cloud. */
const ISLAND_WAY = { from: -170, to: 185 };
/** Within a leap from the island, until it slips away. Then it lies where he lands who walks off the last cloud. */
const ROCK = { x: 485, width: 210 };
const LAST_CLOUD = { x: 285, y: 480 };
/** Behind the glass, which dyes them: nobody takes these clouds for ones to stand on. */
const FAR_AWAY = -95;

const Underside = ({ width }: { width: number }) => (
  <Picture path="2d/game/ground/islandRock" y={-26} anchorY={1} scale={width / 320} zIndex={-1} />
);

/** So heavy that the hero's weight doesn't hasten its fall. */
const Island = () => (
  <node name="CC_nodePlatform2" {...ISLAND} height={120} anchorY={1} group={NodeGroup.platform}>
    <RigidBody type="static" gravityScale={0.22} fixedRotation />
    <BoxCollider width={ISLAND.width} height={44} offsetY={-22} density={500} friction={0} />
    <GameDragVertical {...ISLAND_WAY} />
    <GameBodyMsg msgId={GameMsgIds.map1} />
    <Underside width={ISLAND.width} />
    <node width={ISLAND.width} height={44} anchorY={1}>
      <Soil isSlab />
    </node>
    <Picture path="2d/map531/runes" x={-4} y={-72}>
      <Lively breathe={0.08} period={1.6} />
    </Picture>
    <Plant kind="little05" x={60} y={0} />
  </node>
);

export const map531 = (
  <MirrorLevel name="map531" place="coast" scrolls={2} open>
    <Walls end={1500} />
    <ScreenChase />
    <Title text="飞跃还是坠落" x={250} y={130} />
    <Picture path="2d/game/bg/cloud1" x={-260} y={640} zIndex={FAR_AWAY} />
    <Picture path="2d/game/bg/cloud2" x={60} y={760} zIndex={FAR_AWAY} />
    <HighSky y={620} />
    <Cloud name="cloud1" x={-265} y={30} width={200} />
    <Cloud name="cloud2" x={130} y={310} width={280} />
    <Cloud name="cloud3" {...LAST_CLOUD} width={260} />
    <Island />
    <node name="CC_nodeGround" x={ROCK.x} y={GROUND_Y}>
      <Underside width={ROCK.width} />
      <Platform y={0} width={ROCK.width} />
    </node>
    <ExitDoor x={ROCK.x - 33} />
    <Trigger x={170} y={300} height={1400} msgId={GameMsgIds.map2} count={1} />
    <Sea x={512} y={-215} width={3200} />
    <Ground to={SHORE_X} />
    <Hero x={-390} />
    <FallsShort />
  </MirrorLevel>
);
