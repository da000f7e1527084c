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
    <Plant kind="little02" x={-10} />
    <Ground />
    <Ground name="ledge" from={190} y={LEDGE_Y} />
    <Plant kind="bushBerries" x={410} y={LEDGE_Y} />
    <Hedge />
    <Crate x={-270} push />
    <ExitDoor x={255} y={LEDGE_Y} />
    {/* On the far side: he jumps at the near one. */}
    <SpeechBubble x={345} y={LEDGE_Y + 15} cornered />
    <Hero x={-80} />
  </Level>
);
