import { Label } from '@/engine';
import { ExitDoor, Ground, Plant, Prop, Retort, Sea } from '@/level/kit';
import { DEEP_BLUE } from '@/shell/kit/pieces';
import { Beam, Egg, Hint, LineStage, Post, Ufo } from '@/stages/line/kit';

const CLIFF = 20;
const PIER = 0;
const BEACH = -170;

const Lesson = () => (
  <node name="CC_nodeLesson" x={56} y={90} color={DEEP_BLUE}>
    <Label text="画一条线，送他进门" fontSize={30} />
  </node>
);

export const map3003 = (
  <LineStage name="map3003" title="Quibbet不会走" place="sea" cat={[434, PIER]}>
    <Sea y={-215} sharks={[-250, -90, 70]} />
    <Post x={430} from={BEACH} to={PIER} />
    <Post x={530} from={BEACH} to={PIER} />
    <Ground to={-340} y={CLIFF} />
    <Ground name="CC_nodeGroud" from={170} y={BEACH} />
    <Plant
      kind="palm"
      x={-450}
      y={CLIFF}
      retort={['别摇我，\n我又不是路！', '我也不会走，\n我骄傲了吗？']}
    />
    {/* As much lower than the cliff as the pen climbs: a line right across the screen lies on both, or on neither. */}
    <Beam from={[400, PIER]} to={[560, PIER]} />
    <Prop picture="2d/game/ocean/lifebelt" x={480} y={PIER} retort="救生员下班啦~" />
    <ExitDoor x={320} y={BEACH}>
      <Retort line={['别敲，蛋还没到呢~', '他不会走，\n我也不会！']} />
    </ExitDoor>
    <Lesson />
    <Ufo x={-260} />
    <Egg />
    <Hint
      first={[
        [-390, CLIFF + 34],
        [240, -146],
      ]}
    />
  </LineStage>
);
