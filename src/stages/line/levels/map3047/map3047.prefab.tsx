import { CircleCollider, RevoluteJoint, RigidBody, ref, Sprite } from '@/engine';
import { LetPenPass } from '@/level/components/LetPenPass';
import { AnswersTry, Prop, Retort, Sea } from '@/level/kit';
import { Couple, Exchange, Hint, LineStage, Post, Reef, Seesaw, StopsPen } from '@/stages/line/kit';

const PIVOT = { x: -130, y: 0 };
const MOORING = 188;

export const map3047 = (
  <LineStage name="map3047" title="在一起3" place="coast">
    <Post x={PIVOT.x} from={-400} to={PIVOT.y} />
    {/* A line that went on past its pole would lean on the seesaw's end, and hold the eggs up there. */}
    <Prop picture="flagpole" x={MOORING + 45} y={-250} scale={1.6} />
    <StopsPen x={MOORING} y={-400} height={490} />
    <Reef x={245} y={-196} />
    <Reef x={385} y={-204} width={50} />
    <Sea y={-240} sharks={[-400, -220, 60]} />
    <node name="anchor" x={PIVOT.x + 230} y={PIVOT.y} anchorY={1}>
      <RigidBody angularDamping={2} />
      <CircleCollider radius={20} offsetY={-76} density={4} sensor />
      <RevoluteJoint
        connectedBody={ref('CC_nodePlatform', RigidBody)}
        connectedAnchor={{ x: 230, y: 0 }}
      />
      <Sprite path="2d/game/ocean/anchor" />
      <LetPenPass />
      <AnswersTry />
      <Retort line={['我只是个挂件~', '沉？我这叫稳重！']} />
    </node>
    <Seesaw name="CC_nodePlatform" {...PIVOT} left={260} right={300} turns={[-14, 0]} damping={2}>
      <Retort line={['别晃，我站岗呢！', '你一停笔，\n我就撑不住了']} />
    </Seesaw>
    <Couple hero={[110, 84]} girl={[-290, 84]} />
    <Exchange after={2.4} words={[['CC_nodeGirl', '你那头怎么挂着锚？'], '怕你飞走嘛……']} />
    <Hint
      first={[
        [206, -120],
        [226, -170],
        [410, -170],
        [430, -90],
        [410, 10],
      ]}
    />
  </LineStage>
);
