/*
 * Lays out the lower four sections of the space course, from the spring on the ground to the camp
 * below the saucer. Each brings in one new thing, which the speaker at the end of the section
 * before announces, and each ends in a camp whose height is the next one's origin.
 */
import { GROUND_Y, Prop } from '@/level/kit';
import { Distant, Ledge, Local, Spring } from '@/stages/climbing/kit';
import { Camp, Conveyor, Field, Hologram, Rock } from './pieces';

const ARM = { picture: '2d/map1005/arm', height: 40 };

/** The rocket is going nowhere. A spring has to do, and is the quick way back after a long fall. */
export const LaunchPad = () => (
  <>
    <Prop picture="2d/map1005/rocket" x={345} />
    <Prop picture="2d/map1005/dish" x={-235} />
    <Local picture="2d/map1005/alien" size={88} x={-90} says="火箭没油了，你坐弹簧吧" />
    <Spring name="launcher" x={60} y={GROUND_Y} />
    <Ledge name="pad1" from={160} to={380} y={200} look={ARM} />
    <Rock name="pad2" from={-150} to={-30} y={310} />
    <Camp number={1} to={-280} y={450} says="蓄力时，传送带可不会停" />
  </>
);

/**
 * The first two belts run away from the next ledge: a full second of charging costs 53 px. The
 * third carries him towards the camp.
 */
export const Belts = () => (
  <>
    <Conveyor name="belt1" from={-130} to={70} y={150} runs={-1} />
    <Conveyor name="belt2" from={220} to={420} y={320} runs={1} />
    <Conveyor name="belt3" from={-130} to={70} y={490} runs={-1} />
    <Camp number={2} to={-290} y={640} says="光板刚亮起来时再跳" />
  </>
);

/**
 * The slabs come in pairs with solid ground between them. In both pairs the second starts 2.5 s
 * after the first, so they are lit together for 3 s, which is his time to cross.
 */
export const Holograms = () => (
  <>
    <Distant picture="2d/map1005/satellite" x={-280} y={430} />
    <Hologram name="hologram1" from={-140} to={-20} y={150} startsAt={0} />
    <Hologram name="hologram2" from={130} to={250} y={290} startsAt={2.5} />
    <Rock name="relay" from={400} to={540} y={430} />
    <Prop picture="2d/map1005/dish" x={450} y={428} />
    <Hologram name="hologram3" from={140} to={250} y={580} startsAt={1} />
    <Hologram name="hologram4" from={-120} to={-10} y={700} startsAt={3.5} />
    <Camp number={3} to={-270} y={840} says="绿色区域：能跳两倍高、两倍远" />
  </>
);

/** He jumps twice as high here, and twice as far. */
export const LightField = () => (
  <>
    <Field picture="2d/map1005/light" from={-510} to={510} y={-10} height={1150} factor={0.5} />
    <Distant picture="2d/map1005/planet" x={-60} y={480} />
    <Rock name="light1" from={110} to={260} y={320} />
    <Rock name="light2" from={-340} to={-190} y={660} />
    <Camp number={4} from={240} y={1000} says="跳进光里，外星人会捎你一程" />
  </>
);
