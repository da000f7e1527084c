import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { LetPenPass } from '@/level/components/LetPenPass';
import { GameMsgIds } from '@/level/GameMsgIds';
import { CardView, ExitDoor, Ground, Plant, Prop, Trigger } from '@/level/kit';
import { Beam, curve, Gunman, Hint, LineStage, Post, Walker } from '@/stages/line/kit';
import { Film } from './map3019.aside';

const STREET = -236;
const PORCH = -130;
const ROOF = -50;
const BALCONY = 30;

const COLT = { who: 'cowboy', weapon: '2d/map3019/colt', barrel: 50 };

const Deck = ({ from, to, y }: { from: number; to: number; y: number }) => (
  <>
    <Post x={from + 22} from={STREET} to={y} />
    <Post x={to - 22} from={STREET} to={y} />
    <Beam from={[from, y]} to={[to, y]} />
  </>
);

export const map3019 = (
  <LineStage name="map3019" title="子弹时间" place="desert" cat={[-490, STREET]}>
    <Prop picture="2d/map3019/mesa" x={-40} y={STREET} scale={1.25} />
    <Prop picture="2d/map3019/saloon" x={-370} y={STREET} />
    <Prop picture="2d/map3019/bank" x={340} y={STREET} />
    <Plant kind="cactus" x={-130} y={STREET} scale={0.8} />
    <Deck from={-490} to={-280} y={BALCONY} />
    <Deck from={-400} to={-80} y={PORCH} />
    <Deck from={80} to={480} y={ROOF} />
    <Ground name="CC_nodeGroud" y={STREET} />
    <Prop picture="barrel" x={210} y={STREET} />
    <ExitDoor x={350} y={STREET} />
    <Gunman {...COLT} number={1} x={-390} y={BALCONY} />
    <Gunman {...COLT} number={2} x={370} y={ROOF} facesLeft />
    <Gunman {...COLT} number={3} x={-340} y={PORCH} />
    <Trigger y={STREET + 15} width={400} height={30}>
      <LetPenPass />
    </Trigger>
    <Walker x={0} y={60} gravityScale={0.4} />
    <node name="CC_nodeBulletParent">
      <node name="CC_nodeBullet" active={false}>
        <RigidBody type="kinematic" />
        <BoxCollider width={40} height={12} sensor />
        <Sprite path="2d/map3019/bullet" />
        <GameBodyMsg3 msgId={GameMsgIds.map2} />
        <GameBodyMsg msgId={GameMsgIds.map3} />
        <LetPenPass />
      </node>
    </node>
    <Film />
    {/* The door, and the gunman on the roof above it. */}
    <CardView above={120} width={700} />
    <Hint
      first={[
        [-150, PORCH + 24],
        ...curve([-150, 90], [-110, 170], [0, 196], [110, 170], [150, 90]),
        [150, ROOF + 24],
      ]}
    />
  </LineStage>
);
