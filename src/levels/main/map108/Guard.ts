import { type Action, jumpTo, later, meanwhile, type Node, on } from '@/engine';
import {
  type CutScene,
  cutScene,
  GROUND_Y,
  hush,
  play,
  say,
  sound,
  vanish,
  walkTo,
  warn,
} from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { putOnShoes, type ShoeKind } from './shoes';

/** px/s */
const WALKING = 200;
const RUNNING = 1000;
const LEAP = { seconds: 0.5, height: 500, sound: 121 };

/** Beyond the left edge of the screen. */
const away = () => -mgrDirector.width / 2 - 200;

/** The monster that guards the way. It does one thing at a time. */
export class Guard {
  /** It has been alerted, or its shoes have carried it off. */
  _bMonsterAction = false;
  bPower = false;

  private _doing: CutScene | null = null;

  constructor(readonly node: Node) {}

  /** Drops what it was doing for these steps. */
  act(...steps: Action[]): void {
    this._doing?.stop();
    this._doing = cutScene(this.node.parent!, ...steps);
  }

  /** It takes notice, and then walks at the hero if it `dares`. */
  alert(mark: Node, dares: () => boolean): void {
    if (this._bMonsterAction) return;
    this._bMonsterAction = true;
    this.act(
      hush(this.node),
      play(this.node, 'idle2'),
      warn(mark),
      later(() => (dares() ? this._leave(WALKING) : [])),
    );
  }

  wearMonsterShoe(kind: ShoeKind): void {
    putOnShoes(this.node, kind);
    this.bPower = kind === 'Power';
    if (this.bPower) return;
    this._bMonsterAction = true;
    const flight = kind === 'Speed' ? this._leave(RUNNING) : this._leapAway();
    this.act(meanwhile(say(this.node, '哎哎哎，停不下来——')), ...flight);
  }

  private _leave(speed: number): Action[] {
    return [walkTo(this.node, away(), { speed }), vanish(this.node)];
  }

  private _leapAway(): Action[] {
    const { node } = this;
    return [
      sound(LEAP.sound),
      play(node, 'idle2'),
      on(node, jumpTo(LEAP.seconds, away(), GROUND_Y, LEAP.height)),
      vanish(node),
    ];
  }
}
