/*
 * Runs one attempt at a level, from the creation of its map to the win or loss that ends it.
 * `init` reads the context and the settings for the kind of stage, creates the map, gives the pads
 * their handlers and lets the buttons come in. Touches and keys go through `pads` to the map's
 * controls. Win and loss share the flag `_bEnd`, so the first of them decides and the other is
 * ignored. A further attempt is a new scene, reached through `_reload`, and knows of this one just
 * what its context carries.
 */
import { Label, type Vec2 } from '@/engine';
import { bind, type EventTouchEx, type PreloadEntry, StageType, Tools } from '@/framework';
import { KINDS } from '@/player/progress/kinds';
import { stages } from '@/player/progress/stages';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { showLevelTip } from '../showLevelTip';
import { popIn, popOut } from './hudEntrance';
import { PadSigns } from './PadSigns';
import { Pads } from './Pads';
import { RunEnergy } from './RunEnergy';
import { StageScene, type StageSceneContext } from './StageScene';

export interface GameSceneContext extends StageSceneContext {
  /** The main line when left out. */
  stageType?: StageType;
  /** Where a climber goes on. */
  lastRolePos?: Vec2;
}

const SOUND = { win: 104, loss: 105 } as const;
/** What a win shows; it shall stand at once. */
const WIN = [
  { assetType: 'prefab', path: 'view/dialog/vGameSucDialog' },
  ...[
    ...['ui/dialog/win', 'ui/common/panel', 'ui/common/rays', 'ui/common/buttonGreen'],
    ...['ui/common/buttonBlue', 'game/bg/meadow', 'game/ground/ground640'],
  ].map((name) => ({ assetType: 'picture', path: `2d/${name}` })),
];

/** Seconds in which somebody has a word for a loss, for which it stays in sight, and for which all of them do. */
const LAST_WORDS = { begin: 0.05, read: 1.4, atMost: 2.2 };

const TRANSFER_VIDEO = 'video_vStageIWannerTransferAddDialog';

/** Climbing stages that begin with the guide to teleporters. */
const TRANSFER_GUIDE_STAGES = [2, 4, 5];

/** Hosts one attempt at a level: its pads and buttons, its win and its loss. */
export class vGameScene extends StageScene<GameSceneContext> {
  node1 = bind();
  node2 = bind();
  nodeEnergy = bind();
  labelEnergy = bind(Label);
  nodeTouchLeft = bind();
  nodeTouchRight = bind();
  nodeTouchJump = bind();
  nodeBgMirror = bind();
  nodeBgDFinder = bind();
  nodeBgWordGame = bind();

  /**
   * The controls are fetched through a function because the map is created later, in `init`.
   */
  readonly pads = new Pads(this, () => this._map?.controls);
  /**
   * Has to stand below `pads`: fields are set in the order in which they are written.
   */
  private readonly _padSigns = new PadSigns(this.pads);
  readonly energy = new RunEnergy(this);

  override _getResourceName(): string {
    return 'scene/vGameScene';
  }

