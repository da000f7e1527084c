/*
 * Adds the girl, her heart, a template for her friends and the brawl to a forest scene whose door,
 * monster and word come from a shared set. All of these but the heart start inactive; the heart
 * has scale 0 instead.
 */
import { Skeleton } from '@/engine';
import { Figure, GROUND_Y, Hero, Picture } from '@/level/kit';
import { BarredWood, LooseWord } from '@/sets/unity';
import { MirrorLevel } from '@/stages/mirror/kit';

/**
 * The girl and the friends' template share it, so that they all come out at the same door.
 */
const DOOR_X = -400;

export const map532 = (
  <MirrorLevel name="map532" entry={false} place="forest">
    <BarredWood />
    <node name="friends">
      <node name="CC_node1" x={DOOR_X} y={GROUND_Y} active={false}>
        <Figure who="customer" y={0} scale={0.85} />
      </node>
    </node>
    {/* He may stand at the door, and she must be seen. */}
    <Hero x={-230} />
    <node
      name="CC_nodeGirl"
      x={DOOR_X}
      y={GROUND_Y}
      width={90}
      height={110}
      anchorY={0}
      active={false}
    >
      <Figure who="girl" y={0} />
      <node name="CC_nodeGirlHeart" y={135} scale={0}>
        <Picture path="2d/game/effect/heart" width={120} height={108} />
      </node>
    </node>
    <node name="CC_nodeYan" x={70} y={GROUND_Y + 85} scale={1.2} active={false}>
      <Skeleton path="skeleton/fight" animation="attack" />
    </node>
    <LooseWord />
  </MirrorLevel>
);
