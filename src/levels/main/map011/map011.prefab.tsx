import { ref } from '@/engine';
import { GameDrag } from '@/level/components/GameDrag';
import {
  BESIDE_EXIT,
  BumpBlock,
  ExitDoor,
  Hero,
  LastWord,
  LeavesAtWin,
  Level,
  WithinReach,
} from '@/level/kit';
import { DoorlessFarm, FarmFinds } from '@/sets/doorless';

export const map011 = (
  <Level name="map011" cat={false} place="farm">
    <DoorlessFarm />
    <BumpBlock x={290} looks={4} />
    <ExitDoor x={-230} />
    <FarmFinds>
      <GameDrag />
      <WithinReach />
      <LeavesAtWin />
    </FarmFinds>
    <Hero x={-370} />
    <LastWord line={'就你爱\n抠字眼！'} by={ref('CC_nodeDoorEnd')} how={BESIDE_EXIT.right} />
  </Level>
);
