import { type Action, call, fadeIn, forever, later, type Node, seq } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import { carriedBy, carry } from '@/level/kit/actors/carry';
import type { ActionPad } from '@/level/kit/controls/ActionPad';
import { standsAt } from '@/level/kit/controls/Area';
import { cutScene } from '@/level/kit/cutscene/CutScene';
import { sound } from '@/level/kit/cutscene/steps';
import { remark } from '@/level/kit/speech/remark';
import { SIGN } from './Stall';

export const CASH_SOUND = 224;
/** Its words lie over awning and sign, between the wares and a title. */
const UNDER_AWNING = { x: 0, y: SIGN - 98 };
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

/** The ware hops onto his head, the till rings, and the stall has a word for him. */
export const buy = (hero: Node, ware: Node, how: { tip?: string; height?: number } = {}): Action =>
  later(() => {
    const stall = ware.parent!.parent!;
    return seq(
      carry(hero, ware, { height: how.height, scale: 1 }),
      sound(CASH_SOUND),
      call(() => how.tip && remark(stall, how.tip, 2, { at: UNDER_AWNING })),
    );
  });

/** A fresh ware fades in on a spot. */
export function initShopItem(spot: Node, ware: Node): void {
  spot.addChild(ware);
  ware.opacity = 0;
  ware.runAction(fadeIn(0.3));
}
