import {
  call,
  delay,
  easeIn,
  fadeTo,
  forever,
  hide,
  type Label,
  moveBy,
  type Node,
  put,
  RigidBody,
  scaleTo,
  seq,
  type Vec2,
} from '@/engine';
import { ComponentBase, type EventTouchEx, registerTouchHandler, StageType } from '@/framework';
import { GameHero } from '@/level/hero/GameHero';
import { showLevelTip } from '@/level/showLevelTip';
import type { ClimbingRun } from '@/player/progress/mgrStageIWanner';
import { stages } from '@/player/progress/stages';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { Foothold } from './Foothold';
import { GameHero1 } from './GameHero1';

const MORE_VIDEO = 'video_vStageIWannerTransferAddDialog';
const MORE_DIALOG = 'vStageIWannerTransferAddDialog';
/** Seconds in which the screen goes dark, when there is something to darken it. */
const DARKEN = 0.3;
/** Seconds of a way through a portal. */
const PASS = 0.5;
const ENTER_DEPTH = 150;
const COME_DEPTH = 230;

/** Lets a climber mark a place, and come back to it a few times in a run. */
export class GameTransfer extends ComponentBase {
  nodeRole: Node | null = null;
  /** Stands at the marked place. */
  nodeTeleporter: Node | null = null;
  nodeBtnSet: Node | null = null;
  nodeBtnTransfer: Node | null = null;
  labelTransferCount: Label | null = null;
  /** The portals in and out: "sprite1" and "sprite2" take turns, the hero passes through "nodeMask/roleParent". */
  nodeEnter: Node | null = null;
  nodeCome: Node | null = null;

  bTransfering = false;
  /** The hero can't be moved now. */
  bLockRole = false;
  /** The camera stays where it is while he sinks. */
  bLockCamera = false;
  nodeMask: Node | null = null;
  /** The hero's usual parent. */
  _orgParent: Node | null = null;
  private _foothold: Foothold | null = null;

  override onLoad(): void {
    super.onLoad();
    for (const portal of [this.nodeEnter!, this.nodeCome!]) flicker(portal);
    this._orgParent = this.nodeRole!.parent;
    this._foothold = this.nodeRole!.addComponent(Foothold);
    this.nodeTeleporter!.active = false;
    const { teleporter } = runOfNow();
    if (teleporter) this.setTeleporter(teleporter);
    this._showCount();
    registerTouchHandler(this.nodeBtnSet, this.onTouchBtnSet, this);
    registerTouchHandler(this.nodeBtnTransfer, this.onTouchBtnTransfer, this);
  }

  /** A black sheet over the whole screen, behind which the way is hidden. */
  setNodeMask(nodeMask: Node): void {
    this.nodeMask = nodeMask;
  }

  onTouchBtnSet(event: EventTouchEx): void {
    squeeze(this.nodeBtnSet!, event);
    if (!event.isClick()) return;
    // On his way he is somewhere below the ground.
    if (this.bTransfering) showLevelTip('正在传送中...');
    else this.setTeleporter(this._foothold!.place);
  }

  onTouchBtnTransfer(event: EventTouchEx): void {
    squeeze(this.nodeBtnTransfer!, event);
    if (event.isClick()) this.transferToTeleporter();
  }

  setTeleporter(position: Vec2): void {
    runOfNow().teleporter = position;
    this.nodeTeleporter!.worldPosition = position;
    this.nodeTeleporter!.active = true;
  }

  transferToTeleporter(): void {
    if (this.bTransfering) showLevelTip('正在传送中...');
    else if (!this.nodeTeleporter!.active) showLevelTip('没有设置传送点');
    else if (runOfNow().transferCount <= 0) this._offerMore();
    else this._transfer();
  }

  private _offerMore(): void {
    if (!mgrAd.preCheckCanTriggerAdEvent(MORE_VIDEO)) {
      showLevelTip('传送次数不足');
      return;
    }
    mgrDirector.openDialog(MORE_DIALOG, { fOnTransferAddSuc: () => this._showCount() });
  }

