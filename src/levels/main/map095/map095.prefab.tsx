/*
 * Builds the scene tree of a cave level: a daylit meadow on the left, endless cave ground to the
 * right, three hats to choose from and a door that stays hidden. The map095 class binds nodes by
 * their CC_ names, so a renamed node has to be renamed there too. Several nodes start inactive and
 * wait for that class: stones and bat serve as templates for clones, while lights, eyes and door
 * are switched on when needed. Nodes with zIndex 41 are the ones meant to be seen over the
 * darkness.
 */
import { Mask, type PrefabChild, ref } from '@/engine';
import {
  AnswersTry,
  ExitDoor,
  Flicker,
  FlipBook,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Plant,
  Prop,
  Retort,
  Sign,
  Sky,
  Spikes,
} from '@/level/kit';
import { Darkness, Light } from '@/level/kit/dark';
import { EndlessGround, TILE } from '@/sets/endless';
import { Grumbling } from './map095.aside';
import { OnHero } from './OnHero';

/** The middle of the way into the cave. */
const MOUTH_X = 430;

/** The meadow before the cave lies over the first of its tiles. */
const Outside = () => (
  <node zIndex={-80}>
    <node x={MOUTH_X} y={GROUND_Y} width={2 * TILE} height={TILE} anchorX={1} anchorY={0}>
      <Mask type="rect" />
      <Sky place="meadow" />
      {[0.5, 1.5].map((tiles) => (
        <Picture path="2d/game/bg/meadow" x={-tiles * (TILE - 1)} y={-GROUND_Y} />
      ))}
    </node>
    <Picture path="2d/map095/mouth" x={MOUTH_X} y={GROUND_Y} anchorY={0} />
    <node name="inTheDark" x={MOUTH_X} y={GROUND_Y} width={170} height={200} anchorY={0}>
      <AnswersTry />
      <Retort line="里面伸手不见五指……" by={ref('CC_nodeRole')} />
    </node>
    <Ground from={-TILE - 200} to={MOUTH_X - 185} place="meadow" />
    <Plant kind="tree" x={-700} retort={'里头黑，\n我就不进去了'} />
    <Sign x={-470} look="signDanger" />
    <Spikes x={-700} width={256} />
  </node>
);

/** `light` is what it lets be seen in the dark, while it is worn. */
const Hat = (hat: {
  /**
   * Ends the names of both the hat and its light, which map095 pairs by index. Number 1 has to be
   * the woolly hat, since the code tests for nodeHang[0]; its higher zIndex keeps it on top when
   * dropped hats pile up.
   */
  number: number;
  of: string;
  x: number;
  light: PrefabChild;
  /**
   * Shown whether or not the hat is worn, unlike `light`.
   */
  children?: PrefabChild;
}) => (
  <node
    name={`CC_nodeHang${hat.number}`}
    x={hat.x}
    y={GROUND_Y}
    width={100}
    height={90}
    anchorY={0}
    zIndex={hat.number === 1 ? 1 : 0}
  >
    <Picture path={`2d/map095/${hat.of}`} anchorY={0} />
    {hat.children}
    <node name={`CC_maskCircle${hat.number}`} active={false}>
      {hat.light}
    </node>
  </node>
);

/**
 * All three start between x -170 and 110, well left of 512, where night falls, so he picks one by
 * daylight. Even the helmet's beam, with a reach of 330, falls short of the 400 pixels at which
 * the door is put ahead of him.
 */
const Hats = () => (
  <node name="CC_nodeHangMapRoot">
    <Hat
      number={1}
      of="beanie"
      x={-30}
      light={
        <node y={14}>
          <Light reach={66} />
        </node>
      }
    >
      <node y={44}>
        <Flicker every={0.25} />
        <Picture path="2d/map095/sparks" />
      </node>
    </Hat>
    <Hat
      number={2}
      of="helmet"
      x={-170}
      light={
        <node x={30} y={28} angle={-12}>
          <Light reach={330} spread={30} />
        </node>
      }
    />
    <Hat number={3} of="candleHat" x={110} light={<Light reach={125} />} />
  </node>
);

/**
 * The door's x of 1024 is only a start: map095 moves it to 400 ahead of him, but never below 1024,
 * so from 700 it stands at 1100 and from 600 at 1024.
 */
export const map095 = (
  <Level name="map095" title="洞穴探险" place="cave" open entry={-390}>
    <EndlessGround place="cave">
      <Prop picture="2d/map095/stone1" x={-420} />
      <Prop picture="2d/map095/stone4" x={-150} />
    </EndlessGround>
    <Outside />
    <Picture path="2d/map095/bedrock" x={MOUTH_X - 185} y={GROUND_Y} anchorY={1} />
    <node name="CC_nodeStoneParent">
      {[1, 2, 3, 4].map((i) => (
        <Prop name={`CC_nodeStone${i}`} picture={`2d/map095/stone${i}`} active={false} />
      ))}
    </node>
    <ExitDoor x={1024} active={false}>
      <LastWord
        line={'别摸我把手！\n你还带着电！'}
        how={{ at: { x: -50, y: 70 }, toThe: 'left' }}
      />
    </ExitDoor>
    <Hats />
    <Hero x={-305} />
    <Grumbling />
    <Picture path="2d/map095/jamb" x={MOUTH_X} y={GROUND_Y} anchorY={0} />
    <Darkness depth={240} />
    <node name="CC_nodeMonsterParent" zIndex={41}>
      <node name="CC_nodeMonster" active={false}>
        <FlipBook />
        <Picture name="sp1" path="2d/game/effect/bat1" />
        <Picture name="sp2" path="2d/game/effect/bat2" />
      </node>
    </node>
    <node name="CC_nodeRoleTempSpine" zIndex={41} active={false}>
      <OnHero />
      <Picture path="2d/map095/eyes" x={10} y={57} scale={0.85} />
    </node>
    <node name="CC_nodeLight" zIndex={41} active={false}>
      <OnHero />
      <Light reach={190} />
      <Picture path="2d/game/fire/glow" y={72} scale={1.3} />
      <node name="CC_nodeRays" y={70}>
        <FlipBook />
        <Picture name="sp1" path="2d/map095/rays1" />
        <Picture name="sp2" path="2d/map095/rays2" />
      </node>
    </node>
  </Level>
);
