/*
 * Lays out one garden twice, with `n` choosing what differs: the art of one cloud and of the box,
 * and the boy's skin. Names that carry `n` let the level join twins into pairs, and a name that
 * `pair` can't find throws. The talk of the two heroes is placed only once, at the left, since it
 * speaks for both.
 */
import { type NodeProps, ref } from '@/engine';
import { Figure, LastWord } from '@/level/kit';
import {
  type Copy,
  FoundWord,
  heroName,
  Onlooker,
  Pic,
  TwoPictures,
} from '@/stages/differences/kit';
import { Quarrel } from './map2001.aside';

/**
 * The named outer node is what drifts and what gets the ring, so art and ring travel together.
 */
const Cloud = ({ path, children, ...node }: NodeProps & { path: string }) => (
  <node {...node} width={116} height={76}>
    <Pic path={path} />
    {children}
  </node>
);

/**
 * The squirrel's place must match the (-64, 22) that `_shakeTrees` sends it back to.
 */
const Tree = ({ n }: { n: Copy }) => (
  <node name={`CC_nodeTree${n}_1`} x={-100} y={-22} width={190} height={200}>
    <Pic name="squirrel" path="2d/map2001/squirrel" x={-64} y={22} />
    <Pic path="2d/map2001/trunk" y={-116} stands />
    <Pic name="crown" path="2d/map2001/crown" y={34} />
  </node>
);

/** He stands behind the house, and turns round a point well below his feet. */
const Boy = ({ n }: { n: Copy }) => (
  <node name={`CC_nodeBoy${n}`} x={138} y={-138} width={84} height={160} anchorY={0}>
    <Figure who="customer" skin={n === 1 ? 'normal' : 'normal1'} y={62} scale={0.9} facesLeft />
    <FoundWord line="哎呀，被发现了！" by={ref(`CC_nodeBoy${n}Pos`)} />
  </node>
);

/**
 * Cloud names count on through both pictures: 1 and 2 at the left, 3 and 4 at the right, so 1
 * pairs with 3. The box has a plain parent to hold its ring, which would otherwise close in the
 * middle of the picture.
 */
const scene = (n: Copy) => (
  <>
    <Pic path="2d/map2001/garden" />
    <Pic
      path="2d/map2001/sun"
      x={-186}
      y={174}
      sway={10}
      breathe={0.02}
      says="盯着我看，会流泪哦"
    />
    <Cloud name={`CC_nodeYun${2 * n}`} path="2d/game/bg/cloud2" x={130} y={202} />
    <Cloud name={`CC_nodeYun${2 * n - 1}`} path={`2d/map2001/cloud${n}`} x={-150} y={126}>
      <FoundWord line="我只是长得像云" />
    </Cloud>
    <Tree n={n} />
    <Boy n={n} />
    <Pic path="2d/map2001/house" x={170} y={-128} stands />
    <Pic
      path="2d/game/common/bushBerries"
      x={84}
      y={-138}
      stands
      says="咦？刚才有个头"
      by={ref(heroName(n))}
    />
    <Pic
      path="2d/game/common/cat"
      x={204}
      y={-140}
      scale={0.62}
      stands
      breathe={0.02}
      says="喵？别数我的毛"
    />
    <Pic path="2d/game/common/sunflower" x={-222} y={-140} stands sway={4} />
    <Pic path="2d/game/common/tulip" x={-182} y={-146} scale={0.8} stands sway={5} />
    <Pic path="2d/map2001/butterfly" x={-196} y={-58} bob={9} sway={14} period={1.4} />
    <Pic path="2d/map2001/duck" x={-150} y={-190} bob={2} sway={4} says="嘎！我俩一样胖" />
    <Onlooker n={n} x={-32} y={-176} says="我两边都这么圆" />
    {/* Both at once, of course. */}
    <LastWord
      line="别学我说话！"
      by={ref(heroName(n))}
      how={{ toThe: n === 1 ? 'right' : 'left' }}
    />
    {n === 1 && <Quarrel />}
    <node name={`CC_nodeCao${n}`} x={56} y={-196} width={76} height={58}>
      <Pic path="2d/map2001/snail" y={-6} />
      <Pic name="tuft" path="2d/map2001/tuft" />
    </node>
    <node x={168} y={-180}>
      <Pic name={`CC_nodeBox${n}`} path={`2d/map2001/box${n}`} />
    </node>
    <node name={`CC_nodeBoy${n}Pos`} x={66} y={-62} />
  </>
);

/**
 * `finds` must equal the level's `awaitFind` calls, 3: with more it could never be won, with fewer
 * it would end early.
 */
export const map2001 = <TwoPictures name="map2001" title="晴朗的一天" finds={3} scene={scene} />;
