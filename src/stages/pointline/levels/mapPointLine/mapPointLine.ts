/*
 * Turns a row of the stage table and a drawn map into a playable tangle. Once the resources are
 * there, onResourceLoaded fills the labels, decides whether skipping is offered and calls init,
 * which clones the balls, links them and ends with tieUp. Selecting and swapping come from
 * TangleLevel, to which this class adds a style, animations and a refusal for locked balls. Two
 * buttons work beside the swaps: one moves balls nearer to the solution, the other passes the
 * stage unsolved.
 */
import {
  backOut,
  clone,
  destroySelf,
  easeOut,
  fadeTo,
  Label,
  type Node,
  Sprite,
  scaleTo,
  seq,
} from '@/engine';
import {
  bind,
  type EventTouchEx,
  type PreloadEntry,
  ScleableButton,
  StageType,
  Tools,
} from '@/framework';
import { mgrStagePointLine } from '@/player/progress/mgrStagePointLine';
import { playNextStage } from '@/player/progress/playNextStage';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import type { PointRecord } from '@/shell/debug/mgrDebug';
import { mgrSound } from '@/shell/sound/mgrSound';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { mgrTip } from '@/shell/tips/mgrTip';
import { GameLinePoint } from '@/stages/pointline/kit/GameLinePoint';
import { pictureOf } from '@/stages/pointline/kit/pictureOf';
import { TangleLevel } from '@/stages/pointline/kit/TangleLevel';
import { easierLayoutOf, LAYOUT_FILES, startLayoutOf } from './layouts';
import { picturesOf } from './picturesOf';

const JUMP_VIDEO = 'video_vGamePointLine_jumpStage';
const JUMP_EVENT = 61001;
const SOUND = { swap: 120, refusal: 222 };

/** By map. */
const HELP: Partial<Record<number, string>> = {
  1: '点击两个毛线团可交换位置 毛线不交叉即可过关',
  19: '锁定的道具无法交换位置',
};

/** A ball's touch box is larger than its picture by this share of the picture's own size. */
const TOUCH_MARGIN = 0.2;
const SELECTED_SCALE = 1.3;

/** Plays every tangle that stands in the data files. */
export class mapPointLine extends TangleLevel {
  buttonJumpLvl = bind(ScleableButton, this.onTouchButtonJumpLvl);
  buttonSubDif = bind(ScleableButton, this.onTouchButtonSubDif);
  spriteAdIcon = bind(Sprite);
  labelRote = bind(Label);
  labelTip = bind(Label);
  nodeTipParent = bind();
  nodePointTemp = bind();
  nodeLock = bind();
  nodeNo = bind();

  protected readonly style = {
    winDelay: 1.5,
    tangledAlpha: 100,
    swapDelay: 0.1,
    swapEasing: easeOut(1.5),
    swapSound: SOUND.swap,
  };
  /**
   * Filled while the balls are built; onTapPoint asks it before a tap may select or swap anything.
   */
  private readonly _locked = new Set<Node>();

  private get _row() {
    return mgrCfg.get_from_stage_pointline_db(this.context.stageId)!;
  }

  get mapid(): number {
    return this._row.mapId;
  }

  /**
   * Asks for every picture of the row, not just those in use, because picturesOf draws its choice
   * only later, in init.
   */
  override _getPreloadRess(): PreloadEntry[] {
    const { icon, lockIcon } = this._row;
    return [
      ...LAYOUT_FILES,
      ...[lockIcon, ...icon].map((path) => ({ assetType: 'picture', path })),
    ];
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { mapid } = this;
    this.labelRote.text = `${mgrStagePointLine.getPassPercent().toFixed(2)}%`;
    this.labelTip.text = HELP[mapid] ?? '';
    this.nodeTipParent.active = mapid in HELP;
    this._offerJump();
    this.init(mapid);
  }

  // --- the balls

  init(mapId: number): void {
    const records = startLayoutOf(mapId);
    // A missing map and an empty one end alike: a message, no balls, and no call of tieUp.
    if (!records?.length) {
      mgrTip.showMsgTip('没找到该关卡！');
      return;
    }
    const pictures = picturesOf(this._row.id, this._row.icon, records.length);
    const points = records.map((record, i) => this._addPoint(record, pictures[i]));
    // Links need a second pass, since a ball may point to one that comes later in the list.
    // Targets are looked up by position, so a record's pointId has to equal its index.
    for (const [i, { allTargetPointId }] of records.entries()) {
      const otherPoints = allTargetPointId.map((id) => points[id]);
      points[i].addComponent(GameLinePoint, { otherPoints, lineParent: this.nodeLineLayer });
    }
    this.tieUp();
  }

