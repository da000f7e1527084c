import { CircleCollider, RigidBody, ref } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  Advice,
  AnswersTry,
  Hero,
  LetHeroPass,
  Lively,
  Picture,
  Plant,
  Title,
  Trigger,
} from '@/level/kit';
import { BalloonPot, DanglingKey, PIT_FLOOR, PitWalls, SpikePit } from '@/sets/danglingKey';
import { MirrorLevel } from '@/stages/mirror/kit';

/** It glitters on top of the spikes, and weighs next to nothing. */
const Bait = ({ x }: { x: number }) => (
  <>
    <node name="bait" x={x} y={PIT_FLOOR + 42} width={60} height={60}>
      <RigidBody gravityScale={1} fixedRotation linearDamping={0.5} allowSleep={false} />
      <CircleCollider radius={22} offsetY={-18} density={0.08} friction={1} />
      <LetHeroPass />
      <Picture path="2d/game/common/coin">
        <Lively breathe={0.05} sway={10} period={1.2} />
      </Picture>
      <AnswersTry />
    </node>
    <node>
      <PitWalls of={ref('bait')} {...PIT} />
    </node>
  </>
);

/** Wider than any leap of his own. */
const PIT = { from: -140, to: 220 };

export const map533 = (
  <MirrorLevel name="map533" place="forest">
    <Title text="富贵险中求" x={270} y={165} />
    <SpikePit {...PIT} />
    <Plant kind="mushroom" x={-180} retort={['险？\n我就长在坑边上', '再往右一步，\n你就富贵了']} />
    <Plant kind="tree" x={295} retort={'富贵没有，\n叶子管够'} />
    <DanglingKey x={(PIT.from + PIT.to) / 2} doorX={420} />
    <Bait x={-70} />
    <BalloonPot x={-260} catches={['CC_nodeKey', 'CC_nodeRole', 'bait']} />
    <Trigger name="brink" x={PIT.from - 30} y={-80} height={80} msgId={GameMsgIds.map2} />
    <Picture name="riches" path="2d/game/common/coin" active={false} />
    <node>
      <Advice
        lines={['', '我一个人\n可跳不了这么远……', '钥匙都坐气球，\n凭什么我用跳的？']}
        by={ref('CC_nodeRole')}
      />
    </node>
    <Hero x={-370} />
  </MirrorLevel>
);
