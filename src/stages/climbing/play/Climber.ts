import { type Node, RigidBody } from '@/engine';
import type { LevelPlayer, Side } from '@/play/LevelPlayer';
import { Beat } from '../kit';
import { type Box, Lookout } from './Lookout';

/** Pixels that every jump of a course leaves: in height, and at each end. */
export const SPARE = 20;
/** Pixels from the edge of a ledge at which he takes off, at the nearest. */
export const BRINK = 10;
/** Seconds: between two thoughts about the right moment, and until he gives up. */
const THOUGHT = 0.05;
const PATIENCE = 25;

export type Direction = 1 | -1;
export const sideOf = (direction: number): Side => (direction > 0 ? 'right' : 'left');
/** The edge of a box that lies in that direction. */
export const edgeOf = (box: Box, direction: number) => (direction > 0 ? box.right : box.left);

/** What he waits for at the edge, before he jumps. */
export type Cue = () => boolean;

/** What climbers can do whichever way they jump. */
export abstract class Climber<How extends { when?: Cue }> {
  protected readonly _eyes: Lookout;

  constructor(
    readonly player: LevelPlayer,
    protected readonly _slack: number,
  ) {
    this._eyes = new Lookout(player);
  }

  protected abstract _jumpOnto(ledge: Node, how?: How): Promise<void>;

  /** Onto one ledge after another. A miss ends the play. */
  readonly hop = async (...names: string[]): Promise<void> => {
    for (const name of names) await this.hopOnto(name);
  };

  readonly hopOnto = async (name: string, how?: How): Promise<void> => {
    const ledge = this.player.find(name);
    await this._jumpOnto(ledge, how);
    this._checkOn(ledge);
  };

  /** To a thing, or so many pixels to the right of it. */
  readonly walkTo = (name: string, offset = 0): Promise<void> => {
    const thing = this.player.find(name);
    return this._goTo(() => this._eyes.middleOf(thing) + offset);
  };

  /** Steps onto what throws him up, and steers to a ledge. */
  readonly soar = async (thrower: string, name: string): Promise<void> => {
    const { find, hero, until, wait } = this.player;
    const speed = () => hero.getComponent(RigidBody)!.linearVelocity.y;
    const x = this._eyes.middleOf(find(thrower));
    const side = Math.sign(x - hero.x);
    await this.player.walk(sideOf(side), () => speed() > 100 || (hero.x - x) * side >= 0);
    await until(() => speed() > 100, `${thrower} throws him`);
    await wait(0.15);
    await this.steerTo(name);
  };

  /** Through the air, to just beyond the near edge of a ledge. */
  readonly steerTo = async (name: string): Promise<void> => {
    const { find, hero, until } = this.player;
    const ledge = find(name);
    const direction = this._directionOf(ledge);
    await this.player.walk(
      sideOf(direction),
      edgeOf(this._eyes.boxOf(ledge), -direction) + 25 * direction,
    );
    const stands = () =>
      this._eyes.isOn(ledge) && hero.getComponent(RigidBody)!.linearVelocity.y === 0;
    await until(stands, `he lands on ${name}`, 4);
  };

  /** For `when`: something with a beat has just come on, or has just gone off. */
  readonly begins = (name: string): Cue => this._justAfter(name, () => 0);
  readonly ends = (name: string): Cue => this._justAfter(name, (beat) => beat.on);

  private _justAfter(name: string, moment: (beat: Beat) => number): Cue {
    const beat = this.player.find(name).components.find((part) => part instanceof Beat)!;
    return () => beat.sinceOn >= moment(beat) && beat.sinceOn < moment(beat) + 0.3;
  }

  protected _ground(): Promise<Node> {
    return this._await('ground', () => this._eyes.ground());
  }

  protected _directionOf(thing: Node): Direction {
    return this._eyes.middleOf(thing) > this.player.hero.x ? 1 : -1;
  }

  protected async _goTo(place: () => number): Promise<void> {
    const { hero, walk } = this.player;
    const way = place() - hero.x;
    if (Math.abs(way) > 4) await walk(sideOf(way), () => (place() - hero.x) * Math.sign(way) < 2);
  }

  /** Waits until `plan` gives something, and gives that. */
  protected async _await<Plan>(words: string, plan: () => Plan | false | undefined): Promise<Plan> {
    const { now, wait, isOver } = this.player;
    for (const end = now() + PATIENCE; now() < end && !isOver(); await wait(THOUGHT)) {
      const found = plan();
      if (found) return found;
    }
    throw new Error(`From ${this._eyes.whereabouts} he finds no ${words}.`);
  }

  protected _checkOn(ledge: Node): void {
    if (this._eyes.isOn(ledge) || this.player.isOver()) return;
    throw new Error(`He has missed ${ledge.name}, and is at ${this._eyes.whereabouts}.`);
  }
}
