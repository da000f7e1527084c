import { meanwhile } from '@/engine';
import { Aside, say, standsAt, whenever } from '@/level/kit';
import type { map129 } from './map129';

/** Pixels from the middle of the fire within which he stands in the flames. */
const FLAMES = 70;

/** The fire does him no harm, but he feels it. */
export class Heat extends Aside {
  override during(level: map129) {
    const { nodeRole: hero, nodeFire: fire } = level;
    const isInFlames = () => level.isFree && standsAt(hero, fire, FLAMES);
    return [
      meanwhile(whenever(() => level.mayDrink, say(hero, '烤得我好渴……', { hold: 0.8 }))),
      whenever(isInFlames, say(hero, '烫烫烫！门也烧着了')),
    ];
  }
}
