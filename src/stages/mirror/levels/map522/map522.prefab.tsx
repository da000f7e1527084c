import { BoxCollider, RigidBody, ref, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyFall } from '@/level/components/GameBodyFall';
import {
  AnswersTry,
  EntryDoor,
  ExitDoor,
  FromAbove,
  Ground,
  Hero,
  LetHeroPass,
  Lively,
  Picture,
  Retort,
  Sea,
  Sign,
  Title,
} from '@/level/kit';
import { MirrorLevel } from '@/stages/mirror/kit';
import { StoneCritic } from './map522.aside';

const SHORES = { left: -250, right: 320 };
const MIDDLE = (SHORES.left + SHORES.right) / 2;
const SEA_Y = -160;
/** Three boulders high below the shores. */
const SEABED = -420;
/** Above the tallest screen. */
const SKY = 520;
/** Foot of a door from which its fall shakes the crag. */
const HIGH = -50;

/** Each kind has lanes of its own, so that no boulder comes to lie on pebbles. */
const BOULDER = { width: 136, height: 100, lanes: [-85, 155], layers: 3 };
const PEBBLE = { width: 44, height: 32, lanes: [-205, MIDDLE, 275], layers: 1 };

/** Nobody is crushed or shut out by a pile, however high it gets: stones only bear. */
const Pile = ({ name, of }: { name: string; of: typeof BOULDER }) => (
  <node name={name} active={false}>
    {of.lanes.flatMap((x) =>
      Array.from({ length: of.layers }, (_, layer) => (
        <node
          name="stone"
          x={x}
          y={SKY + layer * 1.5 * of.height}
          width={of.width}
          height={of.height}
          anchorY={1}
          group={NodeGroup.platform}
        >
          <RigidBody fixedRotation />
          <BoxCollider density={20} friction={0.8} />
          <Sprite path="2d/map522/boulder" sizeMode="custom" />
          <FromAbove />
        </node>
      )),
    )}
  </node>
);

const Crag = () => (
  <node name="CC_LT_nodeCrag" x={-15} y={288}>
    <node name="CC_nodeLooseStones">
      {[-190, -95, 0, 100, 195].map((x, i) => (
        <Picture path="2d/map522/boulder" x={x} y={i % 2 ? -62 : -48} scale={0.7} angle={x / 11}>
          <Lively sway={3} period={0.5} />
          <AnswersTry />
          <Retort line="卡得真紧，抠不动！" by={ref('CC_nodeRole')} />
        </Picture>
      ))}
    </node>
    <Picture path="2d/map522/crag" y={20} />
  </node>
);

export const map522 = (
  <MirrorLevel name="map522" place="sea" entry={false} cat={false}>
    <Title text="垫脚石" y={115} />
    <Sea y={SEA_Y} sharks={[0, 175]}>
      <node name="piles" y={-SEA_Y}>
        <Pile name="CC_nodeStoneSmall" of={PEBBLE} />
        <Pile name="CC_nodeStoneBig" of={BOULDER} />
      </node>
    </Sea>
    <Crag />
    <Ground name="seabed" from={SHORES.left} to={SHORES.right} y={SEABED} depth={100} />
    <Ground to={SHORES.left} />
    <Ground from={SHORES.right} />
    <Sign x={-290} text="请勿摔门">
      <Retort line={'上回有人摔门，\n石头都松了！'} />
    </Sign>
    <EntryDoor name="CC_nodeDoorFalse" x={-449}>
      <RigidBody fixedRotation linearDamping={0.6} />
      <BoxCollider density={0.3} friction={0.8} />
      <LetHeroPass />
      <GameBodyFall limitHeight={HIGH} />
    </EntryDoor>
    <ExitDoor x={420} loose>
      <GameBodyFall limitHeight={HIGH} />
    </ExitDoor>
    <Hero x={-375} />
    <StoneCritic />
  </MirrorLevel>
);
