/*
 * Lays out the island, the way up to it and the pictures for the ending. Platform and door share
 * ISLAND_Y, so the door goes along when the island is raised. The cloud must keep the name "drag",
 * by which both the play and the aside look it up.
 */
import { GameDrag } from '@/level/components/GameDrag';
import {
  Cloud,
  Crate,
  ExitDoor,
  Ground,
  Hedge,
  Hero,
  Level,
  Plant,
  Platform,
  Retort,
  Title,
  WithinReach,
} from '@/level/kit';
import { CandyFloss } from './map003.aside';

/** A hand's breadth above what he reaches from the small crate. */
const ISLAND_Y = 108;

export const map003 = (
  <Level name="map003">
    <Title text="好像够不着？" x={-50} y={190} />
    <Ground />
    <Plant kind="tulip" x={-170} retort={'我也够不着，\n我都没抱怨'} />
    <Plant kind="fir" x={420} retort={'我倒是够得着，\n可我没有手~'} />
    <Hedge retort={'够不着？\n我连你都够不着'} />
    <Platform x={200} y={ISLAND_Y} width={230}>
      <Retort line={'别拽！\n门会晕船的~'} how={{ below: true }} />
    </Platform>
    <ExitDoor x={235} y={ISLAND_Y} />
    <Crate x={-60} size="small" push />
    <Cloud name="drag" x={-316} y={118}>
      <GameDrag />
      <WithinReach />
    </Cloud>
    <CandyFloss />
    <Hero x={-270} />
  </Level>
);
