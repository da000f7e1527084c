/*
 * Builds the lower five stages of the climb, in which the hero zigzags upwards from ledge to
 * ledge. Each stage ends on a camp at the left wall, and the next counts its heights from that
 * camp, so moving a camp moves the origin of what follows. Outside the springs, no step from one
 * ledge to the next is higher than 135 px, which a plain jump has to manage.
 */
import { FAR, Picture, Plant, Prop } from '@/level/kit';
import { Land, Patrol, Spring, Tiled } from '@/stages/climbing/kit';
import { Camp, Crust, HANGER, Ice, Rock, Seat } from './pieces';

/**
 * The first three lands run on to the right without end, each starting further right and higher,
 * and so form a stair: -30, 60, 195. Rocks then lead back to the left at 330 and 430.
 */
export const Foothills = () => (
  <>
    <Land name="foot1" from={-180} to={FAR} y={-30} />
    <Land name="foot2" from={70} to={FAR} y={60} />
    <Land name="foot3" from={340} to={FAR} y={195} />
    <Plant kind="fir" x={-235} scale={0.9} />
    <Prop picture="2d/map1002/snowman" x={-20} y={-32} />
    <Prop picture="2d/map1002/tent" x={265} y={60} />
    <Rock name="foot4" from={70} to={260} y={330} />
    <Rock name="foot5" from={-210} to={-30} y={430} />
    <Plant kind="fir" x={-120} y={430} scale={0.7} />
    <Camp number={1} to={-310} y={565} says="冰面很滑，早点松手" />
  </>
);

/**
 * Two slippery ledges, a dry rock to stop on, and two more on the way back.
 */
export const Glacier = () => (
  <>
    <Ice name="ice1" from={-230} to={-30} y={135} />
    <Ice name="ice2" from={80} to={240} y={235} />
    <Rock name="iceRest" from={340} to={540} y={370} />
    <Prop picture="iceBlock" x={445} y={370} />
    <Ice name="ice3" from={90} to={240} y={505} />
    <Ice name="ice4" from={-190} to={-50} y={605} />
    <Camp number={2} to={-300} y={740} says="缆车不等人哦" />
  </>
);

/**
 * The cable is laid at the height of the wheel on the car's hanger, 135 + 119 - 3 = 251, so it has
 * to follow the car's `y`. The car's right edge gets to -85 + 330 = 245, 115 px short of the
 * station. The lift rises from 405 to 620, which leaves 80 px up to the next rock.
 */
export const CableCars = () => (
  <>
    <Tiled picture="2d/map1002/cable" from={-510} to={510} y={135 + HANGER - 3} height={6} />
    <Seat name="car" from={-215} to={-85} y={135}>
      <Patrol dx={330} period={7} rest={0.8} />
    </Seat>
    <Rock name="station" from={360} to={540} y={270} />
    <Plant kind="fir" x={445} y={270} scale={0.8} />
    <Seat name="lift" from={145} to={275} y={405}>
      <Picture path="2d/map1002/balloon" y={HANGER} anchorY={0} scale={1.2} />
      <Patrol dy={215} period={6} rest={0.8} />
    </Seat>
    <Rock name="upperStation" from={-120} to={40} y={700} />
    <Prop picture="2d/map1002/snowman" x={-40} y={698} />
    <Camp number={3} to={-230} y={835} says="有裂缝的雪，踩上就别停" />
  </>
);

/**
 * None of the five holds for long, and there is no firm ledge among them before the camp.
 */
export const ThinCrust = () => (
  <>
    <Crust name="crust1" from={-140} to={-30} y={135} />
    <Crust name="crust2" from={80} to={190} y={225} />
    <Crust name="crust3" from={290} to={400} y={360} />
    <Crust name="crust4" from={80} to={190} y={495} />
    <Crust name="crust5" from={-140} to={-30} y={595} />
    <Camp number={4} to={-240} y={730} says="弹起来以后，记得按方向" />
  </>
);

/**
 * Each spring has to make up 330 px, from 135 to 465 and from there to 795, far more than a plain
 * step. It must also stay within the span of the rock that carries it.
 */
export const Springs = () => (
  <>
    <Rock name="bounce1" from={-150} to={40} y={135} />
    <Spring name="spring1" x={0} y={135} />
    <Rock name="bounce2" from={120} to={320} y={465} />
    <Spring name="spring2" x={280} y={465} />
    <Rock name="bounce3" from={-60} to={130} y={795} />
    <Camp number={5} to={-170} y={930} says="企鹅从来不让路" />
    <Prop picture="2d/map1002/tent" x={-240} y={930} />
  </>
);
