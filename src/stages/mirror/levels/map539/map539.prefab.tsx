import { BoxCollider, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameMsgIds } from '@/level/GameMsgIds';
import { CardView, GROUND_Y, Hero, Lively, Picture, Plant, Prop } from '@/level/kit';
import { Flame } from '@/level/kit/fire';
import { MirrorLevel } from '@/stages/mirror/kit';
import { ICE, PierPond } from '@/stages/mirror/kit/PierPond';
import { SnowmanSlips } from './map539.aside';
import { WoodPile } from './WoodPile';

const Pile = () => (
  <node name="CC_nodeFire" x={-290} y={GROUND_Y} width={120} height={100} anchorY={0}>
    <node y={-2} anchorY={0}>
      <Picture path="2d/map539/pile" anchorY={0}>
        <Lively sway={1.5} period={1.6} />
      </Picture>
    </node>
    <Picture path="2d/map539/ashes" y={-2} anchorY={0} opacity={0} />
    <Flame y={24} active={false} />
    <WoodPile />
  </node>
);

/** It lies level with the ice, and stays there when that is gone. */
const Log = () => (
  <node name="CC_nodeMuTou" width={116} height={24} group={NodeGroup.platform} active={false}>
    <RigidBody type="static" enabled={false} />
    <BoxCollider friction={0.6} />
    <Picture path="2d/map539/log">
      <Lively sway={1} />
    </Picture>
  </node>
);

export const map539 = (
  <MirrorLevel name="map539" title="小心地滑" place="snow">
    <Plant kind="fir" x={-570} />
    <PierPond msgId={GameMsgIds.map1} />
    <Prop
      name="sign"
      picture="2d/game/ice/slipSign"
      x={ICE.from - 30}
      retort={'我站这儿三年，\n一次都没滑倒'}
    />
    <Prop name="snowman" picture="2d/game/ice/snowman" x={458} y={55} scale={0.9} />
    <node name="CC_nodeLayer" />
    <Log />
    <Pile />
    <Hero x={-400} />
    <SnowmanSlips />
    <CardView above={152} width={800} />
  </MirrorLevel>
);
