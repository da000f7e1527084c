import { type Action, call, moveTo, type Node, on, seq, type Vec2 } from '@/engine';
import { face, pose } from '@/level/kit/actors/acting';
import { setBodily } from '@/level/kit/actors/actor';
import { lockHero } from '@/level/kit/controls/lockSteps';

/** He steps up to a rod or a winch and holds on to it. From then on neither pads nor physics move him. */
export const takeRod = (hero: Node, { x, y }: Vec2, seconds = 0.3): Action =>
  seq(
    lockHero(),
    call(() => setBodily(hero, false)),
    face(hero, 'right'),
    pose(hero, 'walk'),
    on(hero, moveTo(seconds, x, y)),
    pose(hero, 'diaoyu01'),
  );

/** Something has bitten: he leans back and pulls. */
export const tug = (hero: Node): Action => pose(hero, 'diaoyu02', 'diaoyu01');
