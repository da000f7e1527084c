/*
 * Lays out the upper four sections of the space course, from the saucer to the last step below the
 * summit. In the first, the beam draws the hero up to 735 (165 + 600, less 30 to hang by), 55 px
 * above dropOff, and he walks out from there. The later ones ask for timing or for a stronger
 * charge.
 */
import { Lively, Picture, Prop } from '@/level/kit';
import { Distant, Ledge, Patrol, Strike } from '@/stages/climbing/kit';
import { Asteroid, Camp, Comet, Field, Rock } from './pieces';
import { TractorBeam } from './TractorBeam';

export const Saucer = () => (
  <>
    <node name="beam" x={40} y={165} width={170} height={600} anchorY={0}>
      <TractorBeam />
      <Picture path="2d/map1005/beam" y={10} anchorY={0}>
        <Lively breathe={0.008} period={0.6} />
      </Picture>
      <Picture path="2d/map1005/saucer" y={745}>
        <Lively bob={4} sway={2} />
      </Picture>
    </node>
    <Rock name="dropOff" from={-230} to={-80} y={680} />
    <Camp number={5} to={-350} y={820} says="小行星在绕圈，等它转过来" />
  </>
);

/**
 * Their period is 10 s, so 5 s ahead keeps the two on opposite sides of their circles.
 */
export const Asteroids = () => (
  <>
    <Asteroid name="asteroid1" from={-190} to={-70} y={170} ahead={0} />
    <Asteroid name="asteroid2" from={110} to={230} y={320} ahead={5} />
    <Camp number={6} from={370} y={560} says="红色区域：身体好重，要蓄满" />
  </>
);

/**
 * No camp ends this section. The lift does: it rises from 390 to 900, the origin of Comets, and
 * leaves the heavy field at 580.
 */
export const HeavyField = () => (
  <>
    <Field picture="2d/map1005/heavy" from={-510} to={170} y={160} height={420} factor={5 / 3} />
    <Rock name="heavy1" from={120} to={270} y={170} />
    <Rock name="heavy2" from={-50} to={40} y={245} />
    <Rock name="heavy3" from={-220} to={-130} y={320} />
    <Ledge
      name="lift"
      from={-455}
      to={-325}
      y={390}
      look={{ picture: '2d/map1005/lift', height: 84 }}
    >
      <Patrol dy={510} period={9} rest={1.6} />
    </Ledge>
    <Distant picture="2d/map1005/satellite" x={200} y={720} />
  </>
);

/**
 * The comets come down between the ledges; the meteor is aimed at the middle of lastStep.
 */
export const Comets = () => (
  <>
    <Comet x={-15} y={1050} period={3} />
    <Comet x={215} y={600} period={2.7} />
    <Rock name="comet1" from={-180} to={-90} y={100} />
    <Rock name="comet2" from={60} to={140} y={240} />
    <Rock name="comet3" from={300} to={380} y={390} />
    <Rock name="comet4" from={70} to={140} y={540} />
    <Rock name="lookout" from={-300} to={-100} y={640} />
    <Prop picture="2d/map1005/telescope" x={-250} y={638} />
    <Rock name="lastStep" from={70} to={140} y={810} />
    <Strike name="meteor" picture="2d/map1005/comet" x={105} y={810} />
  </>
);
