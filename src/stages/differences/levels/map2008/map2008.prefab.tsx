import { Animation, AnimationClip, Label, ref, Skeleton } from '@/engine';
import { Figure, LastWord, Retort } from '@/level/kit';
import { INK } from '@/shell/kit/pieces';
import { type Copy, Onlooker, Pic, TwoPictures } from '@/stages/differences/kit';
import { Thirst } from './map2008.aside';

const CAR = { x: -41, y: 22, width: 290, height: 150, anchorX: 0.55, anchorY: 0.56 };
/** The drinks stand a thumb apart. */
const DRINKS = [52, 102, 152, 202];
const DRINK_Y = -116;
const RIDERS = [
  { x: -96, skin: 'normal1' },
  { x: 36, skin: 'normal3' },
];

const TURNING = new AnimationClip('turning', {
  wrap: 'loop',
  duration: 30,
  tracks: {
    '': {
      angle: [
        [0, 0],
        [30, -360],
      ],
    },
  },
});

const Car = ({ n }: { n: Copy }) => (
  <node name={`CC_nodeChe${n}`} {...CAR}>
    {RIDERS.map(({ x, skin }, i) => (
      <node name={`CC_nodeRen${n}_${i + 1}`} x={x} y={-46}>
        <Figure who="customer" skin={skin} y={0} />
        <node name={`CC_nodeRect${n}_${i + 1}`} x={14} y={44} width={80} height={70} />
      </node>
    ))}
    <Pic path="2d/map2008/car" x={-16} y={-86} stands />
  </node>
);

const Drink = ({ n, place }: { n: Copy; place: number }) => (
  <node name={`CC_nodeTea${n}_${place}`} x={DRINKS[place - 1]} y={DRINK_Y} width={50} height={72}>
    <node name="nodeSpine" y={-32} scale={0.86}>
      <Skeleton path="skeleton/soda" animation={n === 2 && place <= 2 ? 'idle02' : 'idle'} />
    </node>
  </node>
);

/** A chick sits under her hat. */
const Girl = ({ n }: { n: Copy }) => (
  <node x={-204} y={-218}>
    <Figure name={n === 1 ? 'CC_nodeGirlSpine' : 'girl'} who="girl" y={0} scale={0.8}>
      <Retort line="别掀我帽子！" />
    </Figure>
    <Pic path="2d/map2008/chick" y={78} />
    <Pic name={`CC_nodeMaozi${n}`} path="2d/map2008/hat" y={82} />
  </node>
);

/** Somebody has queued behind it for long. */
const Sign = ({ n }: { n: Copy }) => (
  <node x={-122} y={-214}>
    <Pic name={`CC_nodeHedgehog${n}`} path="2d/map2008/hedgehog" y={30} says="排队！我先来的" />
    <Pic name={`CC_nodePaiZi${n}`} path="2d/map2008/sign" stands>
      <node y={36} color={INK}>
        <Label text={'请勿\n摇晃'} fontSize={21} lineHeight={23} />
      </node>
    </Pic>
  </node>
);

const Pump = ({ n }: { n: Copy }) => (
  <node name={`CC_nodeDaQiTong${n}`} x={-56} y={-218} width={54} height={90} anchorY={0}>
    <Pic name="balloon" path="2d/game/common/balloonRed" x={22} y={32} scale={0.4} stands />
    <Pic name="handle" path="2d/map2008/pumpHandle" x={-8} y={38} stands />
    <Pic path="2d/map2008/pump" stands />
  </node>
);

const scene = (n: Copy) => (
  <>
    <Pic path="2d/map2008/sky" />
    <Pic name={`CC_nodeYun${2 * n - 1}`} path="2d/game/bg/cloud2" x={-60} y={192} />
    <Pic name={`CC_nodeYun${2 * n}`} path="2d/game/bg/cloud2" x={200} y={140} scale={0.8} />
    <Pic path="2d/map2008/bigWheel" x={132} y={112} says="叮~票已售完">
      <Animation defaultClip={TURNING} playOnLoad />
    </Pic>
    <Pic path="2d/map2008/park" />
    <node name={`CC_nodeProp${n}_1`} x={-128} y={180} width={76} height={70}>
      <Pic path={`2d/map2008/flag${n}`} x={-20} anchorX={0} sway={4} period={1.2} />
    </node>
    <Figure name={`CC_nodeBoy${n}`} who="guard" x={200} y={-48} scale={0.8} facesLeft>
      <Retort line="上班不喝汽水！" />
    </Figure>
    <node name={`CC_nodeGap${n}`} {...CAR} />
    <Car n={n} />
    <Girl n={n} />
    <Sign n={n} />
    <Pump n={n} />
    {n === 1 && <Thirst />}
    {n === 2 && <LastWord line={'“请勿摇晃”\n白写了……'} by={ref('girl')} />}
    <Onlooker n={n} x={14} y={-220} scale={0.75} says={'我没票，\n只能干看'} />
    {[1, 2, 3, 4].map((place) => (
      <Drink n={n} place={place} />
    ))}
    <node name={`CC_nodeProp${n}_2`} x={(DRINKS[0] + DRINKS[1]) / 2} y={DRINK_Y} />
  </>
);

export const map2008 = <TwoPictures name="map2008" title="游乐园冒险" finds={3} scene={scene} />;
