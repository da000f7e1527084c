import {
  type Action,
  call,
  delay,
  fadeTo,
  forever,
  later,
  meanwhile,
  type Node,
  on,
  seq,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDragBody } from '@/level/components/GameDragBody';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, knockDown, lose, overlaps, remark } from '@/level/kit';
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
    registerTouchHandler(this.nodeRole, this.onTouchRole, this);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.dragBodyEnd]]: this.onMsgDragBodyEnd });
    cutScene(this, forever(this._dayAndNight()));
  }

  private _dayAndNight(): Action {
    const { day, night, twilight } = CYCLE;
    const ghosts = this.nodeMonsters;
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
    return hero.x >= left.x - left.width / 2 && hero.x <= right.x + right.width / 2;
  }

  /** From now on he can hide behind that crate, for all the good it does. */
  onMsgDragBodyEnd({ node: crate }: { node: Node }): void {
    crate.zIndex = 1;
  }

  onTouchRole(event: EventTouchEx): void {
    if (event.name !== 'moved' && !this.bEnd) this._shelter(event.name === 'began');
  }

  override leftBegin(): void {
    if (this._mayMove()) super.leftBegin();
  }

  override rightBegin(): void {
    if (this._mayMove()) super.rightBegin();
  }

  override jump(): void {
    if (this._mayMove()) super.jump();
  }

  /** Under the finger he stays where he is, and says why. */
  private _mayMove(): boolean {
    if (this.bTouchedRole) remark(this.nodeRole, '捂着我可走不了');
    return !this.bTouchedRole;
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
    const hero = this.nodeRole;
    const crates = this.getComponentsInChildren(GameDragBody);
    const isBehindCrate = crates.some(({ node }) => node.zIndex > 0 && overlaps(node, hero));
    this.bEnd = true;
    this.cancelUserControl();
    this.nodeMonsters.scare(isBehindCrate ? '箱子可挡不住鬼！' : '没人捂着，看见你啦！');
    cutScene(this, knockDown(hero, { pop: false, sound: SCARE_SOUND, timeScale: 0.5 }), lose(3));
  }
}
