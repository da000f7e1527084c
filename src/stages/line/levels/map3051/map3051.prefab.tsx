import { ref, Sprite } from '@/engine';
import { AnswersTry, Cloud, Lively, Platform, Retort, Speech } from '@/level/kit';
import { FarOff, HIVE, Hint, Hive, LineStage, Walker } from '@/stages/line/kit';

/** Its bee hunts from where it is, also from within a stroke. */
const Sleeper = ({ number, x, y }: { number: number; x: number; y: number }) => (
  <node name={`CC_nodeSleeper${number}`} x={x} y={y}>
    {/* Away from the hero. */}
    <Speech offset={{ x: 0, y: 40 }} side={x < 0 ? 'right' : 'left'} cornered />
    <node scaleX={Math.sign(x) * 0.68} scaleY={0.68}>
      <Sprite path="2d/game/line/beeAsleep" />
      <Lively bob={3} breathe={0.03} period={2} />
      <AnswersTry />
      <Retort
        line={['呼……再睡五分钟……', '嗡……没醒，别圈我……']}
        by={ref(`CC_nodeSleeper${number}`)}
      />
    </node>
    <node x={16} y={30} scale={0.6}>
      <Sprite path="2d/game/effect/sleep" />
      <Lively bob={4} period={1.6} />
    </node>
  </node>
);

export const map3051 = (
  <LineStage name="map3051" title="小心蜜蜂！" place="high">
    <FarOff picture="2d/game/line/farIsle" x={-300} y={-170} scale={1.1} bob={5} />
    <FarOff picture="2d/game/line/farIsle" x={400} y={20} scale={0.7} bob={5} />
    <FarOff picture="2d/game/line/airship" x={240} y={110} scale={0.8} bob={10} />
    <Cloud x={-370} y={150} width={170} />
    <Cloud x={250} y={-236} width={170} />
    <Platform x={0} y={-70} width={64} />
    <Walker x={0} y={-70}>
      <AnswersTry />
      <Retort line={['嘘……旁边睡着呢！', '别吵，我也不敢动']} />
    </Walker>
    <Sleeper number={1} x={-100} y={-52} />
    <Sleeper number={2} x={100} y={-34} />
    <Hive x={-370} y={50} angles={[-50, 0]} bees={4} />
    <Hive x={250} y={-236 + HIVE.foot} stands second angles={[170, 200]} bees={4} />
    <Hint
      first={[
        [0, 44],
        [-34, 32],
        [-50, 0],
        [-50, -116],
        [-30, -140],
        [30, -140],
        [50, -116],
        [50, 0],
        [34, 32],
        [0, 44],
        [-34, 32],
        [-50, 0],
      ]}
    />
  </LineStage>
);
