/*
 * Completes the world chooser for the main line, with a way to the mirror stages and a secret
 * stage behind a locked door. A touch on the key starts a chain: it flies to the lock, the lock
 * fades, the door opens and the stage is entered. If the player turns back, the chain is undone so
 * that it can be started again.
 */
import { call, delay, fadeTo, scaleTo, seq } from '@/engine';
import {
  bind,
  type EventTouchEx,
  registerTouchHandler,
  StageType,
  unregisterTouchHandler,
} from '@/framework';
import { GameDoor } from '@/level/components/GameDoor';
import { flyTo } from '@/level/motion/flight';
import { KINDS, openChooser, playStage } from '@/player/progress/kinds';
import { mgrStage } from '@/player/progress/mgrStage';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrTip } from '@/shell/tips/mgrTip';
import { WorldChooser } from './WorldChooser';

/** Behind the locked door at the edge of the picture. */
const SECRET_STAGE = 999;

/** Stages of the main line. */
export class vStageChooseDialog extends WorldChooser {
  nodeDoorLock = bind();
  nodeDoorSpine = bind(GameDoor);
  nodeKey = bind();

  protected override readonly kind = StageType.normal;

  /** Where and how large the key lies. */
  private _keyAtRest = { x: 0, y: 0, scale: 1 };

  override _getResourceName(): string {
    return 'dialog/vStageChooseDialog';
  }

  override buildUi(): void {
    super.buildUi();
    const { x, y, scale } = this.nodeKey;
    // Taken before the key can be touched, because the flight changes all three values.
    this._keyAtRest = { x, y, scale };
    registerTouchHandler(this.nodeKey, this.onTouchKey, this);
    mgrStage.tryAlertStageMirrorUnlockDialog(() => this.closeDialog());
  }

  override onTouchButtonStage(event: EventTouchEx): void {
    if (event.isClick()) mgrTip.showMsgTip('当前即是普通关卡哦~');
  }

  override onTouchButtonStageMirror(event: EventTouchEx): void {
    if (!event.isClick()) return;
    // Unlocked, the mirror chooser replaces this one. Locked, a dialog offers to unlock it if a
    // video can be had, and this chooser closes only through the callback; otherwise a tip is all
    // that appears.
    if (mgrStage.isStageTypeUnlocked(StageType.mirror)) {
      openChooser(StageType.mirror);
      this.closeDialog();
    } else if (mgrAd.preCheckAdNoCd(KINDS[StageType.mirror].unlockVideo)) {
      mgrDirector.openDialog('vStageSpecialUnlockDialog', {
        stageType: StageType.mirror,
        unlockCallback: () => this.closeDialog(),
      });
    } else mgrTip.showMsgTip('镜像关卡暂时无法解锁，稍后再来吧~');
  }

  /** Tapped or pulled, the key flies into the lock, and the door behind it opens. */
  onTouchKey(event: EventTouchEx): void {
    if (event.name === 'began' || event.name === 'moved') return;
    // A second touch during the flight would start the chain twice. The handler comes back when
    // the player turns back.
    unregisterTouchHandler(this.nodeKey);
    this.nodeTouchMask!.active = true;
    this.nodeKey.runAction(
      seq(
        flyTo(this.nodeDoorLock, { lift: 200, seconds: [0.6, 0.6] }),
        scaleTo(0.2, 0),
        call(() => this._openDoor()),
      ),
    );
  }

  /** The door is locked again, and the key lies where it was. */
  override onMsgWarpSceneAbandoned(): void {
    super.onMsgWarpSceneAbandoned();
    // The player may have turned back from an ordinary stage. Then the key still has its handler,
    // and there is nothing to undo.
    if (!this.nodeDoorSpine.bOpened) return;
    this.nodeDoorSpine.doClose();
    this.nodeDoorLock.opacity = 255;
    Object.assign(this.nodeKey, this._keyAtRest);
    registerTouchHandler(this.nodeKey, this.onTouchKey, this);
  }

  private _openDoor(): void {
    this.nodeDoorLock.runAction(fadeTo(0.2, 0));
    const open = call(() => this.nodeDoorSpine.doOpen());
    const enter = call(() => playStage(StageType.normal, SECRET_STAGE));
    // The door opens when the lock has faded, and the stage follows 0.3 seconds later. Calling
    // playStage directly takes no energy here and leaves the current stage id alone.
    this.runAction(seq(delay(0.2), open, delay(0.3), enter));
  }
}
