import { GameMsgIds } from '@/level/GameMsgIds';
import { ExitDoor, Hero, Retort, Trigger } from '@/level/kit';
import { MirrorLevel } from '@/stages/mirror/kit';
import { FragileCrate, Yard } from '@/stages/mirror/kit/fragile';
import { HOIST, Hoist } from './Hoist';

const HOIST_X = 130;

export const map502 = (
  <MirrorLevel name="map502" place="farm">
    <Yard />
    <Hoist x={HOIST_X} y={HOIST.high} />
    <ExitDoor x={HOIST_X} y={HOIST.high}>
      <Retort line="别碰我！我胆小……" />
    </ExitDoor>
    <node name="CC_nodeDoorTrigger" x={HOIST_X} y={HOIST.high}>
      <Trigger y={170} width={270} height={290} msgId={GameMsgIds.map2} />
    </node>
    <FragileCrate x={-220} />
    <Hero x={-370} />
  </MirrorLevel>
);
