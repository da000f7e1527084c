import { ref, Sprite } from '@/engine';
import {
  AnswersTry,
  ExitDoor,
  FalseDoor,
  Figure,
  Flicker,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  Picture,
  Retort,
  Sign,
  Title,
  WarningMark,
} from '@/level/kit';
import { Fuse } from './Fuse';

const BEDS = { xs: [-232, -16, 200], y: 70 };
const BOMB_X = 280;
const DOOR_X = 425;
/** Pixels: he is under the last of the sleepers when they wake. */
const FUSE_LENGTH = 230;

const FuseLine = () => (
  <node
    name="CC_nodeLine"
    x={BOMB_X - 42}
    y={GROUND_Y + 9}
    width={FUSE_LENGTH}
    height={80}
    anchorX={1}
  >
    {/* Mirrored, so that its twists stay where they are while it burns. */}
    <node name="spriteLine" width={FUSE_LENGTH} height={20} anchorX={0} scaleX={-1}>
      <Sprite path="2d/map059/fuse" type="tiled" />
    </node>
    <node name="tip" width={110} height={90}>
      <Picture path="2d/map059/tassel" x={2} />
      <Picture name="spriteFire" path="2d/map059/spark" y={4} active={false}>
        <Flicker every={5 / 60} />
      </Picture>
    </node>
    <Fuse spriteLine={ref('spriteLine')} spriteFire={ref('spriteFire')} tip={ref('tip')} />
  </node>
);

const Bomb = () => (
  <node name="CC_nodeBoom" x={BOMB_X} y={GROUND_Y - 5} width={110} height={140} anchorY={0}>
    <Picture name="CC_nodeBoomUp" path="2d/map059/mortar" y={80} anchorY={0} />
    <Picture path="2d/map059/powderKeg" anchorY={0} />
    <AnswersTry />
    <Retort line={'拆不掉，\n能拖点时间就好了'} by={ref('CC_nodeRole')} />
  </node>
);

export const map059 = (
  <Level name="map059" place="cave">
    <Ground name="CC_nodeGroud" />
    <Title name="LabelDesc" text="易燃易爆炸" x={-100} y={0} />
    <Sign x={150} text="橡皮引线">
      <Retort line={'便宜没好货，\n弹性倒不错'} />
    </Sign>
    <FalseDoor name="CC_nodeDoorFalse" look="doorLocked" x={DOOR_X} active={false} />
    <ExitDoor x={DOOR_X} />
    <Bomb />
    <FuseLine />
    <node name="CC_nodeBigMonsters">
      {BEDS.xs.map((x) => (
        <Figure who="monsterBig" x={x} y={BEDS.y} animation="doze" facesLeft={x > 0}>
          <Retort line={'嘘！\n别吵醒他们'} by={ref('CC_nodeRole')} />
        </Figure>
      ))}
    </node>
    {BEDS.xs.map((x) => (
      <Picture name="hammock" path="2d/map059/hammock" x={x} y={BEDS.y + 420} anchorY={1}>
        <Lively sway={0.4} period={2.8} />
      </Picture>
    ))}
    <Picture name="CC_nodeSleep" path="2d/game/effect/sleep" x={-120} y={215}>
      <AnswersTry />
    </Picture>
    <Picture name="CC_nodeAngry" path="2d/map059/anger" x={-120} y={170} scale={0} />
    <WarningMark x={120} y={130} />
    <node name="CC_nodeGunYanhuaParent" x={BOMB_X - 40} y={110} />
    <LastWord
      line={'易燃易爆炸……\n没说易拉长啊！'}
      by={ref('CC_nodeBoom')}
      how={{ at: { x: -30, y: 100 }, toThe: 'left' }}
    />
    <Hero x={-330} />
  </Level>
);
