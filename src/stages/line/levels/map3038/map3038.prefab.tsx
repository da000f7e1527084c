import { BoxCollider, RigidBody, ref, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { AnswersTry, CardView, Ground, Plant, Retort, Sea } from '@/level/kit';
import { Beam, Couple, Hint, LineStage, Post, Reef, StopsPen } from '@/stages/line/kit';
import { ThirdWheel } from './map3038.aside';

const JETTY = 10;
const ISLET = { from: -375, to: -290, y: -120 };
const ROCK = -136;
const MOORING = -410;

/** Whoever shines between two lovers is one too many. */
const Bulb = () => (
  <node
    name="CC_nodeBulb"
    y={ROCK - 3}
    width={64}
    height={70}
    anchorY={0}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
    <Sprite path="2d/map3038/bulb" sizeMode="custom" />
    <AnswersTry />
    <Retort line={['别戳，烫手~', '我是不是……太亮了？']} />
  </node>
);

/** Whoever draws the two a valley runs into its rock. */
const TakenSeat = () => (
  <node name="seat" y={ROCK} width={104} height={110} anchorY={1}>
    <AnswersTry />
    <Retort
      line={['想在中间见面？\n这儿有人啦~', '我不挪，我还要照亮呢！']}
      by={ref('CC_nodeBulb')}
    />
  </node>
);

export const map3038 = (
  <LineStage name="map3038" title="让Quibby们在一起！" place="sunset" pits={false}>
    <Reef x={0} y={ROCK} width={70} />
    {/* A line that went on past it would be heavy enough there to hold a slope down to the jetty. */}
    <Post x={MOORING} from={-400} to={150} />
    <StopsPen x={MOORING} y={-400} height={550} />
    <Post x={430} from={-400} to={JETTY} />
    <Post x={620} from={-400} to={JETTY} />
    <Sea y={-230} still sharks={[-160, 200, -450]} />
    <Ground from={ISLET.from} to={ISLET.to} y={ISLET.y} />
    {/* No cliff: a line that sloped down to its wall would be a valley. */}
    <Beam from={[390, JETTY]} to={[720, JETTY]} />
    <Plant kind="rose" x={486} y={JETTY} retort={['别摘~', '还早呢']} />
    <TakenSeat />
    <Bulb />
    <Couple hero={[325, 64]} girl={[-200, 64]} />
    <ThirdWheel />
    {/* The two, and who stands by. */}
    <CardView at={ref('map3038')} above={-85} width={800} />
    <Hint
      first={[
        [440, JETTY + 26],
        [-280, ISLET.y + 26],
        [-330, ISLET.y + 40],
        [-350, ISLET.y + 110],
      ]}
    />
  </LineStage>
);
