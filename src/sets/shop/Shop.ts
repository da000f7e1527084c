import { type Action, call, fadeIn, forever, type Node, seq } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import { carriedBy, carry } from '@/level/kit/actors/carry';
import type { ActionPad } from '@/level/kit/controls/ActionPad';
import { standsAt } from '@/level/kit/controls/Area';
import { cutScene } from '@/level/kit/cutscene/CutScene';
import { sound } from '@/level/kit/cutscene/steps';
import { showLevelTip } from '@/level/showLevelTip';

export const CASH_SOUND = 224;
/** The ware that he would get is so much larger. */
const OFFERED = 1.18;

export interface ShopRules {
  /** Where two meet, the earlier one counts. */
  spots: Node[];
  /** Nothing is to be had unless this is so. */
  when?: () => unknown;
  /** What a tap on the button sets going. */
  take: (ware: Node, spot: Node) => Action | Action[];
}

/** The button is there while the hero stands empty-handed at a spot that has a ware. */
export function openShop(button: ActionPad, { spots, when = () => true, take }: ShopRules): void {
  const level = levelOf(button.node);
  const hero = level.nodeRole;
  const current = () =>
    carriedBy(hero) || !when()
      ? undefined
      : spots.find((spot) => spot.children.length > 0 && standsAt(hero, spot));
  const refresh = () => {
    const offered = current();
    button.node.active = !!offered;
    for (const spot of spots) spot.scale = spot === offered ? OFFERED : 1;
  };
  level.runAction(forever(call(refresh)));
  button.registerOnTouchCallback(() => {
    const spot = current();
    if (spot) cutScene(level, ...[take(spot.children[0], spot)].flat());
  });
}

/** The ware hops onto his head, the till rings, and a tip tells what is to be done with it. */
export const buy = (hero: Node, ware: Node, how: { tip?: string; height?: number } = {}): Action =>
  seq(
    carry(hero, ware, { height: how.height, scale: 1 }),
    sound(CASH_SOUND),
    call(() => how.tip && showLevelTip(how.tip)),
  );

/** A fresh ware fades in on a spot. */
export function initShopItem(spot: Node, ware: Node): void {
  spot.addChild(ware);
  ware.opacity = 0;
  ware.runAction(fadeIn(0.3));
}
