/*
 * Lays out level 137 as a tree of nodes: the code on canvases behind four cabinets, four exhibits
 * that can break, the safe, and the figures. The level class and the aside reach these nodes by
 * name, so a name has to change in all places at once. They also pick pictures by their order
 * among the children, the intact one first and its replacement second. What starts inactive is
 * brought in by the scenes of the level.
 */
import { BoxCollider, Label, type PrefabChild, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import {
  ActionButton,
  AnswersTry,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Key,
  LetHeroPass,
  Level,
  LockedExit,
  Picture,
  Retort,
  Title,
} from '@/level/kit';
import { Heavy, Room } from '@/level/kit/rooms';
import { INK } from '@/shell/kit/pieces';
import { CODE } from './map137';
import { AllLeave } from './map137.aside';

/** The yellow edge of each canvas looks out from behind its cabinet, which is pulled by it as well. */
const Gallery = () => {
  // Gives -350, -160, 30 and 220. The canvases share these places, shifted by 21 px, and stay
  // covered because the cabinets have zIndex 1 until `slideAside` lowers it.
  const places = CODE.map((_, i) => -350 + 190 * i);
  return (
    <node y={62}>
      {places.map((x, i) => (
        <Picture path="2d/map137/canvas" x={x + 21} y={-3} anchorY={42 / 96}>
          <node color={INK}>
            <Label text={String(CODE[i])} fontSize={56} />
          </node>
        </Picture>
      ))}
      {places.map((x, i) => (
        <node name={`CC_nodeGuiZi${i + 1}`} x={x} width={128} height={106} zIndex={1}>
          <Picture path={`2d/map137/cabinet${i + 1}`} />
        </node>
      ))}
    </node>
  );
};

interface ExhibitProps {
  /**
   * From 1 to 4; it makes both the node name, by which the win scene finds the exhibit, and the
   * name of its picture.
   */
  number: number;
  x: number;
  /** To a finger. */
  words: string;
  /**
   * Sits inside the intact picture and would vanish along with it, which is why `_smash` moves the
   * fake key out first.
   */
  children?: PrefabChild;
}

/**
 * The group `ball` is how `onStrike` tells an exhibit from other things that the safe hits.
 * `_smash` expects exactly this order of pictures, whole and then shards.
 */
const Exhibit = ({ number, x, words, children }: ExhibitProps) => (
  <node
    name={`CC_nodeProp${number}`}
    x={x}
    y={GROUND_Y}
    width={56}
    height={104}
    anchorY={0}
    group={NodeGroup.ball}
  >
    <RigidBody type="static" />
    <BoxCollider friction={1} />
    <LetHeroPass />
    <AnswersTry />
    <Retort line={words} />
    <Picture path={`2d/map137/exhibit${number}`} y={-4} anchorY={0}>
      {children}
    </Picture>
    <Picture path="2d/map137/shards" y={-4} anchorY={0} active={false} />
  </node>
);

/**
 * The hero starts 125 px from the safe, beyond the 40 px within which the password button shows.
 * Guard and dog wait at -740 and -660, and their 300 px of walking bring them to -440 and -360.
 */
export const map137 = (
  <Level name="map137" place="museum" entry={false}>
    <Room picture="2d/map137/gallery" />
    <Ground place="livingRoom" />
    <Title text="离开艺术馆" y={175} />
    <Gallery />
    {/* Behind who goes through it. */}
    <LockedExit x={-430}>
      <Retort line={'钥匙？馆长放在\n最保险的地方'} />
    </LockedExit>
    <Exhibit number={1} x={-280} words="看啥？我是赝品！">
      <Picture name="CC_nodeKeyFalse" path="2d/map137/glassKey" y={75} />
    </Exhibit>
    <Exhibit number={2} x={-140} words={'轻点！我比你\n爷爷还老'} />
    <Exhibit number={3} x={0} words={'看什么看？\n是我先看你的！'} />
    <Exhibit number={4} x={140} words={'我早算到\n你会来摸我'} />
    <Heavy
      name="CC_nodeBaoXiangXiang"
      x={370}
      width={90}
      height={90}
      gravityScale={3}
      hardFrom={400}
    >
      <Picture path="2d/map137/safe" anchorY={0} />
      <Picture path="2d/map137/safeOpen" anchorY={0} active={false} />
    </Heavy>
    <Key active={false} />
    <Figure name="CC_nodeBaoAn" who="guard" x={-740} active={false} />
    <Figure name="CC_nodeGou" who="dog" x={-660} active={false} />
    <Hero x={245} />
    <ActionButton text="密码" />
    <AllLeave />
  </Level>
);
