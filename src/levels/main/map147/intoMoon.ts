import { type Action, call, jumpTo, later, meanwhile, on, put } from '@/engine';
import { appear, GROUND_Y, hit, lockHero, lose, play, pose, say, setBodily } from '@/level/kit';
import type { map147 } from './map147';

const SOUND = { bump: 173, crash: 172 };

/** The spring has overdone it, or his own jump. He comes down again faster than he went up. */
export const bumpIntoMoon = (
  { nodeRole: hero, nodeGirl: girl, nodeXueDiSpine: dirt }: map147,
  bSprung: boolean,
): Action[] => [
  lockHero(),
  call(() => setBodily(hero, false)),
  hit(hero, { sound: SOUND.bump, x: 20, y: 26 }),
  play(girl, 'jingya'),
  meanwhile(
    say(girl, bSprung ? '弹簧太猛，撞到月亮啦！' : '你是来看我，\n还是来撞我？', { hold: 1.6 }),
  ),
  later(() => on(hero, jumpTo(0.3, hero.x + 100, GROUND_Y, 30))),
  hit(hero, { sound: SOUND.crash }),
  pose(hero, 'daozai'),
  later(() => on(dirt, put({ x: hero.x }))),
  appear(dirt),
  lose(2),
];