  override _getPreloadRess(): PreloadEntry[] {
    const list = super._getPreloadRess();
    if (this._mapName === 'map006') list.push({ assetType: 'picture', path: '2d/ui/map/b06' });
    return list;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      MSG_ON_KEY_DOWN: this.onMsgKeyDown,
      MSG_ON_KEY_UP: this.onMsgKeyUp,
      MSG_AD_EVENT_SUCCESSD: this.onMsgAdEventSuccessd,
    });
  }

  override update(dt: number): void {
    super.update(dt);
    this.pads.update();
    // There may be no map, since `init` gives up when `_createMap` fails.
    if (this._map) this._padSigns.show(this._map.controls, dt);
  }

  // --- the stage

  get stageType(): StageType {
    return this.context.stageType ?? StageType.normal;
  }

  init(): void {
    const { stageId, lastRolePos, gameModel, bFail } = this.context;
    const kind = KINDS[this.stageType];
    this._showBackgrounds(kind.backgrounds);
    this.energy.show();
    for (const pad of this.pads.all) pad.active = kind.bPads ?? false;
    if (kind.sound) mgrSound.play(kind.sound);
    if (this.stageType === StageType.point_line) this.nodeBtnTip.active = false;
    this.labelLv.text = `第 ${stageId} 关`;
    const lent = { stageType: this.stageType, lastRolePos, gameModel, bFail };
    // Without a map the pads get no handlers, no start is counted and the buttons do not come in.
    if (!this._createMap(lent)) return;
    this.registerHandle();
    mgrSdk.statisOnStageStart(this._statisName, '开始关卡');
    this._openGrids();
    this.uiFadeIn();
  }

  private _showBackgrounds(shown: readonly string[]): void {
    const { nodeBg, nodeBgMirror, nodeBgDFinder, nodeBgWordGame } = this;
    const backgrounds = { nodeBg, nodeBgMirror, nodeBgDFinder, nodeBgWordGame };
    // Each of the four is set, so a background that the kind does not list is switched off. The
    // keys must match the names in `KINDS` exactly.
    for (const [name, node] of Object.entries(backgrounds)) node.active = shown.includes(name);
  }

  // --- buttons and pads come in

  override uiFadeIn(): void {
    super.uiFadeIn();
    popIn(this.pads.all, 0.6);
    // Loaded during the attempt so that the win need not wait for its pictures; nothing here waits
    // for them either.
    mgrDirector.preloadRess(WIN, () => {});
    this._openGuide();
  }

  override uiFadeOut(): void {
    super.uiFadeOut();
    // On the way out the two corners go, with the pads inside them; on the way in each pad pops up
    // by itself.
    popOut([this.node1, this.node2]);
  }

  override _isTipHinted(): boolean {
    return this.stageType !== StageType.iwanner && super._isTipHinted();
  }

  protected override _mayHint(): boolean {
    return super._mayHint() && !!this._map?.bLookedAt;
  }

  /**
   * Stage 1 of the main line shows its guide until it has been passed. A climb shows the one for
   * teleporters in stages 2, 4 and 5, but not after a fall or when a position was handed over. The
   * restart button hands on neither, so the guide comes again.
   */
  private _openGuide(): void {
    const { stageId, bFail, lastRolePos } = this.context;
    if (this.stageType === StageType.normal && stageId === 1) {
      if (!stages[StageType.normal].getStageInfo(1).bPass) mgrDirector.openDialog('vGuideDialog');
      return;
    }
    const bFresh = this.stageType === StageType.iwanner && !bFail && !lastRolePos;
    if (bFresh && TRANSFER_GUIDE_STAGES.includes(stageId)) {
      mgrDirector.openDialog('vStageIWannerTransferGuideDialog');
    }
  }

  // --- pads and keys. Levels may take the pads' handlers away, give them back, or use them for pads of their own.

  registerHandle(): void {
    this.registerHandleLeft();
    this.registerHandleRight();
    this.registerHandleJump();
  }
  registerHandleLeft(): void {
    this.pads.hear('left');
  }
  registerHandleRight(): void {
    this.pads.hear('right');
  }
  registerHandleJump(): void {
    this.pads.hear('jump');
  }

  onTouchLeft(event: EventTouchEx): void {
    this.pads.touch('left', event);
  }
  onTouchRight(event: EventTouchEx): void {
    this.pads.touch('right', event);
  }
  onTouchJump(event: EventTouchEx): void {
    this.pads.touch('jump', event);
  }

  /**
   * The handlers for water read `swimming` anew at each touch, because the hero may enter or leave
   * the water while the pads stay the same.
   */
  onTouchUp(event: EventTouchEx): void {
    this.pads.touch('jump', event, this._map.controls.swimming);
  }
  onTouchDown(event: EventTouchEx): void {
    this.pads.tell('down', event, this._map.controls.swimming);
  }
  onTouchWatorLeft(event: EventTouchEx): void {
    this.pads.tell('left', event, this._map.controls.swimming);
  }
  onTouchWatorRight(event: EventTouchEx): void {
    this.pads.tell('right', event, this._map.controls.swimming);
  }

  get hashKeyDown(): Pads['keysDown'] {
    return this.pads.keysDown;
  }
  /** What is pressed behind the curtain is for the scene to come. */
  onMsgKeyDown(description: string): void {
    if (!mgrDirector.getSceneRoot().atRest) this.pads.keyDown(description);
  }
  onMsgKeyUp(description: string): void {
    // Unlike a press, a release is passed on even while the scenes rest. Otherwise a key let go in
    // that time would still count as held.
    this.pads.keyUp(description);
  }

  // --- buttons

  onTouchButtonRestart(event: EventTouchEx): void {
    if (!this._heeds(event)) return;
    this.sendMsg(GameMsgStrs[GameMsgIds.btnRestart]);
    if (this.stageType === StageType.iwanner) stages[StageType.iwanner].resetTempStageInfo();
    mgrSdk.statisOnStageEnd(this._statisName, 0, '重来');
    // `bFail` is left out: a restart by choice is not treated as a loss by the next attempt.
    this._reload({ gameModel: this.context.gameModel });
  }

  onTouchButtonTip(event: EventTouchEx): void {
    if (!this._heeds(event)) return;
    this.sendMsg(GameMsgStrs[GameMsgIds.btnPause]);
    if (this.stageType === StageType.iwanner || this._bEndRoom) {
      showLevelTip('此关没有提示！');
      return;
    }
    const { stageId, gameModel } = this.context;
    mgrDirector.openDialog('vGameTipDialog', { stageId, stageType: this.stageType, gameModel });
  }

  // --- the end

  onMsgGameEnd(): void {
    if (this._bEnd) return;
    this._bEnd = true;
    // Comes before the win dialog is opened, so that a pause menu does not lie over the win and
    // the new dialog is not closed with the rest.
    this._closeDialogs();
    const { stageId, gameModel } = this.context;
    // The pass is recorded first, so whatever the dialog asks of `stages` already includes this
    // win.
    stages[this.stageType].passStage(stageId);
    if (this.stageType === StageType.iwanner) stages[StageType.iwanner].resetTempStageInfo();
    mgrDirector.openDialog('vGameSucDialog', { stageId, stageType: this.stageType, gameModel });
    mgrSound.play(SOUND.win);
    this.uiFadeOut();
  }

  onMsgGameDead(): void {
    if (this._bEnd) return;
    this._bEnd = true;
    // For kinds other than `iwanner` the right side is not evaluated, so a loss there saves no
    // point and spends no energy.
    const bGoesOn = this.stageType !== StageType.iwanner || this._fallOff();
    mgrSdk.statisOnStageEnd(this._statisName, 0, '失败');
    mgrSound.play(SOUND.loss);
    const reload = () => this._reload({ bFail: true });
    // Three ways on: a climber without energy is offered more and gets `reload` as the way to
    // continue, one with energy starts again at once, and in the other kinds the last words are
    // read first.
    if (!bGoesOn) this.energy.offer(reload);
    else if (this.stageType === StageType.iwanner) reload();
    else this._afterLastWords(reload);
  }

  /** What is said of the loss is read before the screen turns dark. */
  private _afterLastWords(goOn: () => void): void {
    const { begin, read, atMost } = LAST_WORDS;
    // With a loss at 10, words spoken at 9.8 stay until 9.8 + 1.4 = 11.2. Words from 3 would have
    // ended at 4.4, so the lower bound of 10.05 applies. Nothing said later can hold the scene
    // beyond 12.2.
    const end = (lost: number) =>
      Tools.clampf(this._map.spokenAt + read, lost + begin, lost + atMost);
    this._map.controls.lock();
    this._whenSeen(end, goOn);
  }

  /** Who taps a button while the last words are read wants to go on. */
  protected override _heeds(event: EventTouchEx): boolean {
    const bMeant = super._heeds(event);
    // A tap that the base class turns down does not cut the words short. One that counts goes on
    // with the loss, and the false returned below keeps the button from acting too; a restart
    // would lose `bFail`.
    if (!bMeant || !this._goOn) return bMeant;
    this._goOn();
    return false;
  }

  /** False when the run is over unless he gets more energy. */
  private _fallOff(): boolean {
    // The place is saved whether or not there is energy left to spend.
    stages[StageType.iwanner].saveLastPoint(this._map.nodeRole.position);
    return this.energy.spend();
  }

  private _reload(more: Partial<GameSceneContext>): void {
    const { stageId, mapName } = this.context;
    // `more` comes last and so wins over the values before it. What neither names, such as
    // `lastRolePos`, ends with this attempt.
    const context = { stageId, stageType: this.stageType, mapName, ...more };
    mgrDirector.warpSceneWithEffect('vGameScene', context);
  }

  /** A video has paid for teleports: the climb goes on where the hero stands. */
  onMsgAdEventSuccessd({ adEventId }: { adEventId: string }): void {
    // The message comes for other videos as well, and those must not restart the climb.
    if (adEventId !== TRANSFER_VIDEO) return;
    this._reload({ lastRolePos: this._map.nodeRole.position });
  }
}