  private _showCount(): void {
    if (this.labelTransferCount) {
      this.labelTransferCount.text = String(runOfNow().transferCount);
    }
  }

  // --- the way

  private _transfer(): void {
    runOfNow().transferCount--;
    this._showCount();
    this.bTransfering = true;
    this.bLockRole = true;
    this.bLockCamera = true;
    this._holdHero();
    this._openEntrance();
    const dark = this.nodeMask ? DARKEN : 0;
    this.nodeRole!.runAction(
      seq(
        delay(0.1),
        call(() => this._hangIn(this.nodeEnter!)),
        call(() => this._darken()),
        moveBy(PASS, 0, -ENTER_DEPTH).ease(easeIn(1.5)),
        delay(dark),
        call(() => this._appear()),
        delay(PASS - dark),
        call(() => this._brighten()),
        delay(dark),
        moveBy(PASS, 0, -COME_DEPTH).ease(easeIn(1.5)),
        call(() => this._arrive()),
      ),
    );
  }

  /** He touches nothing on his way, be it a trap below the ground, and takes neither speed nor a jump along. */
  private _holdHero(): void {
    const hero = this.nodeRole!.getComponent(GameHero);
    hero?.leftEnd();
    hero?.rightEnd();
    hero?.setSpeed({ x: 0, y: 0 });
    if (hero instanceof GameHero1) hero.dropCharge();
    this.nodeRole!.getComponent(RigidBody)!.enabled = false;
  }

  private _openEntrance(): void {
    const { x, y } = this.nodeRole!.worldPosition;
    const portal = this.nodeEnter!;
    portal.worldPosition = { x, y: y - 50 };
    portal.scale = 0;
    portal.active = true;
    portal.runAction(scaleTo(0.1, 1));
  }

  /** Only what lies above the portal's edge is seen of him; his own position still means the same place. */
  private _hangIn(portal: Node): void {
    const inside = portal.find('roleParent')!;
    inside.worldPosition = this._orgParent!.worldPosition;
    this.nodeRole!.parent = inside;
  }

  private _appear(): void {
    const { x, y } = this.nodeTeleporter!.worldPosition;
    const portal = this.nodeCome!;
    portal.worldPosition = { x, y: y + 220 };
    portal.scale = 1;
    portal.active = true;
    this._hangIn(portal);
    this.nodeRole!.worldPosition = { x, y: y + 240 };
    this.nodeEnter!.active = false;
    this.bLockCamera = false;
  }

  private _arrive(): void {
    const role = this.nodeRole!;
    const place = role.worldPosition;
    this.nodeCome!.runAction(seq(scaleTo(0.1, 0), hide()));
    role.parent = this._orgParent;
    role.worldPosition = place;
    role.getComponent(RigidBody)!.enabled = true;
    this.bTransfering = false;
    this.bLockRole = false;
  }

  private _darken(): void {
    const mask = this.nodeMask;
    if (!mask) return;
    mask.opacity = 0;
    mask.active = true;
    mask.runAction(seq(delay(PASS), fadeTo(DARKEN, 255)));
  }

  private _brighten(): void {
    this.nodeMask?.runAction(seq(fadeTo(DARKEN, 0), hide()));
  }
}

function runOfNow(): ClimbingRun {
  const climbing = stages[StageType.iwanner];
  return climbing.tempStageInfo ?? climbing.resetTempStageInfo();
}

function flicker(portal: Node): void {
  const [one, other] = ['sprite1', 'sprite2'].map((name) => portal.getChildByName(name)!);
  const turn = (first: number, second: number) =>
    seq(put({ opacity: first }), delay(0.1), put({ opacity: second }), delay(0.1));
  one.runAction(forever(turn(255, 0)));
  other.runAction(forever(turn(0, 255)));
  portal.active = false;
}

function squeeze(button: Node, event: EventTouchEx): void {
  if (event.name === 'began') button.runAction(scaleTo(0.1, 0.9));
  else if (event.name !== 'moved') button.runAction(scaleTo(0.1, 1));
}
