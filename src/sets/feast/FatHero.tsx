import { type Action, call, type Node, on, type PrefabChild, Sprite, scaleTo, seq } from '@/engine';
import { setBodily } from '@/level/kit/actors/actor';
import { appear, vanish } from '@/level/kit/cutscene/steps';
import { GROUND_Y } from '@/level/measures';
import { puff } from '@/level/motion/puff';

export const FAT_RADIUS = 64;

/** What is left of him when he has eaten too much: a ball, unseen until `growFat`. */
export const FatHero = ({ children }: { children?: PrefabChild }) => (
  <node name="CC_nodeSprite" active={false}>
    <Sprite path="2d/game/feast/fatHero" />
    {children}
  </node>
);

/** A step: he swells to twice his size, and the ball lies on the ground in his place. */
export const growFat = (hero: Node, ball: Node): Action =>
  seq(
    call(() => setBodily(hero, false)),
    on(hero, scaleTo(0.3, 2)),
    call(() => {
      ball.setPosition(hero.x, GROUND_Y + FAT_RADIUS);
      puff(hero, ball.worldPosition);
    }),
    vanish(hero),
    appear(ball),
  );
