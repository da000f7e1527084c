import { BoxCollider, type PrefabChild, RigidBody, ref } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Retort,
  Title,
} from '@/level/kit';

/** Ten places side by side on the way. */
const PLACES = Array.from({ length: 10 }, (_, i) => -190 + i * 46);
/** The one that is unlike the others. */
const ODD = 6;
const FLOWERS = ['sunflower', 'tulip', 'rose'];

const Death = ({ x, children }: { x: number; children?: PrefabChild }) => (
  <node name="death" x={x} width={46} height={60} anchorY={0}>
    <Picture path="2d/map028/spike" y={-6} anchorY={0} />
    <RigidBody type="static" />
    <BoxCollider width={30} height={48} offsetY={24} sensor />
    <GameBodyMsg msgId={GameMsgIds.dead} count={1} />
    <AnswersTry />
    <Retort line="哎哟，扎手！" by={ref('CC_nodeRole')} />
    {children}
  </node>
);

/** The only death that is left. */
const Survivor = ({ x }: { x: number }) => (
  <Death x={x}>
    <LastWord line={'我九个兄弟……\n全改行开花了？'} how={{ at: { x: 4, y: 28 }, toThe: 'right' }} />
  </Death>
);

const Life = ({ x, kind }: { x: number; kind: number }) => (
  <node name="life" x={x} width={46} height={60} anchorY={0}>
    <Picture path={`2d/game/common/${FLOWERS[kind % FLOWERS.length]}`} y={-3} anchorY={0} />
    <AnswersTry />
    <Retort line="花是“生”，刺是“死”……" by={ref('CC_nodeRole')} />
  </node>
);

export const map028 = (
  <Level name="map028" place="morning">
    <node name="title" x={20} y={165} scale={1.5}>
      <Title name="CC_nodeLabel9" text="九" x={-60} y={0} fontSize={36} />
      <Title text="死" x={-20} y={0} fontSize={36} />
      <Title name="CC_nodeLabel1" text="一" x={20} y={0} fontSize={36} />
      <Title name="labelLife" text="生" x={60} y={0} fontSize={36} />
    </node>
    <node name="CC_nodeTouch" x={20} y={165} width={280} height={110} />
    <node name="dead" y={GROUND_Y}>
      <node name="CC_nodeDead9">
        {PLACES.map((x, i) => (i === ODD ? <Life x={x} kind={i} /> : <Death x={x} />))}
      </node>
      <node name="CC_nodeDead1" active={false}>
        {PLACES.map((x, i) => (i === ODD ? <Survivor x={x} /> : <Life x={x} kind={i} />))}
      </node>
    </node>
    <Ground />
    <ExitDoor x={360} />
    <Hero x={-370} />
  </Level>
);
