import { BoxCollider, PolygonCollider, RigidBody, ref, ScreenFixed } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameDragHorizontal } from '@/level/components/GameDragHorizontal';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  Figure,
  GROUND_Y,
  Ground,
  LastWord,
  Level,
  Lively,
  OnBone,
  Picture,
  Plant,
  Prop,
  Title,
  Trigger,
} from '@/level/kit';
import { Audience } from '@/sets/audience';
import { arc, GlidingHero } from '@/sets/gliding';
import { Aloft, CloudBank, Gull, Plane } from '@/sets/sky';
import { Judges } from './Jury';
import { LastJumper } from './map071.aside';
import { FINISH } from './SportsCamera';

const START = { x: -356, y: 100 };
/** So light that he has time for three tricks. */
const GRAVITY = 0.63;
/** Where he always comes down. */
const LANDING = FINISH + 205;
const TERRACE = { x: LANDING, y: GROUND_Y + 78 };
const TRACK = [{ x: -372, y: START.y }, ...arc({ x: -19, y: -100 }, 400, -51, 56)];
const LIP = TRACK[TRACK.length - 1];

const Ramp = () => (
  <node name="ramp">
    <RigidBody type="static" />
    <PolygonCollider points={[...TRACK, { x: LIP.x, y: -200 }, { x: -372, y: -200 }]} />
    <Picture path="2d/map071/ramp" x={-700} y={START.y + 4} anchorX={0} anchorY={1} />
  </node>
);

const Mat = ({ x }: { x: number }) => (
  <node name="CC_nodeDianZi" x={x} y={GROUND_Y} width={230} height={110} anchorY={0.25}>
    <RigidBody type="static" />
    <BoxCollider width={190} height={44} offsetY={22} sensor />
    <GameBodyMsg msgId={GameMsgIds.map3} />
    <GameDragHorizontal from={FINISH - 390} to={FINISH + 390} />
    <Picture path="2d/map071/mat" y={-5} anchorY={0} />
  </node>
);

/** What he meets up there. */
const SKY = [
  ['bg/cloud1', 620, 470],
  ['bg/cloud3', 1080, 640],
  ['bg/cloud2', 1180, 1090],
  ['bg/cloud1', 1700, 760],
  ['bg/cloud3', 2080, 960],
] as const;

export const map071 = (
  <Level name="map071" place="snow" scrolls={3} open entry={-455}>
    {SKY.map(([picture, x, y]) => (
      <Aloft path={`2d/game/${picture}`} x={x} y={y} />
    ))}
    {[-400, 1200, 2800].map((x) => (
      <CloudBank x={x} y={760} />
    ))}
    <Gull x={760} y={760} facesLeft />
    <Aloft path="2d/game/sky/hotAirBalloon" x={1420} y={900} />
    <Plane x={1100} y={1130} />
    <Prop picture="2d/map071/cableCar" x={1260} />
    {[760, 880, 1260, 1560, 1660].map((x) => (
      <Plant kind="fir" x={x} />
    ))}
    <Prop picture="2d/map071/terrace" x={TERRACE.x} />
    <Audience
      at={[-175, -115, 115, 175].map((x) => TERRACE.x + x)}
      y={TERRACE.y}
      watches={LANDING}
    />
    <Ground to={FINISH + 1040} />
    <Title text="大跳台的完美落地" y={185}>
      <ScreenFixed />
    </Title>
    <Plant kind="fir" x={440} />
    <Ramp />
    <Trigger name="takeOff" x={LIP.x + 40} y={LIP.y + 50} count={1} />
    <Judges x={FINISH - 315} />
    <Prop name="CC_nodeCrater" picture="2d/map071/crater" x={LANDING} />
    <Plant kind="fir" x={FINISH + 485} />
    <Trigger name="snow" x={FINISH} y={GROUND_Y} width={2000} height={6} msgId={GameMsgIds.map2} />
    <Mat x={FINISH - 25} />
    <Picture name="CC_nodeWarning" path="2d/game/effect/warning" y={150} scale={0.6} active={false}>
      <Lively sway={7} period={0.25} />
    </Picture>
    <LastWord
      line={'完美落地……\n落我头上了'}
      by={ref('CC_nodeCrater')}
      how={{ at: { x: -114, y: 14 }, toThe: 'left' }}
    />
    <LastJumper />
    <GlidingHero {...START} gravityScale={GRAVITY} />
    <Picture name="skis" path="2d/map071/skis" x={4} y={-40}>
      <OnBone bone="zong" of={ref('CC_nodeRole')} />
    </Picture>
    <Figure name="CC_nodeXueDiSpine" who="snowCrash" animation="zadi" scale={1.8} active={false} />
  </Level>
);
