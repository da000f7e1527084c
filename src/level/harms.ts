import { Component } from '@/engine';

/** What may be the end of the hero, and the movement in which he shows it. */
export const HARMS = {
  burn: 'burnt',
  drown: 'drowning',
  fall: 'falling',
  crush: 'crushed',
  sting: 'stung',
  /** Nothing has hurt him, and yet all is lost. */
  dismay: 'dismayed',
} as const;

export type Harm = keyof typeof HARMS;

/** Tells what its deadly body does to the hero. One without it stings. */
export class Harmful extends Component {
  harm: Harm = 'sting';
}
