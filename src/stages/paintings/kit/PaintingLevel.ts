import {
  type Action,
  Animation,
  call,
  clone,
  delay,
  destroySelf,
  fadeTo,
  hitTest,
  Label,
  Node,
  Rect,
  scaleTo,
  screenBoxOf,
  screenToWorld,
  seq,
  type Vec2,
} from '@/engine';
import { bind, type EventTouchEx, GameModel, type Messages, Timer, Tools } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { boxOf, cutScene, onTap, type Saying, say, wobble } from '@/level/kit';
import type { vGameScene } from '@/level/scene/vGameScene';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { mgrTip } from '@/shell/tips/mgrTip';
import { Chatty } from './Chatty';
import { PROP_MISPLACED } from './GameDragPropToTarget';
import { GameTaskTarget } from './GameTaskTarget';
import { bringIntoView, follow, panBy, placeFollowing, stepBack } from './panning';
import { RiddleTabs } from './RiddleTabs';
import { isTicked, pointAt, tick } from './ticks';

const SOUND = { opening: 331, found: 330, wrong: 222 } as const;
const EVENT = { wrongTaps: 61002, taskDone: 61003 } as const;
/** One of so many wrong taps is reported. */
const REPORT_EVERY = 8;

/** Seconds. */
const CLOUDS_PART_AFTER = 2;
const FIRST_LOOK = 8;
const WIN_AFTER = 1.5;
const BLINK = 0.3;

/**
 * Pixels of the painting that the card of a win shows around somebody, and at most; the marks' size in it. The banner
 * hides the upper part of that, so he stands low enough for two lines above him.
 */
const CLOSE_UP = { above: 64, width: 560 };
const WIDEST = 1024;
const MARK_SCALE = 1.4;
/** Seconds for which the last find is seen from near; then one steps back until the card opens. */
const LAST_LOOK = 0.7;
/** Seconds in which words open and close on the card: nobody waits there for long. */
const BRISK = { open: 0.2, close: 0.15 };

/** Pixels beside somebody at which a tap is still meant for him: hats and shoulders stick out of his patch. */
const ELBOW = 24;

/** Pixels from its place at which a prop has nearly been put there. */
const NEAR = 60;

/** Pixels by which pictures and props keep clear of the lower edge, where a swipe belongs to the phone. */
const LIFT = 30;

/** A painting to search: for pictured things, for the answers to riddles, or for where five props belong. */
export abstract class PaintingLevel extends mapBase<vGameScene> {
  nodeEasyModel = bind();
  nodeOrdinaryModel = bind();
  nodeDifficultyModel = bind();
  nodeTaskItems = bind();
  nodePageBtns = bind();
  nodePageSelected = bind();
  labelTaskDescribe = bind(Label);
  nodeDone = bind();
  nodeDifficultyItems = bind();
  nodeWall = bind();
  nodePicture = bind();
  nodeNo = bind();
  nodeCloud = bind();
  labelTip = bind(Label);

  override bLookedAt = false;

  private _progrem = 0;
  private _touchCount = 0;
  private _bCrossShown = false;
  /** Whom the end is about. */
  private _star: Node | null = null;
  /** Where he will be when the painting has come to rest. The card goes there at once, or it would swing past him. */
  private readonly _stage = new Node('stage');
  private _view = CLOSE_UP;
  /** Only where there are riddles. */
  private _tabs: RiddleTabs | null = null;

  /** What happens when a prop has been dropped on its place, whose child it is by then. */
  abstract playAni9(prop: Node, target: Node): void;
  abstract playAni10(prop: Node, target: Node): void;
  abstract playAni11(prop: Node, target: Node): void;
  abstract playAni12(prop: Node, target: Node): void;
  abstract playAni13(prop: Node, target: Node): void;

  /** Tasks that are still open. */
  get progrem(): number {
    return this._progrem;
  }
  set progrem(open: number) {
    this._progrem = open;
    if (open > 0) return;
    cutScene(this, delay(LAST_LOOK), this._showFinds, stepBack(this.nodePicture));
    Timer.callLater(WIN_AFTER, () => this.sendMsg(GameMsgStrs[GameMsgIds.end]), this);
  }

