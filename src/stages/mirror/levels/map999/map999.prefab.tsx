import { CircleCollider, color, RigidBody, ref, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  CardView,
  Cloud,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  Picture,
  Plant,
  Prop,
  Retort,
  SpeechBubble,
  Title,
} from '@/level/kit';

const CLOUDS = [
  { x: -320, y: -5 },
  { x: -115, y: 65 },
  { x: 115, y: 65 },
  { x: 320, y: -5 },
];
/** Where six of the pearls lie: on the ground at both sides, and on each cloud. */
const PLACES = [{ x: -270, y: GROUND_Y }, ...CLOUDS, { x: 420, y: GROUND_Y }];
const PEARLS = ['e5', 'e6', 'e7', 'e8', 'e9', 'e10', 'e11'];

const CUPS = { y: GROUND_Y + 88, gap: 58 };
const RING = { y: 60, radius: 120 };

const Pearl = ({ name, x, y }: { name: string; x: number; y: number }) => (
  <node name={name} x={x} y={y + 40} width={60} height={60}>
    <RigidBody type="static" />
    <CircleCollider radius={28} sensor />
    <GameBodyMsg msgId={GameMsgIds.map1} count={1} />
    <Picture path="2d/map999/glow">
      <Lively breathe={0.08} />
    </Picture>
    <Picture path={`2d/map999/${name}`}>
      <Lively bob={4} />
    </Picture>
    <AnswersTry />
    <Retort line={'手拿的不算，\n得我亲自去碰'} by={ref('CC_nodeRole')} />
  </node>
);

const Slot = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x} y={CUPS.y}>
    <Picture name="bg" path="2d/map999/glow" />
    <Picture name="spr" path={`2d/map999/${name}`}>
      <AnswersTry />
      <Retort
        line={name === 'e11' ? '一看见它，\n肚子就胀' : '七个座位，\n正好七颗宝珠'}
        by={ref('CC_nodeRole')}
      />
    </Picture>
  </node>
);

const onRing = (i: number) => {
  const turn = (2 * Math.PI * (i - 3)) / PEARLS.length;
  return { x: RING.radius * Math.sin(turn), y: RING.radius * Math.cos(turn) };
};

export const map999 = (
  <Level name="map999" place="sunset">
    <Title name="CC_nodeTitle" text="召唤神龙" y={215} />
    <Ground name="CC_nodeGroud" />
    <Plant kind="treeBlossom" x={500} />
    <Prop picture="2d/map999/altar" x={0} />
    {CLOUDS.map((at) => (
      <Cloud {...at} width={200} />
    ))}
    <node name="CC_nodeBgBlack" width={4000} height={4000} color={color('#000000')} opacity={0}>
      <Sprite path="2d/ui/common/singleColor" />
    </node>
    <node name="CC_nodeEndLight" y={GROUND_Y + 55} width={440} height={0} anchorY={0}>
      <Sprite path="2d/map999/beam" sizeMode="custom" />
    </node>
    <node name="CC_nodeTargetInParent">
      {PEARLS.map((name, i) => (
        <Slot name={name} x={(i - 3) * CUPS.gap} />
      ))}
    </node>
    <node name="CC_nodeFinalPoses" y={RING.y}>
      {PEARLS.map((_, i) => (
        <node {...onRing(i)} />
      ))}
    </node>
    <Picture name="CC_nodeDragonBg" path="2d/ui/common/rays" scale={0} color={color('#ffe08a')} />
    <node name="CC_nodeDragon" scale={0}>
      <Picture path="2d/map999/dragon" x={10}>
        <Lively bob={8} breathe={0.015} />
      </Picture>
      <SpeechBubble x={62} y={25} cornered />
    </node>
    <Hero x={-400} />
    <node name="CC_nodeTargetOutParent">
      {PLACES.map((at, i) => (
        <Pearl name={PEARLS[i]} {...at} />
      ))}
      <Picture name="e11" path="2d/map999/e11" active={false} />
    </node>
    {/* Dragon and hero may be far apart. */}
    <CardView at={ref('map999')} above={60} width={1024} />
  </Level>
);
