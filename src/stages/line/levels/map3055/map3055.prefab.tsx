/*
 * Stands the hero on a thin pole in the sea, between two islands that sink and rise, with a hive
 * on a reef at each side. A dome drawn over him rests on the islands and goes down with them, so
 * its height has to allow for their whole way down.
 */
import { Animation, AnimationClip, BoxCollider, RigidBody, Sprite } from '@/engine';
import { AnswersTry, Lively, Picture, Platform, Sea } from '@/level/kit';
import { Exchange, HIVE, Hint, Hive, LineStage, Reef, Walker } from '@/stages/line/kit';

/**
 * Height of the pole's top, of the hero's feet and of the islands while they are up.
 */
const TOP = -50;
/** Too thin for a dome that hangs round it to leave no way in. */
const POLE = 14;
/** Their inner ends nearly touch the pole. */
const ISLAND = { x: 84, width: 140, sunk: -190 };

/** The islands doze: level with the pole for most of the time, and down together when they nod off. */
const DOZING = new AnimationClip('dozing', {
  wrap: 'loop',
  tracks: {
    '': {
      y: [
        [0, TOP],
        [1.5, TOP, 'sineInOut'],
        [3, ISLAND.sunk],
        [5.7, ISLAND.sunk, 'sineInOut'],
        [6.5, TOP],
      ],
    },
  },
});

/**
 * Both islands play the same clip from loading on, so they stay level with each other. They sink
 * by 140 between 1.5 and 3 seconds and are up again at 6.5. The inner end lies at 84 - 70 = 14,
 * which is 7 away from the pole's side.
 */
const Island = ({ name, side }: { name: string; side: -1 | 1 }) => (
  <Platform name={name} x={side * ISLAND.x} y={TOP} width={ISLAND.width}>
    <Animation defaultClip={DOZING} playOnLoad />
    <Picture path="2d/game/effect/sleep" x={side * 44} y={24} scale={0.6}>
      <Lively bob={4} period={1.6} />
    </Picture>
  </Platform>
);

/**
 * The hinted house has its roof at 210. After sinking by 140 that is 70, still 120 above the
 * pole's top at -50. A roof at 70 would come down to -70, below the top, and catch on him.
 */
export const map3055 = (
  <LineStage name="map3055" title="小心蜜蜂！" place="sunset">
    <Reef x={-420} y={-180} width={90} />
    <Reef x={420} y={-180} width={90} />
    <node name="CC_nodeGroud" y={TOP} width={POLE} height={330} anchorY={1}>
      <RigidBody type="static" />
      <BoxCollider />
      <Sprite
        path="2d/game/line/post"
        type="sliced"
        insets={{ left: 0, right: 0, top: 12, bottom: 12 }}
      />
      <AnswersTry />
    </node>
    <Sea y={-250} sharks={[-250, 250]} />
    <Island name="CC_nodeGroud1" side={-1} />
    <Island name="CC_nodeGroud2" side={1} />
    <Walker x={0} y={TOP} />
    <Hive x={-420} y={-180 + HIVE.foot} stands angles={[20, 70]} bees={6} />
    <Hive x={420} y={-180 + HIVE.foot} stands second angles={[110, 160]} bees={6} />
    <Exchange
      words={[
        ['CC_nodeBeeMaker', '左脸归我们！'],
        ['CC_nodeBeeMaker1', '那右脸归我们！'],
      ]}
    />
    <Exchange
      bLater
      words={[
        ['CC_nodeBeeMaker', '等两个岛睡着……'],
        ['CC_nodeBeeMaker1', '嘘——别吵醒它俩！'],
      ]}
    />
    <Hint
      first={[
        [-90, TOP + 26],
        [-90, 150],
        [-50, 210],
        [50, 210],
        [90, 150],
        [90, TOP + 26],
      ]}
    />
  </LineStage>
);
