import { BoxCollider, RigidBody, ref, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, ExitDoor, Ground, Picture, Retort, Sign } from '@/level/kit';
import { Beam, FLOOR, Hint, LineStage, MeetsStrokes, Walker } from '@/stages/line/kit';
import { Driver } from './map3006.aside';

const JIB = 186;
/** The left scaffold is the higher one, so that a roof from one to the other slants towards the door. */
const DECKS = { left: 20, right: -70 };
const BOX = 72;
/** The hero can't push one along with a pole. */
const HEAVY = 30;
const MAST = { x: 236, width: 36 };
/** Where the crane's driver sits. */
const CAB = { x: 206, y: 126 };

/** On castors: whatever lies aslant lets them roll on. */
const LOAD = [
  { name: 'b01', x: -175, y: 92 },
  { name: 'b01 copy', x: -50, y: 104 },
];

const Box = (place: (typeof LOAD)[number]) => (
  <node {...place} width={BOX} height={BOX}>
    <RigidBody type="static" angularDamping={4} />
    <BoxCollider density={HEAVY} friction={0} />
    <Sprite path="2d/map3006/ironBox" />
    <AnswersTry />
    <Retort line={['别晃我的货！', '它脚下可有轮子~']} by={ref('CC_nodeDriver')} />
    <GameBodyMsg msgId={GameMsgIds.map1} />
  </node>
);

/** It runs along the arm, and its rope grows with the hook's way down. */
const Trolley = ({ name, x, y }: { name: string; x: number; y: number }) => (
  <node name={name === 'b01' ? 'trolley' : 'CC_nodeTrolley'} x={x - MAST.x}>
    <Picture path="2d/map3006/trolley" y={JIB - 13} anchorY={1} />
    <node name="rope" y={JIB - 20} width={4} height={0} anchorY={1}>
      <Sprite path="2d/game/common/string" sizeMode="custom" />
    </node>
    <Picture name="hook" path="2d/game/common/hook" y={y + BOX / 2 - 6} anchorY={0} />
  </node>
);

/** The crane's arm turns about the mast. */
const Jib = () => (
  <node name="CC_nodeJib" x={MAST.x}>
    <Picture path="2d/map3006/jib" y={JIB + 14} anchorX={496 / 580} anchorY={1} />
    <Picture path="2d/map3006/cab" x={-25} y={CAB.y + 20}>
      <AnswersTry />
      <Retort line={['别敲！一抖就松手了', '我管吊，你管画！']} by={ref('CC_nodeDriver')} />
    </Picture>
    <node name="CC_nodeDriver" x={CAB.x - MAST.x} y={CAB.y} />
    {LOAD.map(Trolley)}
  </node>
);

/** The hero walks along in front of it; only strokes don't get through. */
const Scaffold = ({ x, deck }: { x: number; deck: number }) => (
  <>
    <node x={x} y={FLOOR - 4} width={112} height={deck - FLOOR - 12} anchorY={0}>
      <RigidBody type="static" />
      <BoxCollider />
      <MeetsStrokes />
      <Sprite path="2d/map3006/scaffold" sizeMode="custom" />
      <AnswersTry />
      <Retort line={['别晃！架子要散啦', '你来搭棚子的？']} by={ref('CC_nodeDriver')} />
    </node>
    <Beam from={[x - 64, deck]} to={[x + 64, deck]} />
  </>
);

/** No roof reaches past it to the door. */
const Mast = () => (
  <node name="mast" x={MAST.x} y={FLOOR} width={MAST.width} height={JIB - FLOOR} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider />
    <MeetsStrokes />
    <Picture path="2d/map3006/mast" y={JIB - FLOOR + 14} anchorY={1} />
  </node>
);

export const map3006 = (
  <LineStage name="map3006" title="高空坠物！" place="city" lowSky cat={[-20, FLOOR]}>
    <Mast />
    <Ground name="CC_nodeGroud" y={FLOOR} />
    <Scaffold x={-360} deck={DECKS.left} />
    <Scaffold x={120} deck={DECKS.right} />
    <Sign look="signDanger" x={-470} y={FLOOR}>
      <Retort line={['小心头顶！', '看上面，别看我！']} />
    </Sign>
    <node name="CC_nodeBoxs">{LOAD.map(Box)}</node>
    <ExitDoor x={410} y={FLOOR}>
      <Retort line={['没锁，就怕你走不到~', '我这儿没吊东西，\n放心来！']} />
    </ExitDoor>
    <Jib />
    <Driver />
    <Walker x={-280} />
    <Hint
      first={[
        [-400, DECKS.left + 28],
        [150, DECKS.right + 28],
        [176, DECKS.right + 110],
      ]}
    />
  </LineStage>
);
