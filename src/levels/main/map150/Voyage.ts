import {
  type Action,
  all,
  backOut,
  Component,
  call,
  delay,
  meanwhile,
  type Node,
  on,
  put,
  seq,
  tweenTo,
  until,
} from '@/engine';
import { levelOf } from '@/level/bases/levelOf';
import { appear, face, freeHero, lockHero, seat, sound, splash, unseat, vanish } from '@/level/kit';
import { BOAT } from './layout';

const SPLASH_SOUND = 127;
/** px/s */
const SPEED = 100;
/** x of the boat: back at the near bank, where the open water begins, at the far bank. */
const COURSE = { home: 200, open: 400, across: 750 };
/** Where he stands in the boat while it sails: behind the mast, and down in the hull. */
export const PLACE = { x: -45, y: BOAT.deck - 15 };

/** The boat, and what it meets on the river. */
export class Voyage extends Component {
  sailSlack: Node = null!;
  sailFull: Node = null!;
  wave: Node = null!;
  /** Across its front. */
  rail: Node = null!;

  _bShipRady = false;
  /** From boarding to the end of the trip. */
  _bStart = false;
  /** 1 out, -1 back, 0 at rest. */
  horizontal = 0;

  get isAcross(): boolean {
    return this.node.x > COURSE.across;
  }

  /** It comes down from the sky. */
  launch(): Action {
    return seq(
      appear(this.node),
      on(this.node, tweenTo(1, { y: BOAT.y })),
      call(() => {
        this._bShipRady = true;
        splash(this.node);
      }),
    );
  }

  setSail(bFull: boolean): void {
    this.sailFull.active = bFull && this._bShipRady;
    this.sailSlack.active = !this.sailFull.active;
  }

  /** He sails until he is at either bank. Only a steady wind gets him past the wave; `outThere` begins with that. */
  trip(hero: Node, bSteady: boolean, setOff: Action = seq(), outThere: Action = seq()): Action {
    const { node } = this;
    const camera = levelOf(node).getCameraNode();
    const head = (way: number) => call(() => (this.horizontal = way));
    this._bStart = true;
    return seq(
      lockHero(),
      face(hero, 'right'),
      all(
        seat(hero, node, { ...PLACE, height: 20, pose: bSteady ? 'idle' : 'banzhuan_idle' }),
        on(camera, tweenTo(1, { x: node.x + PLACE.x }).ease(backOut)),
      ),
      delay(0.3),
      setOff,
      head(1),
      until(() => node.x > COURSE.open),
      meanwhile(outThere),
      meanwhile(this.playHaiLang(bSteady)),
      delay(1.5),
      head(-1),
      ...(bSteady ? [delay(0.5), head(1), vanish(this.rail)] : []),
      until(() => this.isAcross || node.x < COURSE.home),
      head(0),
      unseat(hero, { y: BOAT.y + BOAT.deck, height: 20 }),
      freeHero(),
      call(() => (this._bStart = false)),
    );
  }

  playHaiLang(bSteady: boolean): Action {
    const { wave } = this;
    const [seconds, x, end] = bSteady ? [0, 650, 500] : [3, 300, 250];
    return seq(
      appear(wave),
      sound(SPLASH_SOUND),
      on(
        wave,
        put({ x: 800, y: -210, scaleY: 0 }),
        tweenTo(0.5, { x: 750, y: -140, scaleY: 1 }),
        tweenTo(1, { x: 650 }),
        tweenTo(seconds, { x }),
        tweenTo(0.5, { x: end, y: -210, scaleY: 0 }),
      ),
      vanish(wave),
    );
  }

  override update(dt: number): void {
    if (this.horizontal === 0) return;
    this.node.x += this.horizontal * SPEED * dt;
    levelOf(this.node).getCameraNode().x = this.node.x + PLACE.x;
  }
}
