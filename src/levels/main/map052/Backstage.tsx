import { BoxCollider, RigidBody, Skeleton, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { ExitDoor, FADED, FalseDoor, Key, Picture } from '@/level/kit';

/** Height of the boards in the level, and pixels from their middle to the frame. */
const FLOOR_Y = -92;
const HALF = 255;
const EXIT_X = 190;

/** Seen in the card's window, whose middle is 20 px above the level's. */
export const Scenery = () => (
  <>
    <Picture path="2d/game/bg/stage" y={-52} scale={0.5} />
    <node y={FLOOR_Y - 20} width={540} height={60} anchorY={1}>
      <Sprite path="2d/game/ground/platformWood256" />
    </node>
  </>
);

/** The world behind the panel, with places for what is `Parked`. */
export const Backstage = () => (
  <node name="backstage" y={FLOOR_Y}>
    <node name="CC_nodeDialogGroundParent" />
    <node name="CC_nodeDialogDoorSpine" x={-200} scale={0.85} color={FADED}>
      <Skeleton path="skeleton/men" animation="open" loop={false} />
    </node>
    <FalseDoor name="nodeDoorFalse" look="doorLocked" x={EXIT_X} y={0}>
      <node name="posEnd" x={26} y={50} />
    </FalseDoor>
    <node name="CC_nodeDoorEndParent" x={EXIT_X} />
    <node name="CC_nodeKeyParent" x={-20} y={60} />
    <node name="CC_nodeDialogRoleParent" />
  </node>
);

/** What has a body stays out of the level until the panel is up, or the hero would run into it unseen. */
export const Parked = () => (
  <node name="parked" active={false}>
    <node name="CC_nodeDialogGroud" group={NodeGroup.platform}>
      <RigidBody type="static" />
      <BoxCollider width={2 * HALF} height={24} offsetY={-12} friction={0.6} />
      {[-1, 1].map((side) => (
        <BoxCollider width={60} height={800} offsetX={side * (HALF + 30)} friction={0} />
      ))}
    </node>
    <ExitDoor active={false} />
    <Key />
  </node>
);
