import { type Action, call, delay, jumpTo, meanwhile, type Node, on, put } from '@/engine';
import { face, say, wobble } from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';

/** After so many losses she hints that he can't do it alone, and after so many tells what she sees from up there. */
const LOSSES = { some: 3, many: 6 };
const CREAK_SOUND = 270;
/** The moon comes by once more, far away: from so far left to so far right, in so many seconds. */
const ORBIT = { x: 640, y: 60, scale: 0.4, seconds: 1.9 };

/** She calls him, and in the end tells him what he might use, unless it has flung him already. */
export function beckon(girl: Node, hero: Node, door: Node): Action[] {
  const { losses = 0, found: flights } = sceneOf(girl).context;
  if (losses < LOSSES.some || flights) return [say(girl, '快上来呀！', { hold: 1.5 })];
  if (losses < LOSSES.many) return [say(girl, '光靠自己蹦，\n可蹦不到月亮~', { hold: 2 })];
  return [
    call(() => wobble(door, CREAK_SOUND)),
    face(hero, door),
    say(girl, '那扇门晃了！\n看着好沉……', { hold: 2 }),
  ];
}

/** Her moon has been knocked out of the sky. */
export function orbit(moon: Node, girl: Node): Action[] {
  const { x, y, scale, seconds } = ORBIT;
  return [
    on(moon, put({ x: -x, y, scale })),
    meanwhile(delay(0.3), say(girl, '救命！\n我成卫星啦——', { hold: 1.2, below: true })),
    on(moon, jumpTo(seconds, x, y, 60)),
  ];
}
