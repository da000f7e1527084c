/*
 * Lays out the stage of map143: the sky, the ground, the tower's place, the moving platform and
 * the door high above. The hero walks to the stage, where delivered floors go into CC_nodeLayer,
 * and the counter falls by one with each. The camera follows only in y, past clouds that reach
 * from 300 up to 4080.
 */
import { Label, ScreenFixed } from '@/engine';
import {
  AnswersTry,
  CameraFollow,
  CardView,
  Cloud,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  OnBone,
  Picture,
  Plant,
  Retort,
  TITLE_EDGE,
  Title,
} from '@/level/kit';
import { RollingNumber } from '@/level/kit/counter';
import { LeavesAtWin } from '@/level/motion/LeavesAtWin';
import { DECK, FeederPlatform, STAGE_X, SUMMIT } from './Feeder';
import { Owner } from './map143.aside';
import { Locks } from './PadLocks';

/**
 * At the win the platform stops at SUMMIT, so its deck is then level with the door and the last
 * hop is short.
 */
const DOOR = { x: 810, y: SUMMIT + DECK.height };

/** They show how fast it goes up. */
const SKY = Array.from({ length: 22 }, (_, i) => ({
  path: `2d/game/bg/cloud${(i % 3) + 1}`,
  x: ((i * 530) % 1400) - 420,
  y: 300 + i * 180,
}));

/**
 * The stage picture shares its x, STAGE_X + 30, with the spot the hero is walked to. The counter
 * starts inactive and appears once the show is running.
 */
export const map143 = (
  <Level name="map143" place="farm" scrolls>
    <node name="CC_nodeCamera">
      <CameraFollow axis="y" />
    </node>
    {SKY.map((cloud) => (
      <Picture {...cloud} />
    ))}
    <Title name="CC_nodeTitle" text="是Quibbet就上999层" y={165} />
    <Ground to={1600} />
    <Plant kind="bush" x={900} />
    <Picture
      name="CC_nodeStage"
      path="2d/map143/stage"
      x={STAGE_X + 30}
      y={GROUND_Y + 1}
      anchorY={1}
    >
      <AnswersTry />
    </Picture>
    <Figure name="CC_nodeNpc" who="customer" skin="normal3" x={-190}>
      <Picture path="2d/part/10005" y={12}>
        <OnBone />
      </Picture>
      <Retort line={'帽子别碰，\n下面没头发'} />
    </Figure>
    <Cloud x={DOOR.x} y={DOOR.y} width={200} />
    <ExitDoor {...DOOR} />
    <node name="CC_nodeLayer" />
    <FeederPlatform />
    <Hero x={-370} />
    <node name="CC_labelProgrem" y={240} zIndex={900} active={false}>
      <ScreenFixed />
      <Label text="" fontSize={38} outlineWidth={4} outlineColor={TITLE_EDGE} />
      <RollingNumber value={999} />
      <LeavesAtWin />
    </node>
    <Locks />
    <Owner />
    <CardView above={108} width={700} />
  </Level>
);
