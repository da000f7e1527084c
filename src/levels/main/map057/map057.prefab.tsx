import { BoxCollider, ParticleSystem, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import {
  FromAbove,
  GROUND_Y,
  Ground,
  Hero,
  Key,
  Level,
  LockedExit,
  Picture,
  Prop,
  Retort,
  Sign,
  WarningMark,
} from '@/level/kit';
import { Stampede } from '@/sets/stampede';
import { SoreLoser } from './map057.aside';
import { PACKET_BELOW, SHORTEST } from './post';

const POST_X = -250;
const RACK = { width: 224, height: 113 };

/** The node is wider than the bamboo, for the thumb. */
const Post = () => (
  <node name="CC_nodeBtn" x={POST_X} y={GROUND_Y} width={96} height={SHORTEST} anchorY={0}>
    <node name="CC_nodeStem" width={40} height={SHORTEST} anchorY={0}>
      <Sprite path="2d/map057/post" type="tiled" />
    </node>
    <Picture name="CC_nodeTray" path="2d/map057/postTop" y={SHORTEST} anchorY={0.95} />
  </node>
);

/** Higher than a furball: he jumps onto it from below. */
const Rack = ({ x }: { x: number }) => (
  <>
    <Prop picture="2d/map057/rack" x={x}>
      <Retort line={'他们滚过去，\n从不抬头'} />
    </Prop>
    <node
      name="rack"
      x={x}
      y={GROUND_Y + RACK.height}
      width={RACK.width}
      height={16}
      anchorY={1}
      group={NodeGroup.platform}
    >
      <RigidBody type="static" />
      <BoxCollider friction={0.6} />
      <FromAbove />
    </node>
  </>
);

export const map057 = (
  <Level name="map057" title="毛孩子串门" place="autumn" entry={false}>
    <Ground name="CC_nodeGroud" />
    <Sign x={POST_X + 110} text="节节高" />
    <Post />
    <Rack x={190} />
    <LockedExit x={420} />
    <Key
      name="CC_nodeRedPacket"
      x={POST_X}
      y={SHORTEST - PACKET_BELOW}
      height={62}
      picture="2d/map057/keyPacket"
    >
      <node scale={0.6} zIndex={-1}>
        <ParticleSystem path="particle/xingguanglizi" />
      </node>
    </Key>
    <WarningMark x={-430} y={-20} />
    <node name="pack">
      <Stampede x={-760} />
    </node>
    <Hero x={190} />
    <SoreLoser />
  </Level>
);
