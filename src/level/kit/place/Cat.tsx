import { Sprite } from '@/engine';
import { GameCat } from '@/level/components/GameCat';
import { GROUND_Y } from '@/level/measures';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { Retort } from '../speech/Retort';

/** Sits beside the way where the remote settings let it. */
export const Cat = ({ x = -440, y = GROUND_Y }) => (
  <node name="cat" x={x} y={y - 4}>
    <GameCat />
    <node anchorY={0}>
      <Sprite path="2d/game/common/cat" />
      <Lively breathe={0.03} />
      <AnswersTry />
      <Retort line={['喵？', '喵！', '……（它假装没看见你）']} />
    </node>
  </node>
);
