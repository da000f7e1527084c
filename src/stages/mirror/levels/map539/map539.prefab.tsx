import { BoxCollider, RigidBody, ref } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameMsgIds } from '@/level/GameMsgIds';
import { Advice, GROUND_Y, Hero, Lively, Picture, Plant, Prop } from '@/level/kit';
import { Flame } from '@/level/kit/fire';
import { MirrorLevel } from '@/stages/mirror/kit';
import { ICE, PierPond } from '@/stages/mirror/kit/PierPond';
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
    <Prop name="sign" picture="2d/game/ice/slipSign" x={ICE.from - 30} />
    <Prop name="snowman" picture="2d/game/ice/snowman" x={458} y={55} scale={0.9} />
    <node name="CC_nodeLayer" />
    <Log />
    <Pile />
    <node name="CC_nodeAdvice">
      <Advice
        lines={['', '冰太滑，水又太冷……\n脚下得垫点什么', '铺路，化冰……\n谁先谁后来着？']}
        by={ref('CC_nodeRole')}
      />
    </node>
    <Hero x={-400} />
  </MirrorLevel>
);
