import {
  app,
  backOut,
  delay,
  moveBy,
  on,
  quadIn,
  rotateTo,
  screenToWorld,
  TOUCH_MISSED,
  type Vec2,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { cutScene, Remarks, sound, splash } from '@/level/kit';
import { somethingAnswers } from '@/level/touch/AnswersTry';
import { BED } from './layout';

/** Pixels that the duck dives in the end, and to the side of the door. */
const DIVE = { x: -100, y: -165 };
const PLOP_SOUND = 127;
/** Where the screen ends for a swimmer, to either side. */
const EDGE = 425;
/** Pixels above the surface from which on a finger splashes. */
const RIPPLE = 45;

const AT_THE_EDGE = ['对岸呢？\n前面还是海……', '游不到头啊！\n得换个方向'];
const SPLASHED = ['噗！\n别泼我！', '划水我自己会，\n就是没个岸……'];

/** 漂洋过海 There is no other shore: the exit stands on the sea bed, and the pad that dives lies under the jump pad. */
export class map041 extends mapBase {
  nodeFloats = bind();

  private _bAtEdge = false;
  private _doubts = new Remarks(AT_THE_EDGE);
  private _protests = new Remarks(SPLASHED);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    app.events.on(TOUCH_MISSED, this._dabble, this);
  }

  override onDestroy(): void {
    app.events.off(TOUCH_MISSED, this._dabble, this);
    super.onDestroy();
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._role) return;
    const bAtEdge = Math.abs(this.nodeRole.x) > EDGE;
    if (bAtEdge && !this._bAtEdge) this._doubts.by(this.nodeRole, 1.8);
    this._bAtEdge = bAtEdge;
  }

  /** A finger in the water, where nothing else answers. */
  private _dabble(at: Vec2): void {
    if (somethingAnswers(at) || this.bCelebrated) return;
    const surface = this.nodeFloats;
    const { x, y } = screenToWorld(surface, at);
    const above = y - surface.worldPosition.y;
    if (above > RIPPLE || above < BED - surface.y) return;
    splash(surface, { at: { x, y: surface.worldPosition.y } });
    this._protests.by(this.nodeRole, undefined, { about: surface });
  }

  /** The duck did say how it dives. */
  override celebrateWin(): void {
    super.celebrateWin();
    const duck = this.nodeFloats.getChildByName('duck')!;
    duck.stopAllActions();
    cutScene(
      this,
      delay(0.7),
      sound(PLOP_SOUND),
      on(duck, rotateTo(0.25, 180), moveBy(0.6, DIVE.x, DIVE.y).ease(quadIn), delay(1)),
      on(duck, rotateTo(0.3, 0), moveBy(0.5, 0, -DIVE.y).ease(backOut)),
    );
  }
}
