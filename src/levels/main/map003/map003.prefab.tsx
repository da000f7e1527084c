import { GameDrag } from '@/level/components/GameDrag';
import {
  Cloud,
  Crate,
  ExitDoor,
  Ground,
  Hedge,
  Hero,
  Level,
  Picture,
  Plant,
  Platform,
  Retort,
  SpeechBubble,
  StaysInSight,
  Title,
  WithinReach,
} from '@/level/kit';

/** A hand's breadth above what he reaches from the small crate. */
const ISLAND_Y = 108;

/** The clouds of the backdrop. */
const FAR_CLOUDS = [
  { x: -442, y: 148, width: 140, height: 64 },
  { x: 126, y: 238, width: 116, height: 56 },
  { x: 376, y: 131, width: 90, height: 46 },
  { x: -164, y: 102, width: 76, height: 42 },
];

export const map003 = (
  <Level name="map003">
    <Title text="好像够不着？" x={-50} y={190} />
    <node name="CC_nodeFarClouds" zIndex={-95}>
      {FAR_CLOUDS.map((place) => (
        <node {...place} />
      ))}
    </node>
    <Ground />
    <Plant kind="tulip" x={-170} retort={['我也够不着，\n我都没抱怨', '踩箱子？\n我踩过，没用']} />
    <Plant kind="fir" x={420} retort={['我倒是够得着，\n可我没有手~', '云？\n闻着挺甜的']} />
    <Hedge retort={['够不着？\n我连你都够不着', '躲我这儿\n也长不高~']} />
    <Platform x={200} y={ISLAND_Y} width={230} />
    <ExitDoor x={235} y={ISLAND_Y}>
      <Retort line={['别拽，我长在\n岛上了！', '要拽就拽个\n轻飘飘的~']} />
    </ExitDoor>
    <Crate x={-60} size="small" push>
      <Retort line={'我怕高，\n用推的！'} />
    </Crate>
    <Cloud name="drag" x={-316} y={118}>
      <GameDrag />
      <WithinReach />
      <StaysInSight />
      <SpeechBubble x={0} y={4} text="我很结实的哦~" />
    </Cloud>
    {[1, 2, 3].map((bites) => (
      <Picture
        name={`bitten${bites}`}
        path={`2d/map003/bitten${bites}`}
        anchorY={1}
        active={false}
      />
    ))}
    <Hero x={-270} />
  </Level>
);
