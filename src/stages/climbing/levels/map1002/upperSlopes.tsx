/*
 * Builds the upper stages, from the penguins to the last ledges under the summit. Timing matters
 * more than distance here, since patrols, wind, mist and snowballs all keep periods of their own.
 * The windsock on the sixth camp already shows the wind of the section above, so that its rhythm
 * can be learnt from firm ground.
 */
import { Plant, Prop } from '@/level/kit';
import { ShyLedge, Wind } from '@/stages/climbing/kit';
import { Camp, Ice, KEEL, Mist, Penguin, Rock, Snowball, Windsock } from './pieces';

/**
 * The first penguin walks from 45 to 175 and the second from 30 to 160, about the middle of their
 * rocks, which leaves room to land at both ends.
 */
export const Penguins = () => (
  <>
    <Rock name="colony1" from={-100} to={310} y={135} />
    <Penguin x={45} y={135} period={3.6} />
    <Rock name="colonyRest" from={400} to={540} y={270} />
    <Prop picture="iceBlock" x={450} y={270} />
    <Rock name="colony2" from={-110} to={310} y={405} />
    <Penguin x={30} y={405} period={2.4} />
    <Camp number={6} to={-200} y={540} says="起风的时候，千万别跳" />
    <Windsock x={-215} y={540} />
  </>
);

export const Gusts = () => (
  <>
    <Wind name="wind" from={-510} to={510} y={40} height={680} speed={-150} period={4.4} on={1.8} />
    <Rock name="gust1" from={-110} to={10} y={135} />
    <Rock name="gust2" from={140} to={250} y={235} />
    <Rock name="gust3" from={360} to={540} y={370} />
    <Windsock x={465} y={370} />
    <Rock name="gust4" from={140} to={250} y={505} />
    <Rock name="gust5" from={-110} to={-10} y={595} />
    <Camp number={7} to={-220} y={730} says="云会散，雪球会砸头" />
  </>
);

/**
 * The snowballs fall through the gaps that have to be jumped: 285 lies between the shelter and the
 * first chute, 50 between the two chutes.
 */
export const Avalanche = () => (
  <>
    <Mist name="mist1" from={-130} to={0} y={135} startsAt={0} />
    <Mist name="mist2" from={110} to={240} y={235} startsAt={1.5} />
    <Rock name="shelter" from={345} to={540} y={370} />
    <Plant kind="fir" x={445} y={370} scale={0.8} />
    <Snowball x={285} y={940} period={2.8} />
    <Rock name="chute1" from={115} to={225} y={505} />
    <Snowball x={50} y={1000} period={2.4} />
    <Rock name="chute2" from={-115} to={-15} y={605} />
    <Camp number={8} to={-220} y={740} says="那块石头会躲，先原地跳一下" />
  </>
);

/**
 * `takeOff` is the right edge of the camp below, -220, whose height is 0 in this section.
 */
export const Ridge = () => (
  <>
    <ShyLedge name="shy" from={-130} to={-20} y={135} keel={KEEL} takeOff={{ x: -220, y: 0 }} />
    <Ice name="ridge" from={90} to={215} y={235} />
  </>
);
