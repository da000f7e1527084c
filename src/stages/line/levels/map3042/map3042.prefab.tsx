import { AnswersTry, ExitDoor, Ground, Placard, Plant, Retort, Sea } from '@/level/kit';
import { Egg, Hint, LineStage, Pipe, Post, Ufo } from '@/stages/line/kit';

/** All of it is true, as far as it goes. */
const ADS = [
  { text: '最快', x: -330, y: -46 },
  { text: '直达', x: 20, y: -140 },
  { text: '海底线', x: 64, y: 30 },
];

export const map3042 = (
  <LineStage name="map3042" title="哪来的水管2" place="rain" cat={[480, -40]}>
    <Ground name="CC_nodeGroud" from={290} y={-40} />
    <Plant kind="bush" x={490} y={-40} />
    <ExitDoor x={400} y={-40} />
    <Post x={-330} from={-400} to={-120} />
    <Post x={-130} from={-400} to={-140} />
    <Pipe
      paint="purple"
      through={[
        [-50, -44],
        [-50, -230],
        [64, -230],
        [64, 110],
        [250, 110],
      ]}
      spits={260}
    />
    <Pipe
      paint="orange"
      through={[
        [-170, -10],
        [-170, -140],
        [220, -140],
        [220, -206],
      ]}
    />
    <Pipe
      paint="red"
      through={[
        [-330, 30],
        [-330, -130],
        [-420, -130],
      ]}
      spits={100}
    />
    {ADS.map(({ text, ...at }) => (
      <Placard {...at} text={text} />
    ))}
    <node x={-330} y={-40} width={80} height={170}>
      <AnswersTry />
      <Retort line={['选我，最近！', '嗯……\n离海最近~']} />
    </node>
    <node x={-10} y={-140} width={380} height={74}>
      <AnswersTry />
      <Retort line={['选我，包接送！', '接的那位，\n牙可白了~']} />
    </node>
    <node x={64} y={20} width={80} height={190}>
      <AnswersTry />
      <Retort line={['我弯来弯去，\n没人选我……', '绕是绕了点，\n可我不坑蛋！']} />
    </node>
    <Sea y={-262} sharks={[-480, -250, 220]} />
    <Ufo x={-300} y={122} />
    <Egg />
    <Hint
      first={[
        [-384, 78],
        [-126, 14],
      ]}
    />
  </LineStage>
);
