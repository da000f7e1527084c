import { Label } from '@/engine';
import { ExitDoor, Ground, Plant, Sea } from '@/level/kit';
import { DEEP_BLUE } from '@/shell/kit/pieces';
import { Egg, Hint, LineStage, Ufo } from '@/stages/line/kit';

const CLIFF = 0;
const BEACH = -170;

const Lesson = () => (
  <node name="CC_nodeLesson" x={56} y={90} color={DEEP_BLUE}>
    <Label text="画一条线，送他进门" fontSize={30} />
  </node>
);

export const map3003 = (
  <LineStage name="map3003" title="Quibbet不会走" place="sea" cat={[470, BEACH]}>
    <Sea y={-215} sharks={[-250, -90, 70]} />
    <Ground to={-340} y={CLIFF} />
    <Ground name="CC_nodeGroud" from={170} y={BEACH} />
    <Plant kind="palm" x={-450} y={CLIFF} />
    <Plant kind="palm" x={500} y={BEACH} scale={1.2} />
    <ExitDoor x={380} y={BEACH} />
    <Lesson />
    <Ufo x={-260} />
    <Egg />
    <Hint
      first={[
        [-390, 34],
        [240, -146],
      ]}
    />
  </LineStage>
);
