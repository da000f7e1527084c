/*
 * Builds the two indoor sections of the desert, a low hall in which the second jump kills and a
 * hall of stampers. Both are framed by the same `Hall`, whose roof is solid and hangs at
 * `CEILING`. The spikes are placed by that height as well, so lowering it lowers the whole trap.
 */
import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { Deadly, GROUND_Y, Picture, Prop, Sign } from '@/level/kit';
import { Flame } from '@/level/kit/fire';
import { Hazard, Land, Local, Patrol, SavePoint, Tiled } from '@/stages/climbing/kit';

/** y of the ceiling: one jump stays well below its spikes, two don't. */
const CEILING = 185;
/**
 * Length of the spikes. The deadly zone is centred on the ceiling and reaches 36 - 10 = 26 px
 * below it, so a touch of the outermost tips is forgiven.
 */
const SPIKES = 36;

/**
 * The roof is anchored at its lower edge, so `CEILING` is the height at which a head strikes it,
 * and it sticks out 20 px at both ends. The mural lies behind the pillars, at -85 against -84.
 */
const Hall = ({ from, to }: { from: number; to: number }) => (
  <>
    <Tiled
      picture="2d/map1003/mural"
      from={from}
      to={to}
      y={GROUND_Y - 200}
      height={700}
      zIndex={-85}
    />
    <node
      name="roof"
      x={(from + to) / 2}
      y={CEILING}
      width={to - from + 40}
      height={448}
      anchorY={0}
      zIndex={2}
    >
      <RigidBody type="static" />
      <BoxCollider friction={0} />
      <Sprite path="2d/map1003/masonry" type="tiled" />
    </node>
    {[from + 20, to - 20].map((x) => (
      <Picture path="2d/map1003/pillar" x={x} y={CEILING + 4} anchorY={1} zIndex={-84} />
    ))}
  </>
);

const Torch = ({ x }: { x: number }) => (
  <>
    <Prop picture="2d/map1003/torch" x={x} y={10} />
    <Flame x={x} y={44} scale={0.55} />
  </>
);

/** Just when the second jump has become a habit, it is deadly. */
export const Temple = () => (
  <>
    <Hall from={280} to={1120} />
    <Land name="porch" from={0} to={460} />
    <Land name="nave" from={610} to={810} />
    <SavePoint id={3} x={70} />
    <Local picture="2d/game/climbing/lizard" size={70} x={200} says="里面只能跳一下，小心头顶" />
    <Tiled
      picture="2d/game/common/spikesDown128"
      from={380}
      to={1020}
      y={CEILING - SPIKES}
      height={40}
    />
    <Deadly x={700} y={CEILING} width={620} height={2 * (SPIKES - 10)} />
    <Torch x={420} />
    <Torch x={710} />
    <Torch x={1000} />
  </>
);

/**
 * Half of it plus 4 puts the middle of a stamper where its foot ends 4 px above the ground. Raised
 * by 230, it leaves 234 to pass under.
 */
const STAMPER_HEIGHT = 550;

const Stamper = ({
  name,
  x,
  period,
  ahead,
}: {
  name: string;
  x: number;
  /**
   * Seconds. The last two stampers need the same value, or their wave would drift apart.
   */
  period: number;
  /**
   * Head start within the period. With 0.6 the second stamper runs before the third, and he
   * follows that wave, as only 780 - 660 - 80 = 40 px lie between them.
   */
  ahead?: number;
}) => (
  <Hazard
    name={name}
    picture="2d/map1003/stamper"
    x={x}
    y={GROUND_Y + STAMPER_HEIGHT / 2 + 4}
    width={80}
    height={STAMPER_HEIGHT}
    harm="crush"
  >
    <Patrol dy={230} period={period} rest={0.45} ahead={ahead} />
  </Hazard>
);

/** The last two leave no room between them: one has to go with their wave. */
export const Stampers = () => (
  <>
    <Hall from={220} to={1040} />
    <Land name="court" from={-240} to={1150} />
    <SavePoint id={4} x={60} />
    <Sign x={170} look="signDanger" />
    <Torch x={510} />
    <Stamper name="stamper1" x={370} period={3.4} />
    <Stamper name="stamper2" x={660} period={3.2} ahead={0.6} />
    <Stamper name="stamper3" x={780} period={3.2} />
    <Torch x={920} />
  </>
);
