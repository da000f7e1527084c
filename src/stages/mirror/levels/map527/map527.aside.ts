import { call, fadeIn, fadeOut, moveBy, on, until } from '@/engine';
import { Aside, dragAndDrop, hush, onTap, puff, Speech, wobble } from '@/level/kit';
import type { map527 } from './map527';

/** The hand of the main line takes the heart, and lifts nobody. */
export class DayOff extends Aside {
  override during(level: map527) {
    const find = (name: string) => level.find(`CC_node${name}`)!;
    const [hand, heart] = [find('Hand'), find('Heart')];
    const bubble = find('Bubble').getComponent(Speech)!;
    const takeHeart = () => {
      heart.active = false;
      find('HandTired').runAction(fadeOut(0.2));
      find('HandGlad').runAction(fadeIn(0.2));
      puff(hand, hand.worldPosition);
      bubble.say('心领了！\n你自己没有手吗？');
    };
    const offer = () => {
      dragAndDrop(heart, { targets: [{ at: hand, onDrop: takeHeart }] });
      onTap(hand, () => {
        wobble(hand);
        bubble.say();
      });
    };
    // Its words would be dragged along the lower edge, over the pads.
    return [call(offer), until(() => level.nodeRole.y > level.nodeFollow.from), hush(bubble.node)];
  }

  /** The card shows no more than the screen, where his head is right at the edge. */
  override atWin(level: map527) {
    return [on(level.getCameraNode(), moveBy(0.4, 0, 120))];
  }
}
