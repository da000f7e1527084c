import {
  Crate,
  ExitDoor,
  Ground,
  Hedge,
  Hero,
  Level,
  Plant,
  SpeechBubble,
  Title,
} from '@/level/kit';

/** Higher than he jumps, lower than he jumps from the crate. */
const LEDGE_Y = 70;

export const map002 = (
  <Level name="map002" place="spring">
    <Title text="想办法跳上去" x={-110} />
    <Plant kind="treeBlossom" x={80} />
    <Plant kind="little02" x={-130} />
    <Ground />
    <Ground name="ledge" from={190} y={LEDGE_Y} />
    <Plant kind="bushBerries" x={440} y={LEDGE_Y} />
    <Hedge />
    <Crate x={-270} push />
    <ExitDoor x={330} y={LEDGE_Y} />
    <SpeechBubble x={218} y={LEDGE_Y + 50} side="right" />
    <Hero x={-80} />
  </Level>
);
