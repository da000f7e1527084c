/*
 * Builds the snow scene from left to right: the unlit campfire with its stick, the pond, and a
 * snowman at 450. The hero starts at -385, left of the fire, so he passes it before he comes to
 * the ice.
 */
import { ref } from '@/engine';
import { CardView, Hero, LastWord, Level, Plant, Prop, Retort } from '@/level/kit';
import { Campfire, FireStick, LooseFire } from '@/level/kit/fire';
import { FrozenPond } from '@/sets/ice';

/**
 * Keeps fire and stick in one place. The play loseTurningBack grabs the cold wood at this x as a
 * plain number, so it has to change along with it.
 */
const FIRE_X = -275;

export const map043 = (
  <Level name="map043" title="小心地滑" place="snow">
    <Plant kind="fir" x={-570} />
    <FrozenPond />
    <Campfire x={FIRE_X} lit={false}>
      <LooseFire />
    </Campfire>
    <FireStick x={FIRE_X} />
    <Prop picture="2d/game/ice/snowman" x={450} y={55}>
      <Retort line={['千万别玩火！', '……我什么\n都没说']} />
    </Prop>
    <Hero x={-385} />
    <LastWord
      line={'冰都化了，\n我还会远吗？'}
      by={ref('2d/game/ice/snowman')}
      how={{ at: { x: -55, y: -15 }, toThe: 'left' }}
    />
    <CardView above={148} width={860} />
  </Level>
);
