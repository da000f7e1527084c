import { BoxCollider, RigidBody, ref } from '@/engine';
import { GameFireMsg } from '@/level/components/GameFireMsg';
import { LetHeroPass } from '@/level/hero/LetHeroPass';
import { Crate } from '@/level/kit/blocks/Crate';
import { Campfire, FireStick, HeatLines, Scorching } from '@/level/kit/fire';
import type { Line } from '@/level/kit/speech/Line';
import { Retort } from '@/level/kit/speech/Retort';
import { Picture } from '@/level/kit/things/Picture';
import { Prop } from '@/level/kit/things/Prop';
import { GROUND_Y } from '@/level/measures';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { PopIn } from '@/shell/kit/PopIn';
import { Camping } from './Camping';

const FIRE_X = -285;
const CRATES_X = -455;
/** Height of its foot from which a fall breaks a crate. */
const HIGH = -20;

/** It is there, and hot, once the fire burns. What it does to the roast it does to anybody, also to who stands beside it. */
const Roast = ({ line }: { line: Line }) => (
  <node
    name="CC_nodeRoast"
    x={FIRE_X}
    y={GROUND_Y}
    width={130}
    height={90}
    anchorY={0}
    active={false}
  >
    <RigidBody type="static" />
    <BoxCollider sensor />
    <GameFireMsg />
    <HeatLines up={[130, 150]} />
    <node>
      <PopIn />
      <Picture path="2d/game/ice/spit" y={-3} anchorY={0} />
      <Picture name="CC_nodeEgg" path="2d/game/ice/roast" y={116}>
        <Lively sway={5} breathe={0.03} period={1.2} />
        <AnswersTry />
        <Retort line={line} />
      </Picture>
    </node>
  </node>
);

const Box = ({ number, y }: { number: number; y: number }) => (
  <Crate name={`CC_nodeBox${number}`} x={CRATES_X} y={y} drag breaksFrom={HIGH}>
    <LetHeroPass />
  </Crate>
);

interface CampProps {
  /** What the hero says of a fire that he can't carry. */
  fire: Line;
  /** What the roast says to pokes. */
  roast: Line;
}

/** On the bank of a `FrozenPond`: a fire to light and to stand in, and two crates of no use. It needs nothing of the level. */
export const Camp = ({ fire, roast }: CampProps) => (
  <>
    <Roast line={roast} />
    <Campfire x={FIRE_X} lit={false}>
      <Retort line={fire} by={ref('CC_nodeRole')} />
    </Campfire>
    <FireStick x={FIRE_X} />
    <node name="CC_nodeBoxs">
      <Box number={1} y={GROUND_Y} />
      <Box number={2} y={GROUND_Y + 73} />
    </node>
    <Prop name="CC_nodeRoadblock" picture="2d/game/ice/cone" active={false} />
    <Prop name="CC_nodeSeed" picture="2d/game/garden/seedBag" active={false} />
    <node name="CC_nodeCamp">
      <Scorching />
      <Camping
        nodeFireFriction={ref('CC_nodeFireFriction')}
        nodeRoast={ref('CC_nodeRoast')}
        nodeRoadblock={ref('CC_nodeRoadblock')}
        nodeSeed={ref('CC_nodeSeed')}
      />
    </node>
  </>
);
