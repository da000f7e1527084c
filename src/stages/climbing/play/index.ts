import type { Play } from '@/play/play';
import { ChargingClimber } from './ChargingClimber';
import { PlainClimber } from './PlainClimber';

/** A course's moves. Each names where it leads; the climber works out where to take off, and waits for his moment. */
export type Route<Who> = (climber: Who) => Promise<void>;
export type PlainRoute = Route<PlainClimber>;
export type ChargedRoute = Route<ChargingClimber>;

/** With a `slack` every jump is made so many pixels too late, or too early, and nothing makes up for it. */
export const climb =
  (route: PlainRoute, slack = 0): Play =>
  (player) =>
    route(new PlainClimber(player, slack));

export const climbCharging =
  (route: ChargedRoute, slack = 0): Play =>
  (player) =>
    route(new ChargingClimber(player, slack));

export { SPARE } from './Climber';
