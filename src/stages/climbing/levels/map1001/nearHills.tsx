/*
 * Builds the first five sections of the map, with every `x` counted from the start of its section.
 * The names given here are the ones by which the scripted runs find their way, so they have to
 * change together. Neighbours depend on each other too: the raft drifts 270 px until its right
 * edge is at 1170, and the far bank, laid by the next section, begins at 1250 in the river's own
 * count.
 */
import { FAR, GROUND_Y, Plant, Prop, Sea, Sign, Spikes } from '@/level/kit';
import { Crumble, Land, Ledge, Local, Patrol, SavePoint } from '@/stages/climbing/kit';
import { Hedgehog, Molehill, RestlessSpikes } from './groundTraps';
import { AppleTree, PrizeTree } from './trees';

/** A step, a gap and spikes, all as they seem. */
export const Home = () => (
  <>
    <Land name="home" from={-FAR} to={120} />
    <Land name="knoll" from={80} to={360} y={-50} />
    <Land name="lawn" from={500} to={960} />
    <Plant kind="sunflower" x={-230} />
    <Sign x={-90} look="signRight" />
    <Plant kind="little02" x={10} />
    <Plant kind="bushBerries" x={170} y={-50} />
    <Local picture="2d/map1001/sheep" size={78} x={300} y={-50} says="这条路可没看起来那么老实" />
    <Plant kind="little01" x={560} />
    <Spikes name="spikes" x={730} width={64} />
    <Plant kind="tulip" x={900} />
  </>
);

/** The first apple drops too early and shows how it goes; the second is on time. */
export const Orchard = () => (
  <>
    <Land name="orchard" from={0} to={1190} />
    <AppleTree name="apple1" x={340} notice={200} />
    <AppleTree name="apple2" x={600} notice={120} />
    <PrizeTree name="prizeApple" x={1040} />
    <SavePoint id={1} x={90} />
    <Plant kind="little05" x={470} />
    <Prop picture="fence" x={820} />
  </>
);

/**
 * Height of the whole molehill field: what stands on it has to be given this `y`, as nothing drops
 * to the ground by itself.
 */
const FIELD = -70;

/**
 * The rabbit speaks at 200, before the mole's wire begins at 400 - 125 = 275. The restless spikes
 * end their slide at 810, well clear of the sunflower.
 */
export const Molehills = () => (
  <>
    <Land name="field" from={0} to={1000} y={FIELD} />
    <SavePoint id={2} x={80} y={FIELD} />
    <Local picture="2d/map1001/rabbit" size={62} x={200} y={FIELD} says="那个土堆不是我挖的" />
    <Molehill name="mole" x={400} y={FIELD} />
    <Plant kind="little01" x={520} y={FIELD} />
    <RestlessSpikes name="restless" x={700} y={FIELD} />
    <Plant kind="sunflower" x={960} y={FIELD} />
  </>
);

/**
 * Shared by the four planks of 90 px that run edge to edge from the bank at 220 to the pier at
 * 580. Another plank would have to push the pier and the raft along.
 */
const PLANK = { picture: '2d/map1001/plank', height: 34 };

/** A bridge on which one must not linger, and a raft for which one has to wait. */
export const River = () => (
  <>
    <Sea name="river" x={725} y={GROUND_Y - 50} width={1120} />
    <Land name="bank" from={0} to={220} flush />
    <SavePoint id={3} x={70} />
    <Local picture="2d/map1001/beaver" size={70} x={180} says="桥是我啃的，别停！" />
    {[220, 310, 400, 490].map((from) => (
      <Ledge name="plank" from={from} to={from + 90} y={GROUND_Y} look={PLANK}>
        <Crumble holds={0.8} />
      </Ledge>
    ))}
    <Ledge
      name="pier"
      from={580}
      to={700}
      y={GROUND_Y}
      look={{ picture: '2d/map1001/pier', height: 420 }}
    />
    <Ledge
      name="raft"
      from={760}
      to={900}
      y={GROUND_Y - 26}
      look={{ picture: '2d/map1001/raft', height: 44 }}
    >
      <Patrol dx={270} period={6} rest={0.8} />
    </Ledge>
  </>
);

/**
 * The terrace starts at 600 and the far bank ends at 640, so the step up has no crack to fall
 * into.
 */
const TERRACE = -40;

/**
 * Both trail plants mark the middle of a beat, 280 + 120 / 2 = 340 and 790 + 150 / 2 = 865. The
 * scripted jumps are measured from them, so plant and hedgehog have to move together.
 */
export const Hedgehogs = () => (
  <>
    <Land name="farBank" from={0} to={640} />
    <Land name="terrace" from={600} to={1100} y={TERRACE} />
    <SavePoint id={4} x={80} />
    <Plant kind="tree" x={210} />
    <Plant name="hedgehogTrail1" kind="little04" x={340} />
    <Hedgehog name="hedgehog1" x={280} y={GROUND_Y} reach={120} period={4} />
    <Plant name="hedgehogTrail2" kind="bush" x={865} y={TERRACE} />
    <Hedgehog name="hedgehog2" x={790} y={TERRACE} reach={150} period={2.6} />
    <Plant kind="mushroom" x={1050} y={TERRACE} />
  </>
);
