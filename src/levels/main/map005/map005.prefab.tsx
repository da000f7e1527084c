import {
  Balloon,
  ExitDoor,
  Ground,
  Hero,
  Level,
  Picture,
  Plant,
  SpeechBubble,
  Title,
} from '@/level/kit';

/** With all balloons the door hangs out of reach; each one that bursts lets it sink. */
const FLIGHT = { carries: 'CC_nodeDoorEnd', rope: 95, height: 272, lift: 2.9 };
const DOOR_X = 170;

/** Where nobody has burst them. */
const SpareBalloons = () => (
  <node name="CC_nodeSpares" y={108} zIndex={-1} active={false}>
    {(['Red', 'Yellow', 'Green'] as const).map((color, i) => (
      <node x={(i - 1) * 46} y={i === 1 ? 78 : 58} angle={(1 - i) * 14}>
        <Picture path="2d/game/common/string" y={-62} />
        <Picture path={`2d/game/common/balloon${color}`} />
      </node>
    ))}
  </node>
);

export const map005 = (
  <Level name="map005">
    <Title text="门飞起来啦！" x={-170} />
    <Ground />
    <Plant kind="tree" x={-60} retort={['我这么多叶子，\n也没飞起来', '别晃了，\n苹果在第1关']} />
    <Plant kind="sunflower" x={-190} retort={['它说想看看\n上面的风景', '气球嘛，\n最怕手指头']} />
    <Plant kind="little05" x={300} />
    <Plant kind="bush" x={420} />
    <ExitDoor x={DOOR_X} loose onlyOnGround>
      {/* Beside it: above are the balloons, and on the left he comes. */}
      <SpeechBubble x={78} y={80} cornered />
      <SpareBalloons />
    </ExitDoor>
    <Balloon name="balloon1" x={DOOR_X - 70} y={10} at={{ x: -52, y: 16 }} {...FLIGHT} />
    <Balloon
      name="balloon2"
      x={DOOR_X}
      y={70}
      at={{ x: 0, y: 136 }}
      color="Yellow"
      {...FLIGHT}
      rope={30}
    />
    <Balloon name="balloon3" x={DOOR_X + 70} y={10} at={{ x: 52, y: 16 }} {...FLIGHT} />
    <Hero x={-330} />
  </Level>
);
