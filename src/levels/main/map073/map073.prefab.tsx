import { BoxCollider, RigidBody, ref, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  CameraFollow,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  Picture,
  Plant,
  Retort,
  Trigger,
  Walls,
} from '@/level/kit';
import { Champion } from './map073.aside';
import { RINK, STONE } from './rink';

const { ice } = RINK;
/** Pixels beyond the ice at which a slide has carried him clear of it. */
const CLEAR = 72;

/** Only feet touch it. */
const Underfoot = ({ from, to, msgId }: { from: number; to: number; msgId: GameMsgIds }) => (
  <Trigger x={(from + to) / 2} y={GROUND_Y} width={to - from} height={8} msgId={msgId} />
);

interface StoneProps {
  name: string;
  x: number;
  picture: string;
  msgId: GameMsgIds;
  /** Within which it notices the hero. */
  reach: { width: number; height: number };
}

const Stone = ({ name, x, picture, msgId, reach }: StoneProps) => (
  <node name={name} x={x} y={GROUND_Y - 4} anchorY={0}>
    <Sprite path={picture} />
    <RigidBody type="static" />
    <BoxCollider {...reach} offsetY={reach.height / 2} sensor />
    <GameBodyMsg msgId={msgId} count={1} />
    <AnswersTry />
  </node>
);

const RoughIce = () => (
  <node
    name="CC_nodeIceFriction"
    x={RINK.roughIce}
    y={GROUND_Y}
    width={250}
    height={200}
    anchorY={0.375}
  >
    <Picture name="crust" path="2d/map073/roughIce" y={-10} />
    <Picture name="CC_nodeBroom" path="2d/map073/broom" x={10} y={46} />
    <AnswersTry />
    <Retort line="糙得能磨刀！" by={ref('CC_nodeRole')} />
  </node>
);

const Sparkle = () => (
  <node name="CC_nodeFlash" x={RINK.roughIce} y={GROUND_Y} active={false}>
    {[-95, -45, 5, 55, 100].map((x, i) => (
      <Picture path="2d/game/effect/spark" x={x} y={i % 2 ? 8 : -20}>
        <Lively breathe={0.35} sway={20} period={0.8} />
      </Picture>
    ))}
  </node>
);

export const map073 = (
  <Level name="map073" title="冰壶大作战" place="snow" open>
    <CameraFollow end={RINK.exit + 100} />
    <Walls end={RINK.exit + 100} />
    <Plant kind="fir" x={1020} />
    <node x={ice.from} y={GROUND_Y - 2} width={1208} height={150} anchorX={0} anchorY={0}>
      <Sprite path="2d/map073/bunting" type="tiled" />
    </node>
    <Ground to={RINK.exit + 400} />
    <node
      name="CC_nodeIce"
      x={ice.to}
      y={GROUND_Y}
      width={ice.to - ice.from}
      height={52}
      anchorX={1}
      anchorY={1}
    >
      <Sprite path="2d/map073/rink" type="tiled" />
    </node>
    {[RINK.stone2, RINK.end].map((x) => (
      <Picture path="2d/map073/target" x={x} y={GROUND_Y - 22} />
    ))}
    <RoughIce />
    <Sparkle />
    <Underfoot from={ice.from} to={RINK.stone2} msgId={GameMsgIds.iceGroud} />
    <Underfoot from={ice.to - 20} to={ice.to} msgId={GameMsgIds.iceGroud} />
    <Underfoot from={ice.from - CLEAR - 20} to={ice.from - CLEAR} msgId={GameMsgIds.water} />
    <Underfoot from={ice.to + CLEAR} to={ice.to + CLEAR + 20} msgId={GameMsgIds.water} />
    <ExitDoor x={RINK.exit} />
    <Figure name="CC_nodeMonster" who="monster" x={RINK.stone2 + 82} facesLeft>
      <Retort line={['去年第一，\n前年也是第一', '……就我一个人参加']} />
    </Figure>
    <Stone
      name="CC_nodeBingHu2"
      x={RINK.stone2}
      picture="2d/map073/stoneBlue"
      msgId={GameMsgIds.map2}
      reach={{ width: STONE.width + 50, height: 600 }}
    />
    <Stone
      name="CC_nodeBingHu"
      x={RINK.stone}
      picture="2d/map073/stone"
      msgId={GameMsgIds.map1}
      reach={{ width: 20, height: STONE.height }}
    />
    <Champion />
    <Hero x={-390} />
  </Level>
);
