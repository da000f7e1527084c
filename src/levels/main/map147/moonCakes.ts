import type { Node } from '@/engine';
import { dragAndDrop, overlaps, remark, wobble } from '@/level/kit';

/** What she says to moon cakes that come without him. */
const TREATS = ['等你上来一起吃！', '月饼到了，人呢？', '再送我就胖成月亮了'];
const SIT_DOWN = '坐下才能吃';

/** She may be offered them by hand, but eats only with him. */
export function letServe(cakes: Node[], girl: Node, hero: Node, when: () => boolean): void {
  let treats = 0;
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
      },
    });
  }
}
