import { CircleCollider, RigidBody, ref, Skeleton } from '@/engine';
import { Figure, FlipBook, LastWord, Retort } from '@/level/kit';
import {
  Bounds,
  type Copy,
  FoundWord,
  heroName,
  Onlooker,
  Pic,
  TwoPictures,
} from '@/stages/differences/kit';
import { BELT, BUCKET } from './Buckets';
import { Boast } from './map2005.aside';

const FLOOR = -222;
const PAINTING = { x: 180, y: -122 };
const BALL = 24;

/** The tiger opens his eyes once he hangs. */
const Painting = ({ n }: { n: Copy }) => (
  <Pic name={`CC_nodeHua${n}`} path={`2d/map2005/painting${n}`} {...PAINTING}>
    <FoundWord line="画怎么在地上？" by={ref(heroName(n))} />
    {n === 1 &&
      [1, 2].map((eye) => (
        <Pic
          name={`CC_nodeEye1_${eye}`}
          path="2d/map2005/eye"
          x={eye === 1 ? -12 : 12}
          y={6}
          scaleX={eye === 1 ? 1 : -1}
          breathe={0.1}
          period={0.5}
          active={false}
        />
      ))}
  </Pic>
);

const Treadmill = ({ n }: { n: Copy }) => (
  <node name={`CC_nodePaoBuJi${n}`} x={BELT.x} y={BELT.y}>
    <Pic path="2d/map2005/treadmill" y={-28} stands />
    <node y={-8}>
      <FlipBook />
      <Pic path="2d/map2005/belt" x={-6} />
      <Pic path="2d/map2005/belt" x={-14} />
    </node>
  </node>
);

const scene = (n: Copy) => (
  <>
    <Pic path="2d/map2005/gym" />
    <Bounds n={n} ground={`CC_nodeGroud${n}`} y={FLOOR} />
    <node name={`CC_nodePaint${n}`} x={-130} y={190} width={150} height={160} anchorY={1}>
      <node name="blind">
        <Skeleton path="skeleton/blind" animation="idle" />
      </node>
    </node>
    <Pic
      path="2d/map2005/punchbag"
      x={4}
      y={232}
      anchorY={1}
      sway={3}
      period={2.2}
      says="轻点，我怕疼"
    />
    <Pic
      name={`CC_nodeHuaKuang${n}`}
      path="2d/map2005/frame"
      x={140}
      y={90}
      says="空画框？画呢？"
      by={ref(heroName(n))}
    />
    {n === 1 && <Boast />}
    {n === 1 && <LastWord line={'老虎把灯\n也关了？！'} by={ref('CC_nodeBoy1')} />}
    <Onlooker n={n} x={-200} y={-160} says="我这叫蛋形身材" />
    <Treadmill n={n} />
    <node name={`CC_nodeBoy${n}`} {...BELT} width={76} height={90} anchorY={0}>
      <Figure who="customer" skin="normal1" animation="walk" y={0}>
        <Retort line="别拦我，减肥呢" by={ref(`CC_nodeBoy${n}`)} />
      </Figure>
    </node>
    <node name={`CC_nodeGap${n}`} {...BUCKET} width={64} height={64} />
    <node name={`CC_nodeShuiTong${n}`} {...BUCKET} width={60} height={60}>
      <Pic path="2d/game/common/bucket" scale={0.9} />
    </node>
    <node name={`CC_nodeHuaPos${n}`} {...PAINTING} />
    <Painting n={n} />
    <node name={`CC_nodeBall${n}`} x={-150} y={FLOOR + BALL} width={56} height={56}>
      <RigidBody angularDamping={0.3} />
      <CircleCollider radius={BALL} friction={0.6} restitution={0.3} />
      <Pic path="2d/map2005/ball" says="滚累了，歇会儿" />
    </node>
  </>
);

export const map2005 = <TwoPictures name="map2005" title="室内健身" finds={3} scene={scene} />;
