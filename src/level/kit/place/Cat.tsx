import { GameCat } from '@/level/components/GameCat';
import { GROUND_Y } from '@/level/measures';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { Retort } from '../speech/Retort';
import { Picture } from '../things/Picture';

/** Sits beside the way where the remote settings let it. */
export const Cat = ({ x = -440, y = GROUND_Y }) => (
  <node name="cat" x={x} y={y - 4}>
    <GameCat />
    <Picture path="2d/game/common/cat" anchorY={0}>
      <Lively breathe={0.03} />
      <AnswersTry />
      <Retort line={['喵？', '喵！', '……（它假装没看见你）']} />
    </Picture>
  </node>
);
