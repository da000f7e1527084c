/*
 * Runs a day and night in an endless loop that starts on load, and loses the level when the hero
 * is seen by the ghosts. The loop switches bNight and has the ghosts gather or leave; the touch
 * handler switches bTouchedRole. Every frame of the night update weighs both, so the loop never
 * ends the level itself. After bEnd is set, neither touch nor check does anything more.
 */
import { type Action, call, delay, fadeTo, forever, later, meanwhile, on, seq } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { cutScene, knockDown, lose } from '@/level/kit';
import { Dark } from '@/level/kit/dark';
import { Ghosts } from './Ghosts';

/** Seconds of the day, of the night, and of each twilight between them. */
const CYCLE = { day: 2, night: 2, twilight: 1 };
const SCARE_SOUND = 146;
/** Opacity of the hero under a finger. */
const HIDDEN = 130;

/** 走夜路要小心. At nightfall ghosts come to the path, and only a finger on the hero hides him from them. */
export class map060 extends mapBase {
  nodeNight = bind();
  nodeBlack = bind(Dark);
  nodeWarnLeft = bind();
  nodeWarnRight = bind();
  nodeMonsters = bind(Ghosts);
  nodeShelter = bind();

  bNight = false;
  bTouchedRole = false;
  bEnd = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeShelter.parent = this.nodeRole;
    this.controls.refuseWhile(() => this.bTouchedRole);
    registerTouchHandler(this.nodeRole, this.onTouchRole, this);
    cutScene(this, forever(this._dayAndNight()));
  }

  private _dayAndNight(): Action {
    const { day, night, twilight } = CYCLE;
    const ghosts = this.nodeMonsters;
    // The place is looked up when the night begins, as the step is built late: whoever is off the
    // path then gets no ghosts that night.
    return seq(
      delay(day),
      call(() => this.nodeBlack.fall(twilight)),
      on(this.nodeNight, fadeTo(twilight, 255)),
      call(() => void (this.bNight = true)),
      later(() => (this._isOnThePath() ? meanwhile(ghosts.gather(this.nodeRole)) : null)),
      delay(night),
      call(() => void (this.bNight = false)),
      later(() => (ghosts.areOut ? meanwhile(ghosts.leave()) : null)),
      call(() => this.nodeBlack.lift(twilight)),
      on(this.nodeNight, fadeTo(twilight, 0)),
    );
  }

  private _isOnThePath(): boolean {
    const { nodeWarnLeft: left, nodeWarnRight: right, nodeRole: hero } = this;
    // Half a width is added on both sides: signs 60 wide at -100 and 200 make a path from -130 to
    // 230, ends included.
    return hero.x >= left.x - left.width / 2 && hero.x <= right.x + right.width / 2;
  }

  onTouchRole(event: EventTouchEx): void {
    // Whatever is neither a start nor a move counts as letting go. After the end a lifted finger
    // must not drop the pose of the faint.
    if (event.name !== 'moved' && !this.bEnd) this._shelter(event.name === 'began');
  }

  private _shelter(bHeld: boolean): void {
    this.bTouchedRole = this.nodeShelter.active = bHeld;
    this._role.spineRef.opacity = bHeld ? HIDDEN : 255;
    if (!bHeld) {
      this._role.dropPose();
      return;
    }
    this.controls.releaseAll();
    this._role.holdPose('wuerduo');
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.bNight) this.checkGame();
  }

  checkGame(): void {
    if (this.bEnd || !this.nodeMonsters.areOut || this.bTouchedRole) return;
    // Set first, or the next frame would start the defeat again.
    this.bEnd = true;
    this.cancelUserControl();
    this.nodeMonsters.scare('没人捂着，看见你啦！');
    const faint = knockDown(this.nodeRole, { pop: false, sound: SCARE_SOUND, timeScale: 0.5 });
    cutScene(this, faint, lose(3));
  }
}
