/*
 * Lays out the upper four sections of the volcano, where the danger lies in timing: floating
 * stones, falling fire, a beast's breath and a bomb. The solid rocks between them are where he can
 * wait. As below, y counts from the section's origin and a camp ends every section but the last.
 */
import { Prop } from '@/level/kit';
import { Blink, Hazard, Patrol, Strike } from '@/stages/climbing/kit';
import { Camp, Fireball, Float, Rock } from './pieces';

/**
 * The floats bring the next ledge within reach. The first drifts 200 px right, which cuts the gap
 * to pumiceRest from 345 to 145 px; the second rises from 495 to 625, just 65 below pumiceEnd.
 */
export const Pumice = () => (
  <>
    <Float name="pumice1" from={-125} to={5} y={150}>
      <Patrol dx={200} period={7} rest={1} />
    </Float>
    <Rock name="pumiceRest" from={350} to={540} y={320} />
    <Prop picture="2d/map1004/crystals" x={440} y={320} />
    <Float name="pumice2" from={55} to={185} y={495}>
      <Patrol dy={130} period={6} rest={1} />
    </Float>
    <Rock name="pumiceEnd" from={-190} to={-80} y={690} />
    <Camp number={5} to={-330} y={820} says="等火球落下去再跳" />
  </>
);

/**
 * The fireballs fall through the gaps, not onto the ledges. He crosses the one at x 20 twice, and
 * the one at 280 twice.
 */
export const Fireballs = () => (
  <>
    <Fireball x={20} y={880} period={3.4} />
    <Fireball x={280} y={880} period={2.9} />
    <Rock name="fire1" from={-170} to={-60} y={150} />
    <Rock name="fire2" from={100} to={200} y={270} />
    <Rock name="fire3" from={360} to={540} y={420} />
    <Prop picture="2d/map1004/bone" x={440} y={416} />
    <Rock name="fire4" from={105} to={200} y={570} />
    <Rock name="fire5" from={-150} to={-60} y={690} />
    <Camp number={6} to={-310} y={830} says="它喷完火，要喘一会儿气" />
  </>
);

/** The only way on leads over the ledge that the beast keeps warm. */
export const Lair = () => (
  <>
    <Rock name="lair1" from={-160} to={-20} y={150} />
    <Rock name="lair2" from={130} to={240} y={290} />
    <Rock name="perch" from={370} to={540} y={270} />
    <Prop picture="2d/map1004/dragon" x={425} y={268} />
    <Hazard
      name="breath"
      picture="2d/map1004/breath"
      x={232}
      y={352}
      width={250}
      height={50}
      harm="bump"
      waddle={1.5}
    >
      <Blink period={7} on={1.4} ghost={0} />
    </Hazard>
    <Rock name="lair3" from={-150} to={-50} y={440} />
    <Camp number={7} to={-280} y={590} says="看到警告就快跳！" />
  </>
);

/**
 * The bomb is aimed at the middle of rim2, so he can't linger there to charge.
 */
export const Rim = () => (
  <>
    <Rock name="rim1" from={-140} to={-70} y={160} />
    <Rock name="rim2" from={80} to={155} y={300} />
    <Strike name="lavaBomb" picture="2d/game/climbing/fireball" x={118} y={300} />
  </>
);
