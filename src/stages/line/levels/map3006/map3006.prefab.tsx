import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, ExitDoor, Ground, Sign } from '@/level/kit';
import { Beam, curve, FLOOR, Hint, LineStage, Walker } from '@/stages/line/kit';

const JIB = 186;
const DECK = -60;
const BOX = 72;
/** Where the crane's driver sits. */
const CAB = { x: 206, y: 126 };

/** Each falls just so fast that it meets the hero's head. */
const LOAD = [
  { name: 'b01', x: -175, y: 92, gravityScale: 1 },
  { name: 'b01 copy', x: -50, y: 104, gravityScale: 0.38 },
];

const Box = ({ gravityScale, ...place }: (typeof LOAD)[number]) => (
  <node {...place} width={BOX} height={BOX}>
    <RigidBody type="static" gravityScale={gravityScale} angularDamping={4} />
    <BoxCollider friction={0.6} />
    <Sprite path="2d/map3006/ironBox" />
    <AnswersTry />
    <GameBodyMsg msgId={GameMsgIds.map1} />
  </node>
);

const Hook = ({ x, y }: { x: number; y: number }) => (
  <node x={x} y={y + BOX / 2 - 6} anchorY={0}>
    <Sprite path="2d/game/common/hook" />
  </node>
);

/** The hero walks along in front of it; only its deck is in the way of things. */
const Scaffold = ({ x }: { x: number }) => (
  <>
    <node x={x} y={FLOOR - 4} anchorY={0}>
      <Sprite path="2d/map3006/scaffold" />
    </node>
    <Beam from={[x - 64, DECK]} to={[x + 64, DECK]} />
  </>
);

export const map3006 = (
  <LineStage name="map3006" title="高空坠物！" place="city" cat={[-20, FLOOR]}>
    <node x={30} y={JIB + 14} anchorY={1}>
      <Sprite path="2d/map3006/crane" />
    </node>
    <node name="CC_nodeDriver" {...CAB} />
    <Ground name="CC_nodeGroud" y={FLOOR} />
    <Scaffold x={-360} />
    <Scaffold x={120} />
    <Sign look="signDanger" x={-470} y={FLOOR} />
    {LOAD.map(Hook)}
    <node name="CC_nodeBoxs">{LOAD.map(Box)}</node>
    <ExitDoor x={410} y={FLOOR} />
    <Walker x={-280} />
    <Hint first={curve([-370, -34], [-250, 6], [-120, 20], [10, 6], [130, -34])} />
  </LineStage>
);
