/*
 * Lays out a lake of lava between two sharp crags, with the walker on a cracked board above the
 * middle. The level holds both halves of the board until the first stroke and then lets them drop,
 * so the stroke has to hang from the peaks and catch him. Food and bubbles float in the lake, and
 * bare nodes over the volcano and the crags give their retorts an area. The talk is added by
 * Hotpot, which finds the shrimp by its name.
 */
import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { AnswersTry, DEPTH, Deadly, FAR, Lively, Picture, Retort } from '@/level/kit';
import { Crag, curve, FarOff, Hint, LineStage, Walker } from '@/stages/line/kit';
import { Hotpot } from './map3015.aside';

/**
 * Everything in the lake is placed from here: the food at -202, the upper edge of the picture at
 * -212, the bubbles at -228 and the deadly zone at -278. Change the level here and they move
 * together.
 */
const LAVA = -228;
/**
 * The size is that of one half. The halves are centred at -38 and 38, so they meet at 0 and
 * together reach from -76 to 76. With anchorY 1 the y is the upper side, on which the walker
 * stands.
 */
const BOARD = { y: 10, width: 76, height: 24 };

/** One half of a board that is cracked right through. Without damping it would swing on the stroke for ever. */
const Half = ({ name, side }: { name: string; side: 1 | -1 }) => (
  <node name={name} x={(side * BOARD.width) / 2} {...BOARD} anchorY={1}>
    <RigidBody gravityScale={3} linearDamping={2} angularDamping={2} />
    <BoxCollider density={5} friction={0.6} />
    <Picture path="2d/map3015/halfBoard" y={-BOARD.height / 2} scaleX={-side} scaleY={-side} />
  </node>
);

/** Odd things to float in a lake of lava. */
const FOOD = [
  {
    name: 'shrimp',
    picture: 'shrimp',
    x: -100,
    line: ['我泡了三分钟啦~', '你看我，红不红？'],
  },
  { name: 'fishCake', picture: 'fishCake', x: 70, line: '别捞我，还没熟~' },
  { name: 'pepper', picture: 'pepper', x: 185, line: '我是来提味的！' },
];

/**
 * The period grows with the index, 1.3, 1.5 and 1.7 for the food, so that the pieces don't bob in
 * step. Bubbles with an odd index have full size, the others 0.7.
 */
const Lava = () => (
  <>
    {FOOD.map(({ name, picture, x, line }, i) => (
      <node name={name} x={x} y={LAVA + 26} width={58} height={58}>
        <Picture path={`2d/map3015/${picture}`}>
          <Lively bob={5} period={1.3 + 0.2 * i} />
        </Picture>
        <AnswersTry />
        <Retort line={line} />
      </node>
    ))}
    {[-450, -150, -20, 130, 430].map((x, i) => (
      <node x={x} y={LAVA} scale={i % 2 ? 1 : 0.7}>
        <Picture path="2d/map3015/bubble">
          <Lively bob={14} breathe={0.15} period={1.1 + 0.2 * i} />
        </Picture>
      </node>
    ))}
    <node y={LAVA + 16} width={2 * FAR} height={DEPTH} anchorY={1}>
      <Sprite path="2d/map3015/lava" type="tiled" />
      <AnswersTry />
      <Retort line={['咕嘟咕嘟……', '水温正好，\n一千度~']} />
      <Lively bob={4} />
    </node>
    <Deadly y={LAVA - 50} width={2 * FAR} height={80} harm="burn" />
  </>
);

/**
 * The stroke passes 42 above the left peak and 40 above the right one, and both ends bend down
 * behind them, which keeps it from slipping off. In between it sags to -102, still well above the
 * lava. The walker has no friction and the level takes it from the stroke as well, so he slides to
 * the lowest point instead of walking off.
 */
export const map3015 = (
  <LineStage name="map3015" title="坚持一会儿！" place="morning">
    <FarOff picture="2d/map3015/volcano" x={400} y={-60} />
    <node x={400} y={-20} width={170} height={140}>
      <AnswersTry />
      <Retort line={['嗝——', '不好意思，\n吃辣了~']} />
    </node>
    <Crag
      name="CC_nodeGroud"
      stone="dark"
      points={[
        [-400, -300],
        [-340, -130],
        [-300, -70],
        [-262, 50],
        [-236, -60],
        [-244, -150],
        [-226, -300],
      ]}
    >
      <node x={-270} y={-80} width={90} height={250}>
        <AnswersTry />
        <Retort line="哎，扎手！" />
      </node>
    </Crag>
    <Crag
      stone="dark"
      points={[
        [226, -300],
        [240, -170],
        [236, -100],
        [262, -10],
        [300, -120],
        [336, -180],
        [380, -300],
      ]}
    >
      <node x={275} y={-120} width={90} height={210}>
        <AnswersTry />
        <Retort line="我矮点，一样尖！" />
      </node>
    </Crag>
    <Half name="CC_nodePlatform0" side={-1} />
    <Half name="CC_nodePlatform1" side={1} />
    <Walker x={0} y={BOARD.y} friction={0} />
    <Lava />
    <Hotpot />
    <Hint
      first={[
        [-336, 24],
        [-262, 92],
        ...curve([-190, -10], [-110, -80], [0, -102], [110, -80], [190, -34]),
        [262, 30],
        [330, -36],
      ]}
    />
  </LineStage>
);
