import { BoxCollider, RigidBody, ref, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import {
  CardView,
  Cloud,
  ExitDoor,
  FAR,
  Ground,
  Hero,
  Level,
  Plant,
  Retort,
  Title,
} from '@/level/kit';
import { Lift } from './Lift';
import { SCREEN } from './map021';
import { FullLift } from './map021.aside';

/** Far enough to the left to come down past the buttons, not under them. */
const DOOR = { x: 232, y: SCREEN + 20 };

const Sky = ({ picture, y }: { picture: string; y: number }) => (
  <node y={y} width={3 * 1280} height={768}>
    <Sprite path={picture} type="tiled" />
  </node>
);

/** The floor of the upper picture, without a hole from edge to edge. */
const CloudBank = () => (
  <node
    name="CC_nodeNet"
    width={2 * FAR}
    height={60}
    anchorY={1}
    active={false}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
    <node y={22} width={2 * FAR} height={400} anchorY={1}>
      <Sprite path="2d/map021/cloudBank" type="tiled" />
    </node>
  </node>
);

export const map021 = (
  <Level name="map021" cat={false}>
    <node name="sky" zIndex={-95}>
      <Sky picture="2d/game/bg/meadow" y={0} />
      <Sky picture="2d/game/bg/high" y={767} />
    </node>
    <Title text="门在上面">
      <Retort line={'再往上！\n我只是标题'} />
    </Title>
    <Ground />
    <Plant kind="sunflower" x={-450} retort={'太阳也在上面，\n我脖子都酸了'} />
    <Lift x={250}>
      <Retort line={'在18楼呢，\n慢慢等吧……'} by={ref('CC_nodeRole')} />
    </Lift>
    <CloudBank />
    <Cloud {...DOOR} width={260} />
    <ExitDoor {...DOOR}>
      <Retort line={'都上来了，\n还客气什么？'} />
    </ExitDoor>
    <Hero x={-250} bJumpOne={false} />
    <FullLift />
    <CardView above={20} width={780} />
  </Level>
);
