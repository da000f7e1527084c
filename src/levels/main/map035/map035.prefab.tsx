import { ref } from '@/engine';
import {
  AnswersTry,
  BESIDE_EXIT,
  GROUND_Y,
  Ground,
  Hero,
  Key,
  LastWord,
  Level,
  LockedExit,
  Picture,
  Retort,
  Title,
} from '@/level/kit';
import { BigMonsters } from '@/sets/hats';
import { LIFT } from './map035';
import { SneakingKey } from './map035.aside';

const STAGE_X = 5;
/** Height of the boards, and of the middles of what stands on them. */
const BOARDS = GROUND_Y + 40;
const MIDDLE = BOARDS + 34;
const PLACES = [-165, 0, 165];
const HAT_MIDDLE = 12;

const Group = ({ index, x }: { index: number; x: number }) => (
  <node name={`CC_node${index}`} x={x} y={MIDDLE}>
    <Picture name={`CC_nodeMonster${index}`} path="2d/game/hats/monster">
      <AnswersTry />
      <Retort line={'它眼里只有\n另一只怪物'} by={ref('CC_nodeRole')} />
    </Picture>
    <Picture name={`CC_nodeKeyFalse${index}`} path="2d/ui/map/b02" scale={0.8} />
    <Picture name={`CC_nodeMagicHat${index}`} path="2d/game/hats/magicHat" y={HAT_MIDDLE + LIFT}>
      <AnswersTry />
      <Retort line={'眼都花了……\n还没停稳呢！'} by={ref('CC_nodeRole')} />
    </Picture>
  </node>
);

export const map035 = (
  <Level name="map035" place="stage">
    <Title name="LabelDesc" text="帽子戏法" y={215} />
    <Ground name="CC_nodeGroud" />
    <LockedExit x={415}>
      <Retort line={'哪顶帽子？\n我也看花眼了'} />
    </LockedExit>
    <Picture path="2d/map035/screen" x={STAGE_X} y={BOARDS - 10} anchorY={0} />
    <Picture path="2d/game/common/stage" x={STAGE_X} y={GROUND_Y - 4} anchorY={0} />
    <Picture name="sneak" path="2d/ui/map/b02" y={BOARDS + 16} scale={0.7} active={false}>
      <AnswersTry />
      <Retort line={'滑溜溜的，\n抓不住！'} by={ref('CC_nodeRole')} />
    </Picture>
    <SneakingKey />
    <node x={STAGE_X}>
      {PLACES.map((x, i) => (
        <Group index={i + 1} x={x} />
      ))}
    </node>
    <Picture name="CC_nodeHeart1" path="2d/game/effect/heart" active={false} />
    <Picture name="CC_nodeHeart2" path="2d/game/effect/heart" active={false} />
    <Key active={false} />
    <Hero x={-370} />
    <Picture name="CC_nodeAngry" path="2d/map035/angry" active={false} />
    <BigMonsters />
    <LastWord
      line={'就想找把钥匙，\n怎么当了红娘？'}
      by={ref('CC_nodeRole')}
      how={BESIDE_EXIT.left}
    />
  </Level>
);
