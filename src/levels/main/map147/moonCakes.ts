import { type Action, jumpTo, type Node, on, scaleTo, seq } from '@/engine';
import {
  Draggable,
  dragAndDrop,
  face,
  GROUND_Y,
  hopTo,
  overlaps,
  pose,
  remark,
  sound,
  wobble,
} from '@/level/kit';
import { FURNITURE } from '@/level/kit/rooms';
import type { map147 } from './map147';

/** What she says to moon cakes that come without him. */
const TREATS = ['等你上来一起吃！', '月饼到了，人呢？', '再送我就胖成月亮了'];
const SIT_DOWN = '坐下才能吃';
/** His, to a moon cake that was put anywhere else. */
const NOWHERE = ['它自己回盘子了？\n非得坐下才能吃？', '月饼认盘子，\n坐下吃吧~'];
/** Hers, while something heavy is wanted. */
const TOO_LIGHT = '月饼太轻啦，\n压不动桌子！';
const EAT_SOUND = 221;

interface Party {
  girl: Node;
  hero: Node;
  when: () => boolean;
  /** An end of the board waits for something heavy. */
  awaitsWeight: () => boolean;
}

/** She may be offered them by hand, but eats only with him. */
export function letServe(cakes: Node[], { girl, hero, when, awaitsWeight }: Party): void {
  let treats = 0;
  let misses = 0;
  for (const cake of cakes) {
    dragAndDrop(cake, {
      when,
      onTap: () => {
        wobble(cake);
        remark(hero, SIT_DOWN);
      },
      onMiss: () => {
        if (overlaps(cake, girl)) remark(girl, TREATS[treats++ % TREATS.length]);
        else if (overlaps(cake, hero)) remark(hero, SIT_DOWN);
        else if (awaitsWeight()) remark(girl, TOO_LIGHT);
        else if (remark(hero, NOWHERE[misses % NOWHERE.length])) misses++;
      },
    });
  }
}

/** He sits down to this one, wherever a finger has left it. */
export function eat(
  { nodeRole: hero, nodeZuoMian: desk, _role }: map147,
  cake: Node,
  chair: Node,
): Action {
  cake.getComponent(Draggable)?.destroy();
  cake.stopAllActions();
  return seq(
    on(hero, jumpTo(0.3, chair.x, GROUND_Y + FURNITURE.chair.top - 4, 50)),
    face(hero, desk.node),
    hopTo(cake, _role.spineRef, { x: 34, y: 14, seconds: 0.2 }),
    pose(hero, 'chidongxi'),
    sound(EAT_SOUND),
    on(cake, scaleTo(1.8, 0)),
  );
}
