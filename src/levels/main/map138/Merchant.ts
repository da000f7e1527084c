import {
  type Action,
  all,
  call,
  delay,
  meanwhile,
  type Node,
  on,
  put,
  rotateTo,
  Sprite,
  seq,
} from '@/engine';
import { appear, figureOf, hopTo, play, vanish } from '@/level/kit';

/** Degrees between the knife and his arm: as he shows it off, and as it comes down. */
const GRIP = { shown: 118, chopping: 65 };
const SPINS = 1080;

/** The knife seller, and all that he does with his knife. */
export class Merchant {
  private readonly _hand: Node;

  constructor(
    readonly node: Node,
    private readonly _knife: Node,
  ) {
    this._hand = figureOf(node)!.getAttachedNode('chegngan2');
    _knife.parent = this._hand;
    _knife.angle = GRIP.shown;
  }

  /** Half a second until the knife is down. */
  swing(): Action {
    const wrist = on(
      this._knife,
      rotateTo(0.3, GRIP.chopping),
      delay(0.25),
      rotateTo(0.2, GRIP.shown),
    );
    return seq(play(this.node, 'bangqiu_tou', 'idle'), meanwhile(wrist), delay(0.5));
  }

  show(look: 'knifeFlat' | 'knifeBroken'): Action {
    return call(() => (this._knife.getComponent(Sprite)!.path = `2d/map138/${look}`));
  }

  /** The blade flies off, and sticks where its twin waits. */
  loseBlade(blade: Node, stuck: Node): Action {
    return seq(
      this.show('knifeBroken'),
      call(() => (blade.worldPosition = this._knife.worldPosition)),
      appear(blade),
      hopTo(blade, stuck.parent!, { ...stuck.position, seconds: 0.5, height: 100, angle: SPINS }),
      vanish(blade),
      appear(stuck),
      play(this.node, 'dismayed'),
    );
  }

  /** He holds still while the knife flies at somebody and comes back. */
  throwAt(victim: Node, struck: Action): Action {
    const { _knife: knife } = this;
    const flight = { seconds: 0.5, height: 0, bTurnsAlong: true };
    const pace = (timeScale: number) => call(() => (figureOf(this.node)!.timeScale = timeScale));
    return seq(
      play(this.node, 'bangqiu_tou'),
      delay(0.5),
      pace(0),
      hopTo(knife, victim, { ...flight, y: victim.height, angle: SPINS }),
      all(struck, hopTo(knife, this._hand, { ...flight, angle: SPINS + GRIP.shown })),
      on(knife, put({ angle: GRIP.shown })),
      pace(1),
      play(this.node, 'idle'),
    );
  }
}
