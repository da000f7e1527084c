import { BoxCollider, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import { ExitDoor, Ground, Hero, Pit, Plant, Sign, Spikes, Title } from '@/level/kit';
import { TIP_BUBBLE, TipBubble } from '@/level/scene/TipAlert';
import { MirrorLevel } from '@/stages/mirror/kit';

/** Two jumps wide. */
const DITCH = { from: -200, to: 248, floor: -260 };
/** Pixels around the bubble in which a hurried finger still gets it. */
const SLACK = 24;

export const map523 = (
  <MirrorLevel name="map523" place="forest">
    <Title text="提示很重要！" x={-20} />
    <Pit from={DITCH.from} to={DITCH.to} />
    <Spikes x={(DITCH.from + DITCH.to) / 2} y={DITCH.floor} width={DITCH.to - DITCH.from} />
    <Ground name="ditch" from={DITCH.from - 30} to={DITCH.to + 30} y={DITCH.floor} bare />
    <Ground to={DITCH.from} />
    <Ground from={DITCH.to} />
    <Sign x={-262} text="别错过" />
    <Plant kind="mushroom" x={300} />
    <ExitDoor x={400} />
    <node name="CC_nodeTipAlert" group={NodeGroup.platform}>
      <RigidBody type="static" />
      <BoxCollider
        width={TIP_BUBBLE.width}
        height={TIP_BUBBLE.height}
        offsetX={TIP_BUBBLE.x}
        offsetY={TIP_BUBBLE.y}
        friction={0.6}
      />
      <TipBubble />
      <node
        name="CC_nodeTipAlertArea"
        {...TIP_BUBBLE}
        width={TIP_BUBBLE.width + SLACK}
        height={TIP_BUBBLE.height + SLACK}
      />
    </node>
    <Hero x={-370} />
  </MirrorLevel>
);
