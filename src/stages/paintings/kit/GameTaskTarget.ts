import { call, clone, type Node, ProgressBar, seq, tweenFloat } from '@/engine';
import {
  ComponentBase,
  type EventTouchEx,
  GameModel,
  registerTouchHandler,
  StageType,
} from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { stages } from '@/player/progress/stages';

/** Something to find in a painting, by a tap or by dropping the right thing on it. */
export class GameTaskTarget extends ComponentBase {
  taskId = 1;
  /** Mode of the painting that has this task. */
  gameModel: GameModel = 0;
  /** Template of the mark on what was found: a ring that fills. */
  findedEff: Node | null = null;
  /** Template of what shows the player where to look. */
  tipEff: Node | null = null;

  finded = false;
  _eff: Node | null = null;

  override onLoad(): void {
    super.onLoad();
    if (this.tipEff) this._eff = this._place(this.tipEff, this.node);
    this.stopTipEff();
    // What waits for a prop can't be had for a tap.
    if (this.gameModel === GameModel.DIFFICULTY) return;
    registerTouchHandler(this.node, this.ontouchItem, this);
  }

  ontouchItem(event: EventTouchEx): void {
    if (!event.isClick()) return;
    this.stopTipEff();
    if (this.finded || !this._isWanted()) return;
    const { taskId, gameModel } = this;
    this.finded = true;
    this.playFindefEff(this.node);
    this.sendMsg(GameMsgStrs[GameMsgIds.propFinded], { taskId, gameModel });
  }

  /** Found without a tap: no hint is needed any more. */
  markFinded(): void {
    this.finded = true;
    this.stopTipEff();
    const tip = this._tip;
    if (tip) tip.active = false;
  }

  /** Closes the ring around a node; it stays. */
  playFindefEff(node: Node, callback?: () => void): void {
    if (!this.findedEff) {
      callback?.();
      return;
    }
    const mark = this._place(this.findedEff, node);
    const bar = mark.getComponentInChildren(ProgressBar);
    const fill = tweenFloat(0.3, 0, 1, (progress) => {
      if (bar) bar.progress = progress;
    });
    if (bar) bar.progress = 0;
    const done = call(() => callback?.());
    mark.runAction(seq(fill, done));
  }

  getTip(): void {
    if (this.finded || !this._isWanted()) return;
    const tip = this._tip;
    if (tip) tip.active = true;
    else this.playTipEff();
  }

  playTipEff(): void {
    if (this._eff) this._eff.active = true;
  }

  stopTipEff(): void {
    if (this._eff) this._eff.active = false;
  }

  private get _tip(): Node | null {
    return this.node.getChildByName('tip');
  }

  private _isWanted(): boolean {
    return stages[StageType.pfinder].getCurGameModel() === this.gameModel;
  }

  private _place(template: Node, parent: Node): Node {
    const copy = clone(template);
    copy.transient = true;
    copy.setPosition(0, 0);
    copy.active = true;
    return parent.addChild(copy);
  }
}
