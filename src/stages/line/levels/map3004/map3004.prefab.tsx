import { Label, Sprite } from '@/engine';
import { Board, EntryDoor, Figure, Ground, Sea } from '@/level/kit';
import { PopIn } from '@/shell/kit/PopIn';
import { edges, INK } from '@/shell/kit/pieces';
import { Flag, Hint, LineStage, LooseExit, Walker } from '@/stages/line/kit';
import { Judges } from './map3004.aside';

const SHORE = -90;
const DOOR_X = -70;

const Judge = ({ name, x, who }: { name: string; x: number; who: string }) => (
  <Figure name={name} who={who} x={x} y={SHORE} facesLeft>
    <node name="score" y={120} scaleX={-1} width={62} height={50} active={false}>
      <Sprite path="2d/ui/common/plate" type="sliced" insets={edges(22)} />
      <PopIn />
      <node color={INK}>
        <Label text="10" fontSize={32} />
      </node>
    </node>
  </Figure>
);

export const map3004 = (
  <LineStage name="map3004" title="入水姿势满分" place="coast" cat={[-476, SHORE + 112]}>
    <Sea y={-200} sharks={[-30, 110, 260]} />
    <Ground name="CC_nodeGroud" to={-120} y={SHORE} />
    <Board x={-50} y={SHORE} width={220} />
    <Ground from={320} y={SHORE} />
    <EntryDoor x={-476} y={SHORE} />
    <Judge name="CC_nodeJudge1" who="guard" x={388} />
    <Judge name="CC_nodeJudge2" who="neighbour" x={460} />
    <Judges />
    {/* Without it any line right across the screen would catch the door. */}
    <Flag x={0} y={SHORE} height={288} />
    <node name="CC_nodeTriggerPos" x={DOOR_X - 190} />
    <LooseExit x={DOOR_X} y={SHORE} />
    <Walker x={-404} y={SHORE} />
    <Hint
      first={[
        [24, -64],
        [366, -64],
      ]}
    />
  </LineStage>
);
