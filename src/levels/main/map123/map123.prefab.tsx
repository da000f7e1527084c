import { ref } from '@/engine';
import {
  ActionButton,
  AnswersTry,
  CardView,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  Picture,
  Plant,
  Retort,
  Title,
} from '@/level/kit';
import { Darkness } from '@/level/kit/dark';
import { FightSmoke, Girlfriend, Heart } from '@/sets/girlfriend';
import { Pitch, Spot, Stall, Ware } from '@/sets/shop';
import { Sunburn } from './map123.aside';

const SUN = { x: -205, y: 180 };

const Sun = () => (
  <node name="CC_nodeSun" {...SUN}>
    <Picture name="CC_nodeRays" path="2d/map123/rays" anchorX={190 / 280} anchorY={1} />
    <Picture path="2d/map123/sun">
      <Lively sway={5} breathe={0.02} />
      <AnswersTry />
      <Retort line="晒的就是你们！" />
    </Picture>
    <node name="CC_nodeSunArea" width={86} height={86} />
  </node>
);

export const map123 = (
  <Level name="map123" place="sea" entry={false} cat={false}>
    <Title text="皮肤保卫战" x={80} y={180} />
    <Ground />
    <Plant kind="palm" x={-462} />
    <Sun />
    <Girlfriend x={-320} animation="shafa_re">
      <node name="CC_nodeMMRoot" x={10} y={48} />
      <node name="CC_nodeSanRoot" x={-52} y={46} angle={12} />
      <Heart active={false} />
    </Girlfriend>
    <Stall x={280} width={330} text="防晒小店" tint="#4aa8e8">
      <Spot name="CC_nodeShopPos1" x={-100}>
        <Ware name="CC_nodeShopMM" picture="2d/map123/mask">
          <Pitch line="我补水，不防晒" />
        </Ware>
      </Spot>
      <Spot name="CC_nodeShopPos2" />
      <Spot name="CC_nodeShopPos3" x={100}>
        <Ware name="CC_nodeShopSan" picture="2d/map123/umbrellaShut">
          <Pitch line="别嫌我小" />
        </Ware>
      </Spot>
    </Stall>
    <Sunburn />
    <Hero x={-80} />
    <FightSmoke />
    <Darkness name="CC_nodeNight" depth={100} />
    <ActionButton name="CC_buttonBuy" text="购买" />
    <LastWord
      line={'云要散了！\n过来，再打一架'}
      by={ref('CC_nodeRoleGirl')}
      how={{ at: { x: -20, y: 86 }, toThe: 'right' }}
    />
    <CardView width={740} />
  </Level>
);