  private _addPoint({ pointId, startPosX, startPosY, locked }: PointRecord, path: string): Node {
    const { scale, lockIcon } = this._row;
    const point = copyInto(this.nodePoints, this.nodePointTemp);
    const picture = pictureOf(point);
    picture.getComponent(Sprite)!.path = locked ? lockIcon : path;
    // The stage's scale goes on the picture and not on the ball, whose own scale is left to the
    // selection animation.
    picture.scale = scale;
    point.name = `point${pointId}`;
    point.setPosition(startPosX, startPosY);
    // With a scale of 0.8, a picture 100 px wide gets a touch box of 100 * (0.8 + 0.2) = 100 px,
    // though it is drawn 80 px wide.
    point.setContentSize(
      picture.width * (scale + TOUCH_MARGIN),
      picture.height * (scale + TOUCH_MARGIN),
    );
    if (locked) {
      // The lock becomes a child of the ball and so moves with it. It is added after the picture,
      // which must stay the first child for pictureOf.
      copyInto(point, this.nodeLock).scale = scale;
      this._locked.add(point);
    }
    return point;
  }

  /**
   * A locked ball answers with the cross only, so a ball selected before stays selected.
   */
  protected override onTapPoint(point: Node): void {
    if (this._locked.has(point)) this.playWarning(point);
    else super.onTapPoint(point);
  }

  playPointAni(point: Node): void {
    point.runAction(scaleTo(0.3, SELECTED_SCALE).ease(backOut));
  }

  /**
   * The growing has to be stopped first, or it would go on and overwrite the scale. 1 is right at
   * any stage scale, because that one sits on the picture.
   */
  stopPointAni(point: Node): void {
    point.stopAllActions();
    point.scale = 1;
  }

  /**
   * The cross starts invisible, blinks through four fades of 0.3 s and removes itself after 1.2 s.
   * Each refused tap adds a cross of its own.
   */
  playWarning(point: Node): void {
    const cross = copyInto(point, this.nodeNo);
    const blinks = [100, 255, 100, 255].map((opacity) => fadeTo(0.3, opacity));
    cross.opacity = 0;
    cross.runAction(seq(...blinks, destroySelf()));
    mgrSound.play(SOUND.refusal);
  }

  /** Not while two balls are on their way: they would land on others. */
  onTouchButtonSubDif(event: EventTouchEx): void {
    if (!event.isClick() || this._bSwaping || this._bGameSuc || !this.allPoints.length) return;
    let bMoved = false;
    for (const { pointId, startPosX: x, startPosY: y } of easierLayoutOf(this.mapid)) {
      // Balls are found by id, not by where they lie now, so swaps made before are overridden. One
      // that is less than a pixel from its place doesn't count as moved.
      const point = this.allPoints[pointId];
      if (!point || Tools.pDistance(point, { x, y }) < 1) continue;
      point.setPosition(x, y);
      bMoved = true;
    }
    if (!bMoved) mgrTip.showMsgTip('只能帮到这里啦');
    this.refreshLine();
  }

  // --- skipping

  private _offerJump(): void {
    // The stage whose id equals getCurMaxStageId gets no skip button, and no video is looked up
    // for it.
    const bOffered = this._row.id !== mgrStagePointLine.getCurMaxStageId();
    const bVideo = bOffered && mgrAd.preCheckAdNoCd(JUMP_VIDEO);
    this.buttonJumpLvl.node.active = bOffered;
    this.spriteAdIcon.loadSpriteFrame(mgrAd.getAdIconSpr());
    this.spriteAdIcon.node.active = bVideo;
    if (bVideo) mgrSdk.statisVideoPointEvent(JUMP_VIDEO, 1);
    this.registerListeners({ MSG_AD_EVENT_SUCCESSD: this.onMsgAdEventSuccessd });
  }

  onTouchButtonJumpLvl(event: EventTouchEx): void {
    if (!event.isClick() || this._bGameSuc) return;
    mgrSdk.statisCommonEvent(JUMP_EVENT, String(this._row.id));
    // The icon's visibility doubles as the state: while it shows, a skip costs a video, otherwise
    // it happens at once.
    if (this.spriteAdIcon.node.active) mgrAd.triggerAdEvent(JUMP_VIDEO, null, true);
    else this.doJumpStage();
  }

  onMsgAdEventSuccessd({ adEventId }: { adEventId: string }): void {
    // The message also carries other ads' ids, and only the one for skipping may pass the stage.
    if (adEventId !== JUMP_VIDEO) return;
    // Paid for, even if the next stage can't be had at the moment.
    this.spriteAdIcon.node.active = false;
    this.doJumpStage();
  }

  /**
   * Reached directly by the button or after the video. The stage is recorded as passed before the
   * next one is asked for.
   */
  doJumpStage(): void {
    const { id, statisId } = this._row;
    mgrStagePointLine.passStage(id);
    mgrSdk.statisOnStageEnd(String(statisId), 1, '跳关');
    playNextStage(StageType.point_line);
  }
}

/**
 * The templates are inactive and a clone would be too, hence the switch.
 */
function copyInto(parent: Node, template: Node): Node {
  const copy = clone(template);
  copy.active = true;
  return parent.addChild(copy);
}
