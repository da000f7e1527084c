/*
 * Spots leftovers by comparing two counts of what is alive in the game. The constructor hooks
 * timer starts and event subscriptions to keep a stack for each, then takes the first count;
 * newcomers counts again and gives what the first count lacks. The census must therefore be made
 * before the scene under watch comes in, and end() must follow, since the timer hook sits on a
 * prototype that all timers share.
 */
import { app, type Collider, Emitter, physics } from '@/engine';
import { Timer } from '@/framework';
import { nameOf } from '@/play/aim';
import type { Game } from '@/play/newGame';
import { mgrSound } from '@/shell/sound/mgrSound';

/** Managers may wait for things of their own, whatever scene has set them going. */
const OF_MANAGERS = /^src\/(shell|portal|sdk)\/|\/mgr/;

/** The first place of a stack that lies in the game, above its platform. */
export const placeIn = ({ stack = '' }: Error) =>
  stack.match(/src\/(?!engine|framework|dev)[\w./]+:\d+/)?.[0] ??
  stack.match(/src\/[\w./]+:\d+/)?.[0] ??
  '';

/** Finds the timers, listeners, bodies and looping sounds that have come to life since it began. */
export class Census {
  private readonly _births = new Map<object, Error>();
  /**
   * Read before the constructor puts its wrapper there. Were two censuses to overlap, the later
   * one would keep the earlier one's wrapper here, so they would have to end in reverse order.
   */
  private readonly _begin = Timer.prototype._begin;
  private readonly _before: Map<unknown, string>;

  constructor(private readonly _game: Game) {
    const { _births, _begin } = this;
    Timer.prototype._begin = function (this: Timer) {
      _births.set(this, new Error());
      return _begin.call(this);
    };
    app.events.on = (message, listener, owner) => {
      _births.set(listener, new Error());
      Emitter.prototype.on.call(app.events, message, listener, owner);
    };
    this._before = this._count();
  }

  end(): void {
    Timer.prototype._begin = this._begin;
    // The hook is an own property that hides the prototype's method, so deleting it uncovers that
    // method again.
    Reflect.deleteProperty(app.events, 'on');
  }

  /** Words for each. */
  get newcomers(): string[] {
    return [...this._count()]
      .filter(([thing]) => !this._before.has(thing))
      .map(([, words]) => words);
  }

  private _count(): Map<unknown, string> {
    const all = new Map<unknown, string>();
    for (const [timer, birth] of this._births) {
      // Births are never removed, so timers that have stopped since are sifted out here.
      if (!(timer instanceof Timer && timer.isRunning())) continue;
      if (!OF_MANAGERS.test(placeIn(birth))) all.set(timer, `a timer of ${placeIn(birth)}`);
    }
    const listeners: Map<string, { listener: object }[]> = Reflect.get(app.events, '_events');
    for (const [message, entries] of listeners) {
      for (const entry of entries) {
        const birth = this._births.get(entry.listener);
        all.set(entry, `a listener of ${message}${birth ? ` (${placeIn(birth)})` : ''}`);
      }
    }
    for (let body = physics.world.getBodyList(); body; body = body.getNext()) {
      const collider = body.getFixtureList()?.getUserData() as Collider | undefined;
      all.set(body, collider ? `the body of ${nameOf(collider.node)}` : 'a body');
    }
    const music = mgrSound.getPlayingMusicSoundId();
    for (const player of this._game.players) {
      // Without current music this is falsy, and any looping player counts.
      const isMusic = music && player.clip?.path === mgrSound.getUrl(music);
      if (player.playing && player.loop && !isMusic)
        all.set(player, `the sound ${player.clip?.path}`);
    }
    return all;
  }
}
