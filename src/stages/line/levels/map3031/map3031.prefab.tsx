import { LetPenPass } from '@/level/components/LetPenPass';
import { Ground, Key, LockedExit, Picture, Plant, Prop, Retort, WarningMark } from '@/level/kit';
import { Stampede } from '@/sets/stampede';
import { FLOOR, Hint, LineStage, Walker } from '@/stages/line/kit';
import { BathTime } from './map3031.aside';

/** The furballs jump off it, and knock over whatever doesn't stand firmly. */
const LEDGE = { x: -395, y: FLOOR + 45 };

export const map3031 = (
  <LineStage name="map3031" title="进门就过关了！" place="forest" cat={[500, FLOOR]}>
    <Plant
      kind="treeBig"
      x={210}
      y={FLOOR}
      retort={['毛球一来，\n鸟都不敢停我头上', '我也想跑，\n可惜有根……']}
    />
    <Plant
      kind="fir"
      x={0}
      y={FLOOR}
      scale={1.3}
      retort={['他们撞过我，\n我可没倒！', '上尖下宽，\n站得就是稳~']}
    />
    <Prop picture="2d/map3031/crossing" x={-130} y={FLOOR}>
      <Retort line={['当心毛球！\n他们从后面来', '滚过多少回了，\n我都没倒~']} />
    </Prop>
    <Prop picture="2d/map3031/trampledFence" x={-455} y={LEDGE.y}>
      <Retort line={['别碰，刚被踩塌……', '怪我太轻，拦不住！']} />
    </Prop>
    <Ground
      name="CC_nodeGroud"
      from={-1500}
      to={6000}
      y={FLOOR}
      bends={[
        [LEDGE.x, LEDGE.y - FLOOR],
        [LEDGE.x + 4, 0],
      ]}
    />
    <Plant
      kind="mushroom"
      x={310}
      y={FLOOR}
      retort={['嘘，我在装石头', '他们滚过来，\n都绕着石头走']}
    />
    <LockedExit x={430} y={FLOOR}>
      <Retort line={['没钥匙，不开！', '钥匙就在路上，\n顺手带来呀']} />
    </LockedExit>
    <Key x={90} y={FLOOR + 50} height={48}>
      <LetPenPass />
      <Retort line={['别拽，让他来拿~', '不走！他碰我一下，\n我自己飞去开锁']} />
    </Key>
    <WarningMark x={-440} y={40} />
    <Stampede x={-670} y={LEDGE.y} solid />
    <node name="CC_nodeTub" x={-720} y={LEDGE.y} active={false}>
      <Picture name="bather" path="2d/map3031/bather" x={-8} y={88} active={false} />
      <Picture path="2d/map3031/tub" anchorY={0} />
    </node>
    <BathTime />
    <Walker x={-220} />
    <Hint
      first={[
        [-370, FLOOR + 24],
        [-370, FLOOR + 200],
        [-268, FLOOR + 24],
        [-370, FLOOR + 24],
      ]}
    />
  </LineStage>
);