  /** Wrong taps so far. */
  get touchCount(): number {
    return this._touchCount;
  }
  set touchCount(count: number) {
    this._touchCount = count;
    if (count % REPORT_EVERY === 0) this._report(EVENT.wrongTaps);
  }

  private get _mode(): GameModel {
    return this.context.gameModel ?? GameModel.EASY;
  }

  /** Of each mode. */
  private get _panels(): Node[] {
    return [this.nodeEasyModel, this.nodeOrdinaryModel, this.nodeDifficultyModel];
  }

  /** What the panel shows of this mode's tasks, in their order. */
  private get _entries(): readonly Node[] {
    return [this.nodeTaskItems, this.nodePageBtns, this.nodeDifficultyItems][this._mode].children;
  }

  // --- the start

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.bindUI();
    this.startGame();
  }

  bindUI(): void {
    const { nodeLv, nodeTouchJump, nodeTouchLeft, nodeTouchRight } = this.context.gameSceneRef;
    for (const node of [nodeLv, nodeTouchJump, nodeTouchLeft, nodeTouchRight, ...this._panels]) {
      node.active = false;
    }
    lift(this.nodeEasyModel, this.nodeTaskItems);
    const title = this.nodeDifficultyModel.getChildByName('title')!;
    lift(this.nodeDifficultyModel, title, this.nodeDifficultyItems);
    Tools.registerTouchHandler(this.nodeWall, this.onTouchPic, this);
    Tools.registerTouchHandler(this.nodePicture, this.onTouchPic, this);
    Tools.registerTouchHandler(this.nodePicture, this.onTouchErr, this);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.propFinded]]: this.onFulfilTask,
      [GameMsgStrs[GameMsgIds.getTipFromPFinder]]: this.onMsgTip,
    });
  }

  startGame(): void {
    const gameModel = this._mode;
    mgrSound.play(SOUND.opening);
    this._panels[gameModel].active = true;
    this._progrem = this._entries.length;
    if (gameModel === GameModel.EASY) this._explainThings();
    if (gameModel === GameModel.ORDINARY) this._offerRiddles();
    if (gameModel === GameModel.DIFFICULTY) this._awaitProps();
    const tip = this.labelTip.text;
    mgrDirector.openDialog('vPFinderTipDialog', { count: this._progrem, tip, gameModel });
    this.nodeCloud.active = true;
    Timer.callLater(CLOUDS_PART_AFTER, this._partClouds, this);
  }

  /** The panel only shows what is wanted. */
  private _explainThings(): void {
    for (const { children } of this._entries) {
      onTap(children[0], () => {
        for (const part of children) wobble(part);
        mgrTip.showMsgTip('它藏在画里，找到了点它');
      });
    }
  }

  private _offerRiddles(): void {
    this._tabs = new RiddleTabs(this.nodePageSelected, this.labelTaskDescribe, this.nodeDone);
    this._tabs.select(this._entries[0]);
    for (const tab of this._entries) Tools.registerTouchHandler(tab, this.onSelectPage, this);
  }

  private _awaitProps(): void {
    const scenes = {
      prop9: this.playAni9,
      prop10: this.playAni10,
      prop11: this.playAni11,
      prop12: this.playAni12,
      prop13: this.playAni13,
    };
    for (const [name, scene] of Object.entries(scenes)) {
      const place = this.nodePicture.getChildByName(name)!;
      place.on('playAni', scene, this);
      place.on('playAni', () => place.getComponent(Chatty)!.thank());
      place.on(PROP_MISPLACED, (event: EventTouchEx) => this._onMisplaced(event, place));
    }
  }

  private _partClouds(): void {
    for (const cloud of this.nodeCloud.children) cloud.getComponent(Animation)!.play();
    Timer.callLater(FIRST_LOOK, () => (this.bLookedAt = true), this);
  }

  // --- the end

  /** First all of the painting, then whoever is up to something in it. */
  override get winView(): WinView {
    const { above, width } = this._view;
    return {
      at: this._star ? this._stage : this,
      above: this._star ? above : 0,
      width: Math.min(WIDEST, width / this.nodePicture.scale),
    };
  }

  override update(dt: number): void {
    super.update(dt);
    const { nodePicture: picture, _star: star } = this;
    if (!star) return;
    follow(picture, star, dt);
    const { x, y } = placeFollowing(picture, star);
    this._stage.setPosition(x + star.x, y + star.y);
  }

  /** All that has been found is seen at once. */
  private get _showFinds(): Action {
    return call(() => {
      for (const panel of this._panels) panel.active = false;
      this.nodePicture.stopAllActions();
      for (const target of this.getTargets()) {
        if (this._mode === GameModel.DIFFICULTY) target.playFindefEff(target.node);
        target.node.getChildByName('CC_nodeCircle')?.runAction(scaleTo(0.8, MARK_SCALE));
      }
    });
  }

  /** The rings go, and the painting does something with what has been found. Its words are heard on the card. */
  override celebrateWin(): void {
    super.celebrateWin();
    this.addChild(this._stage);
    this.bHushed = false;
    this.nodePicture.stopAllActions();
    for (const chatty of this.nodePicture.getComponentsInChildren(Chatty)) chatty.hush();
    for (const { node } of this.getTargets()) node.getChildByName('CC_nodeCircle')?.destroy();
    cutScene(this, ...this.encore());
  }

  /** The last joke. Its point is heard within a second and a half and stays: many a player goes on soon. */
  protected abstract encore(): Action[];

  /** From here on all eyes are on him. */
  protected lookAt(star: Node, view: Partial<typeof CLOSE_UP> = {}): Action {
    return call(() => {
      this._star = star;
      this._view = { ...CLOSE_UP, ...view };
    });
  }

  protected speak(who: Node, line: string, how?: Saying): Action {
    return say(who, line, { ...BRISK, ...how });
  }

  /** Who speaks hops. */
  protected tell(who: Node, line: string, how?: Saying): Action {
    return seq(
      call(() => who.getComponent(Chatty)!.hop()),
      this.speak(who, line, how),
    );
  }

  /** Somebody in the painting. */
  protected one(name: string): Node {
    return this.nodePicture.getChildByName(name)!;
  }

  // --- fingers

  onTouchPic(event: EventTouchEx): void {
    if (event.name === 'moved') panBy(this.nodePicture, event.getDelta());
  }

  /** Who is tapped has a word for it, and nothing gets a cross. Either counts as a miss, unless it has been found. */
  onTouchErr(event: EventTouchEx): void {
    if (!event.isClick()) return;
    const chatty = this._chattyAt(event.getStartLocation());
    const target = chatty?.node.getComponent(GameTaskTarget);
    chatty?.answer();
    if (this._bCrossShown || target?.finded) return;
    this.touchCount++;
    // A joke needs no advice.
    if (!chatty || target?.gameModel === this._mode) this._advise();
    if (!chatty) this._crossOut(event);
  }

  private _chattyAt(point: Vec2): Chatty | null {
    const node = hitTest(this.nodePicture, point, (child) => !!child.getComponent(Chatty));
    return node?.getComponent(Chatty) ?? this._chattyBeside(point);
  }

  /** What is still to be tapped keeps quiet: its joke would sound as if it were the wrong one. */
  private _chattyBeside({ x, y }: Vec2): Chatty | null {
    const finger = new Rect(x, y, 0, 0);
    let nearest: Chatty | null = null;
    let least = ELBOW;
    for (const chatty of this.nodePicture.getComponentsInChildren(Chatty)) {
      // One has flown off.
      if (!chatty.node.activeInScene) continue;
      const gap = gapBetween(finger, screenBoxOf(chatty.node));
      if (gap < least) [nearest, least] = [chatty, gap];
    }
    return nearest && this._isWanted(nearest.node) ? null : nearest;
  }

  private _isWanted(node: Node): boolean {
    const target = node.getComponent(GameTaskTarget);
    return (
      this._mode !== GameModel.DIFFICULTY && target?.gameModel === this._mode && !target.finded
    );
  }

  private _advise(): void {
    if (this._mode === GameModel.DIFFICULTY) mgrTip.showMsgTip('请拖动下方的物品！');
  }

  private _crossOut(event: EventTouchEx): void {
    this._bCrossShown = true;
    mgrSound.play(SOUND.wrong);
    const cross = event.target.addChild(clone(this.nodeNo));
    cross.position = event.target.convertToNodeSpaceAR(event.getStartLocation());
    cross.opacity = 0;
    cross.active = true;
    const blinks = [100, 255, 100, 255, 100, 255].map((opacity) => fadeTo(BLINK, opacity));
    const release = call(() => {
      this._bCrossShown = false;
    });
    cross.runAction(seq(...blinks, release, destroySelf()));
  }

  /** A prop that is only put back on its panel gets no word. */
  private _onMisplaced(event: EventTouchEx, place: Node): void {
    const panel = this.nodeDifficultyModel.getChildByName('bg')!;
    if (event.isClick()) mgrTip.showMsgTip('按住它，拖到画里去');
    else if (!boxOf(panel).contains(screenToWorld(panel, event.getLocation()))) {
      mgrSound.play(SOUND.wrong);
      this._refuse(screenBoxOf(event.target), place);
    }
  }

  /** A place that waits for something else says so. */
  private _refuse(prop: Rect, place: Node): void {
    const isOn = ({ node, finded }: GameTaskTarget) =>
      !finded && screenBoxOf(node).intersects(prop);
    const other = this.getTargets().find(isOn);
    if (gapBetween(prop, screenBoxOf(place)) < NEAR) mgrTip.showMsgTip('就差一点点了！');
    else if (other) other.node.getComponent(Chatty)!.answer();
    else mgrTip.showMsgTip('这里用不上它，换个地方试试');
  }

  onSelectPage(event: EventTouchEx): void {
    if (event.isClick()) this._tabs?.select(event.target);
  }

  // --- tasks

  onFulfilTask({ taskId, gameModel }: Messages['GAME_PROP_FINDED']): void {
    if (gameModel !== this._mode) return;
    const entry = this._entries[taskId - 1];
    tick(entry);
    this._tabs?.select(entry);
    mgrSound.play(SOUND.found);
    this._report(EVENT.taskDone, taskId);
    this.progrem--;
  }

  /** Gives one open task away: the riddle that is being read, or else the first. */
  onMsgTip(): void {
    const open = this._entries.filter((entry) => !isTicked(entry));
    const entry = open.find(({ name }) => name === this._tabs?.selectedName) ?? open[0];
    if (!entry) return;
    const target = this.getTargets()[this._entries.indexOf(entry)];
    this._tabs?.select(entry);
    pointAt(entry);
    target.getTip();
    bringIntoView(this.nodePicture, target.node);
  }

  /** Of this mode, in the order of their tasks. */
  getTargets(): GameTaskTarget[] {
    return this.nodePicture
      .getComponentsInChildren(GameTaskTarget)
      .filter(({ gameModel }) => gameModel === this._mode)
      .sort((a, b) => a.taskId - b.taskId);
  }

  private _report(eventId: number, ...more: number[]): void {
    mgrSdk.statisCommonEvent(eventId, [this.context.stageId, this._mode, ...more].join('_'));
  }
}

/** Pixels between two boxes that don't touch. */
function gapBetween(a: Rect, b: Rect): number {
  const x = Math.max(a.xMin, b.xMin) - Math.min(a.xMax, b.xMax);
  const y = Math.max(a.yMin, b.yMin) - Math.min(a.yMax, b.yMax);
  return Math.hypot(Math.max(0, x), Math.max(0, y));
}

function lift(panel: Node, ...contents: Node[]): void {
  panel.getChildByName('bg')!.height += LIFT;
  for (const node of contents) node.y += LIFT;
}
