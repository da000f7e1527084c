import { ref } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import { Advice, Hero, Picture, Plant, Title, Trigger } from '@/level/kit';
import { BalloonPot, DanglingKey, SpikePit } from '@/sets/danglingKey';
import { MirrorLevel } from '@/stages/mirror/kit';

/** Wider than any leap of his own. */
const PIT = { from: -140, to: 220 };

export const map533 = (
  <MirrorLevel name="map533" place="forest">
    <Title text="富贵险中求" x={270} y={165} />
    <SpikePit {...PIT} />
    <Plant kind="mushroom" x={-180} retort={['险？\n我就长在坑边上', '再往右一步，\n你就富贵了']} />
    <Plant kind="tree" x={295} retort={'富贵没有，\n叶子管够'} />
    <DanglingKey x={(PIT.from + PIT.to) / 2} doorX={420} />
    <BalloonPot x={-260} catches={['CC_nodeKey', 'CC_nodeRole']} />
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
