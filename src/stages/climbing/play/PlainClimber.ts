import type { Node } from '@/engine';
import { Tools } from '@/framework';
import { GameHero } from '@/level/hero/GameHero';
import { GRIP, Patrol, Slippery } from '../kit';
import { BRINK, Climber, type Cue, edgeOf, SPARE, sideOf } from './Climber';
import { apexOf, heightAt, timesAt } from './flight';
import { DELAYS, HALF_WIDTH, type Path } from './Lookout';

/** px/s */
const WALK = 200;
const JUMP = 550;
/** Pixels beyond the near edge at which he means to land. */
const AIM = 55;

interface Leap {
  when?: Cue;
  /** Seconds after which he jumps a second time. */
  again?: number;
  /** px/s that the wind adds. */
  wind?: number;
}

/** Plays a hero who is steered in the air. */
export class PlainClimber extends Climber<Leap> {
  protected async _jumpOnto(ledge: Node, how: Leap = {}): Promise<void> {
    const { hero } = this.player;
    const eyes = this._eyes;
    const direction = this._directionOf(ledge);
    const speed = WALK + (how.wind ?? 0);
    const ground = await this._ground();
    await this._stepTo(ground, () => this._takeOff(ground, ledge, how) + this._slack * direction);

    const hazards = eyes.hazards();
    /** The way to the near edge and the time in the air, for a jump in so many seconds. */
    const survey = (delay: number) => {
      const [now, then] = [eyes.boxOf(ground), eyes.boxOf(ground, delay)];
      const target = eyes.boxOf(ledge, delay + 0.85);
      const x = hero.x - this._slack * direction + then.left - now.left;
      const rise = target.top - then.top;
      return {
        way: (edgeOf(target, -direction) - x) * direction,
        rise,
        ...airTime(rise, how.again),
      };
    };
    const seconds = await this._await(`jump onto ${ledge.name}`, () => {
      if (how.when && !how.when()) return false;
      const tries = DELAYS.map(survey);
      if (tries.some(({ way, rise, apex, down }) => rise + SPARE > apex || way > speed * down - 5))
        return false;
      const { way, down } = tries[1];
      const seconds = Math.min(down, (way + Math.min(AIM, ledge.width / 2)) / speed);
      return (
        eyes.isClear(hazards, this._path(direction * speed, seconds, how.again), down) && seconds
      );
    });
    await this._leap(direction, seconds, how.again);
  }

  /** Leaps from one x to another on the same ground, over whatever is between them. They are counted from a thing. */
  readonly over = async (name: string, from = -115, to = 115, again?: number): Promise<void> => {
    const thing = this.player.find(name);
    const x = this._eyes.middleOf(thing);
    const direction = Math.sign(to - from);
    await this._goTo(() => x + from + this._slack * direction);
    const seconds = Math.abs(to - from) / WALK;
    const hazards = this._eyes.hazards();
    const path = this._path(direction * WALK, seconds, again, true);
    await this._await(`leap over ${name}`, () => this._eyes.isClear(hazards, path, seconds));
    await this._leap(direction, seconds, again);
  };

  /** Walks through what comes and goes, when it has gone. */
  readonly dash = async (name: string, from: number, to: number): Promise<void> => {
    await this.walkTo(name, from + this._slack);
    const { x, y } = this.player.hero;
    const hazards = this._eyes.hazards();
    const path: Path = (time) => ({ x: x + WALK * time, y });
    await this._await(`way past ${name}`, () =>
      this._eyes.isClear(hazards, path, (to - from) / WALK),
    );
    await this.walkTo(name, to);
  };

  /** Leaps over what comes at him from the right, once it is so near. */
  readonly dodge = async (thing: Node, distance: number): Promise<void> => {
    const { until, hero } = this.player;
    await until(
      () => this._eyes.middleOf(thing) - hero.x < distance - this._slack,
      `${thing.name} comes`,
    );
    await this._leap(1, timesAt(JUMP, 0).down);
  };

  /** Jumps on the spot at the right edge of his ledge, or in front of a thing, and lets what follows pass. */
  readonly feint = async (name?: string, offset = 0): Promise<void> => {
    const { jump, wait } = this.player;
    const ground = await this._ground();
    if (name) await this.walkTo(name, offset);
    else await this._goTo(() => this._eyes.boxOf(ground).right - BRINK);
    await jump();
    await wait(2.6);
  };

  /** At the edge, or so far back that he is above the ledge before he gets to it. */
  private _takeOff(ground: Node, ledge: Node, { again }: Leap): number {
    const direction = this._directionOf(ledge);
    const [from, to] = [this._eyes.boxOf(ground), this._eyes.boxOf(ledge)];
    if (ledge.getComponent(Patrol) || ground.getComponent(Patrol))
      return edgeOf(from, direction) - BRINK * direction;
    const runUp = WALK * airTime(to.top - from.top, again).up + HALF_WIDTH + SPARE + 5;
    return Tools.clampf(
      edgeOf(to, -direction) - runUp * direction,
      from.left + BRINK,
      from.right - BRINK,
    );
  }

  /** On ice he lets go early, and waits until he has stopped. */
  private async _stepTo(ground: Node, place: () => number): Promise<void> {
    if (!ground.getComponent(Slippery)) return this._goTo(place);
    const { hero, wait } = this.player;
    await wait(WALK / GRIP);
    const way = place() - hero.x;
    const slide = Math.sign(way) * Math.min(Math.abs(way) / 2, (WALK * WALK) / (2 * GRIP));
    await this._goTo(() => place() - slide);
    await wait(WALK / GRIP);
  }

  private _path(speed: number, seconds: number, again?: number, onSameGround = false): Path {
    const { x, y } = this.player.hero;
    return (time) => {
      const first = Math.min(time, again ?? time);
      const height = heightAt(JUMP, first) + heightAt(JUMP, time - first);
      return {
        x: x + speed * Math.min(time, seconds),
        y: y + (onSameGround ? Math.max(0, height - SPARE) : height),
      };
    };
  }

  private async _leap(direction: number, seconds: number, again?: number): Promise<void> {
    const { hero, leap, jump, until, wait, landed } = this.player;
    const second = async () => {
      await until(() => hero.getComponent(GameHero)!.jumpCount > 0, 'he has taken off');
      await wait(again!);
      await jump();
    };
    await Promise.all([leap(sideOf(direction), seconds), again && second()]);
    await landed();
  }
}

/** Of one jump, or of two, onto something so much higher. */
function airTime(rise: number, again = 0) {
  const start = heightAt(JUMP, again);
  const { up, down } = timesAt(JUMP, rise - start);
  return {
    up: rise > start ? again + up : timesAt(JUMP, rise).up,
    down: again + down,
    apex: start + apexOf(JUMP),
  };
}
