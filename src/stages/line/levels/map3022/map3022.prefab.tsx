import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { FAR, Ground, Picture, Prop } from '@/level/kit';
import { Exchange, Gunman, Hint, LineStage, MeetsStrokes, Walker } from '@/stages/line/kit';
import { Plunger } from './Plunger';

const TILES = -140;
/** Pixels: the middle of the open drain, half its width, and its floor. */
const DRAIN = { x: -70, half: 32, y: -262 };

export const map3022 = (
  <LineStage name="map3022" title="小心马桶搋" place="shop" pits={false} cat={[-490, TILES]}>
    <node y={TILES} width={2 * FAR} height={768} anchorY={0} zIndex={-85}>
      <Sprite path="2d/map3022/tiles" type="tiled" />
    </node>
    <Prop picture="2d/map3022/toilet" x={-410} y={TILES} />
    <Prop picture="2d/map3022/basin" x={170} y={TILES} />
    <Prop picture="2d/map3022/quiver" x={470} y={TILES} />
    <Ground name="CC_nodeGroud" to={DRAIN.x - DRAIN.half} y={TILES} />
    <Ground from={DRAIN.x + DRAIN.half} y={TILES} />
    <Ground from={DRAIN.x - DRAIN.half} to={DRAIN.x + DRAIN.half} y={DRAIN.y} flush bare />
    <Picture path="2d/map3022/drain" x={DRAIN.x} y={TILES + 2} anchorY={1} />
    <Gunman who="worker" weapon="2d/map3022/launcher" barrel={80} x={390} y={TILES} facesLeft />
    {/* A shield right at the muzzle would never slide. */}
    <node name="muzzle" x={340} y={TILES + 50} width={150} height={100}>
      <RigidBody type="static" />
      <BoxCollider />
      <MeetsStrokes />
    </node>
    <Walker x={-310} y={TILES} />
    <node name="CC_nodeBulletParent">
      <node name="CC_nodeBullet" width={76} height={36} active={false}>
        <RigidBody gravityScale={0} bullet />
        <BoxCollider width={70} height={18} restitution={0.2} />
        <Sprite path="2d/game/guns/plunger" />
        <GameBodyMsg msgId={GameMsgIds.map1} />
        <Plunger />
      </node>
    </node>
    <Exchange words={[['CC_nodeMonster', '听说这儿堵了？'], '堵的是下水道，不是我！']} />
    <Hint
      first={[
        [DRAIN.x, 50],
        [DRAIN.x, DRAIN.y + 24],
      ]}
    />
  </LineStage>
);
