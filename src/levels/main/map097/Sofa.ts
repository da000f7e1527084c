import { type Node, on, tweenTo } from '@/engine';
import { registerTouchHandler } from '@/framework';
import { cutScene, face, remark, wobble } from '@/level/kit';

/** The two places of the sofa, from `middle`. */
export const SOFA = { middle: 60, home: -450, aside: -300 };
/** Pixels that make a swipe. */
const SWIPE = 50;

/** A swipe pushes the sofa, with her on it, to its other place. */
export function slideOnSwipe(girl: Node, area: Node, when: () => boolean): void {
  let bHome = true;
  registerTouchHandler(area, (event) => {
    if (event.name === 'began' || event.name === 'moved' || !when()) return;
    const swipe = event.getLocationX() - event.getStartLocation().x;
    if ((bHome ? swipe : -swipe) < SWIPE) {
      wobble(girl);
      if (bHome) remark(girl, '别戳了，我懒得挪');
      return;
    }
    bHome = !bHome;
    const slide = tweenTo(0.3, { x: bHome ? SOFA.home : SOFA.aside });
    cutScene(girl.parent!, on(girl, slide), face(girl, bHome ? 'right' : 'left'));
  });
}
