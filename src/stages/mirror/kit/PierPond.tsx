import { BoxCollider, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import type { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, BOTTOM, ExitDoor, GROUND_Y, Ground, Picture, Sea } from '@/level/kit';
import { Ice, PondBed } from '@/sets/ice';

/** Too far for a jump from the bank to the pier. */
export const ICE = { from: -170, to: 230 };
/** Between these the hero has both feet on the ice, and goes down with it. */
const ON_ICE = { from: ICE.from + 30, to: ICE.to - 30 };
const PIER = { x: ICE.to + 52, width: 96 };
/** Who slides past the exit hits it, and drowns in plain sight. */
const CLIFF = { from: 415, y: GROUND_Y + 175 };

const Pier = () => (
  <node name="pier" {...PIER} y={GROUND_Y} height={20} anchorY={1} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
  </node>
);

/** The frozen pond of the main line without its raft. The exit stands on a pier, and needs no thawing. */
export const PierPond = ({ msgId }: { msgId?: GameMsgIds }) => (
  <node name="pond">
    <Sea y={GROUND_Y - 50} />
    <PondBed />
    <Picture path="2d/game/ice/pier" x={PIER.x} y={GROUND_Y + 2} anchorY={1}>
      <AnswersTry />
    </Picture>
    <Pier />
    <ExitDoor x={PIER.x} msgId={msgId} />
    <Ice x={(ICE.from + ICE.to) / 2} />
    <Ground name="CC_nodeGroud" to={ICE.from - 4} place="snow" />
    <Ground name="cliff" {...CLIFF} depth={CLIFF.y - BOTTOM} place="snow" />
  </node>
);

/** Whether he has both feet on it. */
export const standsOnIce = ({ x, y }: { x: number; y: number }): boolean =>
  x > ON_ICE.from && x < ON_ICE.to && y <= GROUND_Y + 2;
