import {
  type Action,
  backOut,
  delay,
  fadeOut,
  later,
  meanwhile,
  type Node,
  on,
  put,
  Skeleton,
  scaleTo,
  seq,
} from '@/engine';
import { face, play } from '@/level/kit/actors/acting';
import { getUp, knockDown } from '@/level/kit/actors/blows';
import { appear, sound, vanish } from '@/level/kit/cutscene/steps';

const FIGHT_SOUND = 200;
/** Of the smoke's middle above her foot. */
const SMOKE_HEIGHT = 72;

/** The cloud of a beating, large enough for both of them. It goes after the hero. */
export const FightSmoke = () => (
  <node name="CC_nodeYan" width={260} height={210} active={false}>
    <node scale={1.9}>
      <Skeleton path="skeleton/fight" animation="attack" />
    </node>
  </node>
);

/** She comes from his left. After a second the smoke hides the worst, and two more go by. */
export const beatUp = (girl: Node, hero: Node, smoke: Node, blows = 'daren'): Action =>
  seq(
    play(girl, blows),
    face(hero, 'right'),
    knockDown(hero, { pop: false, sound: FIGHT_SOUND }),
    delay(1),
    later(() => {
      const [x, y] = [(girl.x + hero.x) / 2, girl.y + SMOKE_HEIGHT];
      return on(smoke, put({ x, y, scale: 0.5, opacity: 255 }));
    }),
    appear(smoke),
    meanwhile(on(smoke, scaleTo(0.15, 1).ease(backOut))),
    delay(1),
    sound(FIGHT_SOUND),
    delay(1),
  );

/** The smoke clears, she sits down again and he gets up. */
export const letOff = (girl: Node, hero: Node, smoke: Node, rest = 'shafa_idle'): Action =>
  seq(on(smoke, fadeOut(0.3)), vanish(smoke), delay(1), play(girl, rest), getUp(hero));
