import { Label, Sprite } from '@/engine';
import { ExitDoor, Ground, Lively, Plant, Sea } from '@/level/kit';
import { DEEP_BLUE } from '@/shell/kit/pieces';
import { Egg, Hint, LineStage, Ufo } from '@/stages/line/kit';

const CLIFF = 0;
const BEACH = -170;

/** Nothing else on the screen says that there is a pen. */
const Lesson = () => (
  <node name="CC_nodeLesson" x={30} y={90}>
    <node x={26} color={DEEP_BLUE}>
      <Label text="画一条线，送他进门" fontSize={30} />
    </node>
    <node x={-150}>
      <Sprite path="2d/game/line/pencil" />
      <Lively sway={12} bob={4} period={1.1} />
    </node>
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
