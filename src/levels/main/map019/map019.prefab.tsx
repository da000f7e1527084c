import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { ExitDoor, Figure, GROUND_Y, Ground, Hero, Level, SpeechBubble, Title } from '@/level/kit';

/** Blocks of ice on top of each other, 64 px each. */
const Wall = ({ name, x, blocks }: { name: string; x: number; blocks: number }) => (
  <node
    name={name}
    x={x}
    y={GROUND_Y}
    width={64}
    height={64 * blocks}
    anchorY={0}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider friction={0} />
    <Sprite path="2d/game/common/iceBlock" type="tiled" />
  </node>
);

export const map019 = (
  <Level name="map019" place="snow">
    <Title text="一次不够，再来一次！" x={-190} y={160} />
    <Ground />
    <Figure name="CC_nodeFan1" who="girl" x={-440} />
    <Figure name="CC_nodeFan2" who="worker" x={-365} />
    <SpeechBubble x={-385} y={-20} />
    <Wall name="groudTop" x={20} blocks={3} />
    <Wall name="groudTop2" x={220} blocks={4} />
    <ExitDoor x={400} />
    <Hero x={-220} bJumpOne={false} />
  </Level>
);
