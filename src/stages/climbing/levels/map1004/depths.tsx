/*
 * Lays out the lower five sections of the volcano as ledges, props and talking lizards, with y
 * counted from the section's own origin. Four of them end in a camp, whose height is where the
 * next section starts; LavaLake has none and leads straight to nook1. The ledge names are the ones
 * the play script hops along, so renaming one here breaks the route there.
 */
import { FAR, Prop } from '@/level/kit';
import { Land, Ledge, Local } from '@/stages/climbing/kit';
import { Camp, Crust, Lava, LavaFall, Rock, Vent } from './pieces';

/** Each step asks for a little more strength. */
export const CraterFloor = () => (
  <>
    <Land name="foot1" from={-170} to={FAR} y={-60} />
    <Land name="foot2" from={90} to={FAR} y={50} />
    <Land name="foot3" from={350} to={FAR} y={200} />
    <Prop picture="2d/map1004/crystals" x={-225} />
    <Local picture="2d/game/climbing/lizard" size={70} x={-100} y={-60} says="离台阶远一点再跳" />
    <Prop picture="2d/map1004/egg" x={20} y={-62} />
    <Prop picture="2d/map1004/sauropod" x={280} y={48} />
    <Rock name="foot4" from={30} to={210} y={350} />
    <Prop picture="2d/map1004/bone" x={110} y={346} />
    <Rock name="foot5" from={-230} to={-110} y={450} />
    <Camp number={1} to={-360} y={600} says="石头很近，别蓄太满" />
  </>
);

/** Short hops, in which too much is as bad as too little. */
export const LavaLake = () => (
  <>
    <LavaFall x={445} y={140} height={120} />
    <Lava from={-140} to={500} y={130} />
    <Ledge name="shore" from={-220} to={-120} y={160} thickness={60} />
    <Ledge name="stone1" from={-10} to={70} y={160} thickness={44} />
    <Ledge name="stone2" from={180} to={250} y={160} thickness={44} />
  </>
);

/** Twice the next ledge is too close overhead for a straight jump, and the wall has to help. */
export const Chimneys = () => (
  <>
    <Rock name="nook1" from={400} to={540} y={0} />
    <Local picture="2d/game/climbing/lizard" size={70} x={450} y={0} says="朝墙跳，会弹回来！" />
    <Rock name="bank1" from={190} to={370} y={170} />
    <Prop picture="2d/map1004/crystals" x={240} y={170} />
    <Rock name="longJump" from={-260} to={-40} y={220} />
    <Prop picture="2d/map1004/bone" x={-150} y={216} />
    <Rock name="nook2" from={-540} to={-400} y={390} />
    <Rock name="bank2" from={-370} to={-190} y={560} />
    <Camp number={2} from={-30} to={170} y={660} says="发红的石头撑不了多久" />
  </>
);

/**
 * The crusts give way after 2.4 s, and that includes the time he spends charging on them. The last
 * solid ground before them is camp2, the next is camp3.
 */
export const ThinCrust = () => (
  <>
    <Crust name="crust1" from={320} to={430} y={150} />
    <Crust name="crust2" from={60} to={170} y={300} />
    <Crust name="crust3" from={-190} to={-90} y={400} />
    <Camp number={3} to={-330} y={540} says="站上喷气口，飞起来再按方向" />
  </>
);

/**
 * From one steam ledge to the next it is 330 px up, within the 420 px that a vent gives. The
 * ledges lie to alternate sides, so he has to steer while he is in the air: right from vent1, left
 * from vent2.
 */
export const Vents = () => (
  <>
    <Rock name="steam1" from={-190} to={40} y={150} />
    <Vent name="vent1" x={0} y={150} />
    <Rock name="steam2" from={70} to={290} y={480} />
    <Vent name="vent2" x={235} y={480} />
    <Rock name="steam3" from={-100} to={120} y={810} />
    <Prop picture="2d/map1004/egg" x={0} y={808} />
    <Camp number={4} to={-260} y={930} says="浮石会动，算好提前量" />
  </>
);
