import { type Collider, type Contact, call, delay, seq } from '@/engine';
import { CountedTrigger } from '@/level/components/CountedTrigger';
import { HARMS } from '@/level/harms';
import { GameHero } from '@/level/hero/GameHero';
import { puff } from '@/level/kit';
import { GameHero1 } from '../run/GameHero1';

/** px/s at which he flies off. */
const KNOCK = { x: 260, y: 300 };
/** Seconds until the player has him back. */
const DAZED = 0.6;
const SOUND = 173;

/** Knocks the hero away. It costs no life, only the way back up. */
export class Bumper extends CountedTrigger {
  override _answer(_contact: Contact, _self: Collider, { node }: Collider): void {
    const hero = node.getComponent(GameHero)!;
    if (hero.bHelpless) return;
    const { x, y } = node.worldPosition;
    const away = x < this.node.worldPosition.x ? -1 : 1;
    if (hero instanceof GameHero1) hero.dropCharge();
    hero.bHelpless = true;
    hero.holdPose(HARMS.sting);
    hero.setSpeed({ x: away * KNOCK.x, y: KNOCK.y });
    hero.spendJump();
    puff(node, { x, y: y + node.height / 2 }, SOUND, 0.7);
    const recover = () => {
      hero.bHelpless = false;
      hero.dropPose();
    };
    node.runAction(seq(delay(DAZED), call(recover)));
  }
}
