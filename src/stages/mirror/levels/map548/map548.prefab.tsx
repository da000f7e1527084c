import { ref } from '@/engine';
import {
  AnswersTry,
  CardView,
  GROUND_Y,
  Ground,
  Hero,
  Key,
  LockedExit,
  Picture,
  Retort,
  Title,
} from '@/level/kit';
import { Furniture } from '@/level/kit/rooms';
import { BigMonsters } from '@/sets/hats';
import { MirrorLevel } from '@/stages/mirror/kit';
import { Hat } from './Hat';
import { TakesABow } from './map548.aside';

const PLACES = [-100, 65, 230];
/** Pixels that the hats hang above what they are going to hide. */
const LIFTED = 90;

export const map548 = (
  <MirrorLevel name="map548" place="indoor" entry={-455}>
    <Title text="帽子戏法2" y={215} />
    <Ground name="CC_nodeGroud" />
    {/* Sunk into the floor, so that the hero walks among the hats. */}
    <Picture path="2d/game/common/stage" x={PLACES[1]} y={GROUND_Y + 2} anchorY={1} />
    <LockedExit x={425}>
      <Retort line={'钥匙拿来！\n戏法我不看'} />
    </LockedExit>
    <Furniture kind="speaker" x={-280} carries />
    {PLACES.map((x, i) => (
      <Picture
        name={`CC_nodeFood${i + 1}`}
        path={`2d/map548/food${i + 1}`}
        x={x}
        y={GROUND_Y + 34}
        active={i !== 1}
      >
        <AnswersTry />
      </Picture>
    ))}
    <Picture name="CC_nodeMonster" path="2d/game/hats/monster" y={GROUND_Y + 34} active={false} />
    <Key x={PLACES[1]} y={GROUND_Y + 34} />
    {PLACES.map((x, i) => (
      <Hat number={i + 1} x={x} y={GROUND_Y + LIFTED} />
    ))}
    <Hero x={-375} aniNode={ref('CC_nodeRole')} />
    <node name="CC_nodeLayer" />
    <BigMonsters />
    <TakesABow />
    <CardView above={110} width={720} />
  </MirrorLevel>
);
