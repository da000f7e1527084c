import {
  Animation,
  call,
  clone,
  delay,
  destroySelf,
  fadeTo,
  hitTest,
  Label,
  type Node,
  screenBoxOf,
  screenToWorld,
  seq,
  type Vec2,
} from '@/engine';
import { bind, type EventTouchEx, GameModel, type Messages, Timer, Tools } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { boxOf, cutScene, onTap, vanish, wobble } from '@/level/kit';
import type { vGameScene } from '@/level/scene/vGameScene';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { mgrTip } from '@/shell/tips/mgrTip';
import { Chatty } from './Chatty';
import { PROP_MISPLACED } from './GameDragPropToTarget';
import { GameTaskTarget } from './GameTaskTarget';
import { bringIntoView, panBy, stepBack } from './panning';
import { RiddleTabs } from './RiddleTabs';
import { isTicked, pointAt, tick } from './ticks';

const SOUND = { opening: 331, found: 330, wrong: 222 } as const;
const EVENT = { wrongTaps: 61002, taskDone: 61003 } as const;
/** One of so many wrong taps is reported. */
const REPORT_EVERY = 8;

/** To who taps where something is to be dragged. */
const DRAG = '请拖动下方的物品！';

/** Seconds. */
const CLOUDS_PART_AFTER = 2;
const FIRST_LOOK = 8;
const WIN_AFTER = 1.5;
const BLINK = 0.3;

/** Pixels of the painting that the card of a win shows of somebody, and at most. */
const CARD = { closeUp: 560, widest: 1024 };
/** Seconds for which the last find is seen from near; then one steps back until the card opens. */
const LAST_LOOK = 0.7;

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
    cutScene(this, delay(LAST_LOOK), vanish(...this._panels), stepBack(this.nodePicture));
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
    // The panel only shows what is wanted.
    if (gameModel === GameModel.EASY)
      for (const entry of this._entries) onTap(entry, () => wobble(entry));
    if (gameModel === GameModel.ORDINARY) this._offerRiddles();
    if (gameModel === GameModel.DIFFICULTY) this._awaitProps();
    const tip = this.labelTip.text;
    mgrDirector.openDialog('vPFinderTipDialog', { count: this._progrem, tip, gameModel });
    this.nodeCloud.active = true;
    Timer.callLater(CLOUDS_PART_AFTER, this._partClouds, this);
  }

  private _offerRiddles(): void {
    this._tabs = new RiddleTabs(this.nodePageSelected, this.labelTaskDescribe, this.nodeDone);
    this._tabs.select(this._entries[0]);
    for (const tab of this._entries) Tools.registerTouchHandler(tab, this.onSelectPage, this);
  }

  private _awaitProps(): void {
    for (const number of [9, 10, 11, 12, 13] as const) {
      const place = this.nodePicture.getChildByName(`prop${number}`)!;
      place.on('playAni', this[`playAni${number}`], this);
      place.on(PROP_MISPLACED, this._onMisplaced, this);
    }
  }

  private _partClouds(): void {
    for (const cloud of this.nodeCloud.children) cloud.getComponent(Animation)!.play();
    Timer.callLater(FIRST_LOOK, () => (this.bLookedAt = true), this);
  }

  /** All of it, until somebody comes near to whoever is up to something. */
  override get winView(): WinView {
    const width = Math.min(CARD.widest, CARD.closeUp / this.nodePicture.scale);
    return { at: this, above: 0, width };
  }

  // --- fingers

  onTouchPic(event: EventTouchEx): void {
    if (event.name === 'moved') panBy(this.nodePicture, event.getDelta());
  }

  /**
   * The painting hears its targets' touches too, so that it can be dragged by them. A tap on a find is no miss. Some of
   * those who are painted there have a word for either.
   */
  onTouchErr(event: EventTouchEx): void {
    if (!event.isClick()) return;
    const chatty = this._chattyAt(event.getStartLocation());
    const bFound = chatty?.node.getComponent(GameTaskTarget)?.finded;
    if (this._bCrossShown && !bFound) return;
    chatty?.answer();
    if (bFound) return;
    this.touchCount++;
    if (this._mode === GameModel.DIFFICULTY) mgrTip.showMsgTip(DRAG);
    this._crossOut(event);
  }

  private _chattyAt(point: Vec2): Chatty | undefined {
    const isChatty = (node: Node) => !!node.getComponent(Chatty);
    return hitTest(this.nodePicture, point, isChatty)?.getComponent(Chatty) ?? undefined;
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
  private _onMisplaced(event: EventTouchEx): void {
    const panel = this.nodeDifficultyModel.getChildByName('bg')!;
    if (event.isClick()) mgrTip.showMsgTip(DRAG);
    else if (!boxOf(panel).contains(screenToWorld(panel, event.getLocation()))) {
      mgrSound.play(SOUND.wrong);
      const chatty = this._chattyAt(screenBoxOf(event.target).center);
      if (chatty) chatty.answer();
      else mgrTip.showMsgTip('没放对地方');
    }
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

function lift(panel: Node, ...contents: Node[]): void {
  panel.getChildByName('bg')!.height += LIFT;
  for (const node of contents) node.y += LIFT;
}
