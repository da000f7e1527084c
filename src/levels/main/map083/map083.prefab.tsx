import { BoxCollider, RigidBody, ref } from '@/engine';
import {
  AnswersTry,
  Board,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  Picture,
  Plant,
  Retort,
  Sea,
  Title,
} from '@/level/kit';
import { Hovering } from './Hovering';
import { Seasick } from './map083.aside';
import { PinkShark } from './sharks';

const SURFACE = GROUND_Y - 50;
/** Wide enough that no pad lies over the water. */
const SHORE = { left: -255, right: 345 };
const JETTIES = [-110, 105];
/**
 * The second guards the first gap, so that nobody is over the water before the last sharks leap in earnest. The third
 * touches the end of the last jetty; the fourth lies where the furball comes down.
 */
const PINK = 190;
const SPOTS = [-3, -214, PINK, 290];

const Monster = () => (
  <node name="CC_nodeMonster" active={false}>
    <RigidBody fixedRotation allowSleep={false} enabled={false} />
    <BoxCollider width={50} height={60} offsetY={30} sensor />
    <Picture path="2d/map083/parasol" x={4} y={56} anchorY={0}>
      <Lively sway={6} period={1.2} />
    </Picture>
    <Figure who="monster" y={0} scale={0.75} animation="zhuaqiqiu" facesLeft />
    <Hovering lowest={SURFACE + 56} />
    <LastWord line={'求你们别拍3了，\n我晕鲨鱼……'} how={{ at: { x: -26, y: 30 }, toThe: 'left' }} />
  </node>
);

export const map083 = (
  <Level name="map083" place="sea" entry={false}>
    <Sea y={SURFACE}>
      {JETTIES.map((x) => (
        <Picture path="2d/map083/piles" x={x} y={GROUND_Y - SURFACE - 10} anchorY={1}>
          <AnswersTry />
        </Picture>
      ))}
      <node name="CC_nodeSharkParent" y={-SURFACE}>
        <PinkShark />
      </node>
    </Sea>
    <node name="CC_nodeShuiHuaTrigger" y={SURFACE} width={1200} height={4}>
      <RigidBody type="static" />
      <BoxCollider sensor />
    </node>
    {SPOTS.map((x, i) => (
      <node name={`CC_nodeGenPos${i + 1}`} x={x} y={SURFACE} scale={0}>
        {x !== PINK && <Picture path="2d/map083/shade" />}
      </node>
    ))}
    <Ground name="CC_nodeGroud" to={SHORE.left} />
    <Ground from={SHORE.right} />
    {JETTIES.map((x) => (
      <Board x={x} y={GROUND_Y} width={124} bears={84}>
        <Retort line={'站得住，\n就是短了点'} by={ref('CC_nodeRole')} />
      </Board>
    ))}
    <Plant kind="palm" x={-480} retort={'我负责遮阳，\n不负责救人'} />
    <ExitDoor x={435}>
      <Retort line={'门前这几条，\n从来不歇气'} />
    </ExitDoor>
    {/* Between two that leap. */}
    <Title text="鲨口脱险2" x={-108} y={190} fontSize={40} />
    <Monster />
    <Seasick />
    <Hero x={-430} />
  </Level>
);
