import { CircleCollider, RigidBody, ref } from '@/engine';
import { LetPenPass } from '@/level/components/LetPenPass';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, Figure, Ground, Picture, Plant, Prop, Retort, Trigger } from '@/level/kit';
import { Beam, curve, Egg, Hint, LineStage, Post, Ufo } from '@/stages/line/kit';

const GROUND = -240;
const STAND = -10;
const HOOP = 190;
const RIM = -110;

/** Whoever stands behind each speaks for it. */
const FENCES = [
  { x: -238, by: 'CC_nodeFan', line: '别挤，我先来的！' },
  { x: -110, by: 'worker', line: '栏杆也是我装的！' },
  { x: 18, by: 'monster', line: '我就看看，\n不咬人~' },
];

const Rim = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x} y={RIM - 6}>
    <RigidBody type="static" />
    <CircleCollider radius={7} friction={0.6} />
  </node>
);

export const map3037 = (
  <LineStage name="map3037" title="这关的提示由于Quibby 太弹了所以可能不太准" place="city">
    <Post x={HOOP + 72} from={GROUND} to={RIM + 8} />
    <Post x={-400} from={GROUND} to={STAND} />
    <Post x={-330} from={GROUND} to={STAND} />
    <Ground name="CC_nodeGroud" y={GROUND} />
    <Figure name="CC_nodeFan" who="girl" animation="dance" x={-200} y={GROUND}>
      <Retort line={['进一个！进一个！', '他一跳，我就晕~']} />
    </Figure>
    <Figure who="worker" x={-110} y={GROUND}>
      <Retort line={['篮筐我装的，\n结实！', '要我说，\n加个盖子得了']} />
    </Figure>
    <Figure name="monster" who="monster" animation="dance" x={-20} y={GROUND}>
      <Retort line={['他到底是蛋，\n还是球？', '我猜他会弹出去！']} />
    </Figure>
    {FENCES.map(({ x, by, line }) => (
      <Prop picture="fence" x={x} y={GROUND - 6}>
        <Retort line={line} by={ref(by)} />
      </Prop>
    ))}
    <Plant kind="tree" x={440} y={GROUND} retort="别又弹我这儿来！" />
    <Beam from={[-430, STAND]} to={[-300, STAND]} />
    <Rim name="nodeLeft" x={HOOP - 62} />
    <Rim name="nodeRight" x={HOOP + 62} />
    <Trigger name="nodeUp" x={HOOP} y={RIM + 36} width={50} height={6} count={1}>
      <LetPenPass />
    </Trigger>
    <Trigger name="nodeDown" x={HOOP} y={RIM - 56} width={40} height={6} msgId={GameMsgIds.map2}>
      <LetPenPass />
    </Trigger>
    <Ufo x={-200} y={76} />
    <Egg restitution={0.92} />
    <Picture name="hoop" path="2d/map3037/hoop" x={HOOP} y={RIM} anchorY={1}>
      <AnswersTry />
      <Retort line="从上面进，才算~" />
    </Picture>
    <Hint
      first={[
        [HOOP - 46, RIM + 22],
        [-380, STAND + 26],
        ...curve([-380, 150], [-100, 160], [130, 110], [HOOP + 40, 20], [HOOP + 66, RIM + 24]),
      ]}
    />
  </LineStage>
);
