import {
  call,
  input,
  Label,
  type Node,
  NodeTouch,
  seq,
  until,
  type Vec2,
  worldToScreen,
} from '@/engine';
import {
  bind,
  DialogBase,
  type EventTouchEx,
  type PreloadEntry,
  registerTouchHandler,
  StageType,
} from '@/framework';
import { KINDS } from '@/player/progress/kinds';
import { stages } from '@/player/progress/stages';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import type { Move, Steering } from '../bases/Controls';
import { GameMsgIds, GameMsgStrs } from '../GameMsgIds';
import { showLevelTip } from '../showLevelTip';
import { dimPads } from './dimPads';
import { popIn } from './hudEntrance';
import { StageScene, type StageSceneContext } from './StageScene';
import { squeeze } from './squeeze';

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

const ENERGY_VIDEO = 'video_vStageIWannerEnergyAddDialog';
const TRANSFER_VIDEO = 'video_vStageIWannerTransferAddDialog';

/** Climbing stages that begin with the guide to teleporters. */
const TRANSFER_GUIDE_STAGES = [2, 4, 5];

export type PadKey = Exclude<Move, 'down'>;
const PAD_KEYS: Record<string, PadKey> = {
  left: 'left',
  right: 'right',
  up: 'jump',
  space: 'jump',
};

/** The touch of a key that taps a button; fingers and the mouse count from 0. */
const KEY_FINGER = -1;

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

  hashKeyDown: Partial<Record<PadKey, boolean>> = {};
  private _levelPads: Partial<Record<PadKey, Node>> = {};
  /** What hides each pad, each with the button that has taken its place, if any. */
  private readonly _covers: Record<PadKey, Set<{ button: Node | null }>> = {
    left: new Set(),
    right: new Set(),
    jump: new Set(),
  };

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
    if (this._map) dimPads(this._map.controls, this, dt);
  }

  // --- the stage

  get stageType(): StageType {
    return this.context.stageType ?? StageType.normal;
  }

  init(): void {
    const { stageId, lastRolePos, gameModel } = this.context;
    const kind = KINDS[this.stageType];
    this._showBackgrounds(kind.backgrounds);
    this.nodeEnergy.active = this._usesEnergy();
    if (this.nodeEnergy.active) this._showEnergy();
    for (const pad of this._pads) pad.active = kind.bPads ?? false;
    if (kind.sound) mgrSound.play(kind.sound);
    if (this.stageType === StageType.point_line) this.nodeBtnTip.active = false;
    this.labelLv.text = `第 ${stageId} 关`;
    if (!this._createMap({ stageType: this.stageType, lastRolePos, gameModel })) return;
    this.registerHandle();
    mgrSdk.statisOnStageStart(this._statisName, '开始关卡');
    this._openGrids();
    this.uiFadeIn();
  }

  private _showBackgrounds(shown: readonly string[]): void {
    const { nodeBg, nodeBgMirror, nodeBgDFinder, nodeBgWordGame } = this;
    const backgrounds = { nodeBg, nodeBgMirror, nodeBgDFinder, nodeBgWordGame };
    for (const [name, node] of Object.entries(backgrounds)) node.active = shown.includes(name);
  }

  // --- buttons and pads come in

  override uiFadeIn(): void {
    super.uiFadeIn();
    popIn(this._pads, 0.6);
    mgrDirector.preloadRess(WIN, () => {});
    this._openGuide();
  }

  override _isTipHinted(): boolean {
    return this.stageType !== StageType.iwanner && super._isTipHinted();
  }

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

  // --- pads. Levels may take their handlers away, give them back, or use them for pads of their own.

  private get _pads(): Node[] {
    return [this.nodeTouchLeft, this.nodeTouchRight, this.nodeTouchJump];
  }

  padOf(key: PadKey): Node {
    return { left: this.nodeTouchLeft, right: this.nodeTouchRight, jump: this.nodeTouchJump }[key];
  }

  registerHandle(): void {
    this.registerHandleLeft();
    this.registerHandleRight();
    this.registerHandleJump();
  }

  registerHandleLeft(): void {
    registerTouchHandler(this.nodeTouchLeft, this.onTouchLeft, this);
  }

  registerHandleRight(): void {
    registerTouchHandler(this.nodeTouchRight, this.onTouchRight, this);
  }

  registerHandleJump(): void {
    registerTouchHandler(this.nodeTouchJump, this.onTouchJump, this);
  }

  onTouchLeft(event: EventTouchEx): void {
    squeeze(this.nodeTouchLeft, event);
    this.passOn('left', event);
  }

  onTouchRight(event: EventTouchEx): void {
    squeeze(this.nodeTouchRight, event);
    this.passOn('right', event);
  }

  onTouchJump(event: EventTouchEx): void {
    squeeze(this.nodeTouchJump, event);
    this.passOn('jump', event);
  }

  onTouchUp(event: EventTouchEx): void {
    squeeze(this.nodeTouchJump, event);
    this.passOn('jump', event, this._map.controls.swimming);
  }

  onTouchDown(event: EventTouchEx): void {
    this.passOn('down', event, this._map.controls.swimming);
  }

  onTouchWatorLeft(event: EventTouchEx): void {
    this.passOn('left', event, this._map.controls.swimming);
  }

  onTouchWatorRight(event: EventTouchEx): void {
    this.passOn('right', event, this._map.controls.swimming);
  }

  /** Tells the level of a touch on a pad. */
  passOn(move: Move, event: EventTouchEx, steering?: Steering): void {
    if (event.name === 'began') this._map.controls.press(move, steering);
    else if (event.name !== 'moved') this._map.controls.release(move);
  }

  /** The level's own pad serves in place of the scene's, which is hidden. */
  replacePad(key: PadKey, pad: Node): void {
    this.padOf(key).active = false;
    this._levelPads[key] = pad;
  }

  /** The level's pad, or else the scene's. */
  servingPad(key: PadKey): Node {
    return this._levelPads[key] ?? this.padOf(key);
  }

  /** Hides a pad until all who did so have called what this gives. Its key taps the button in its place meanwhile. */
  coverPad(key: PadKey, button: Node | null = null): () => void {
    const pad = this.servingPad(key);
    const covers = this._covers[key];
    const cover = { button };
    covers.add(cover);
    pad.active = false;
    return () => {
      covers.delete(cover);
      pad.active = covers.size === 0;
    };
  }

  /** The pad that a thumb would press for that move; null while there is none, or it isn't heard. */
  livePad(key: PadKey): Node | null {
    const own = this.padOf(key);
    const pad = own.active ? own : this._levelPads[key];
    return pad?.activeInScene && this.isPadHeard(key) ? pad : null;
  }

  /** False while the level has taken its handler away. */
  isPadHeard(key: PadKey): boolean {
    return this.padOf(key).hasListener(NodeTouch.start);
  }

  // --- keys do what the pads do, and only while those do it

  onMsgKeyDown(description: string): void {
    const key = PAD_KEYS[description];
    if (!key || this.hashKeyDown[key] || arePadsCovered()) return;
    this.hashKeyDown[key] = true;
    if (this.livePad(key) || this._map?.controls.keepsKey(key)) this._map.controls.press(key);
    else this._tapCover(key);
  }

  private _tapCover(key: PadKey): void {
    const button = [...this._covers[key]].find((cover) => cover.button?.activeInScene)?.button;
    if (!button) return;
    const { x, y } = worldToScreen(button, button.worldPosition);
    input.touchBegan(KEY_FINGER, x, y);
    input.touchEnded(KEY_FINGER, x, y);
  }

  /** Whatever else is held by now: nobody walks on after his key was let go. */
  onMsgKeyUp(description: string): void {
    const key = PAD_KEYS[description.split('_').at(-1)!];
    if (!key) return;
    this.hashKeyDown[key] = false;
    this._map?.controls.release(key);
  }

  // --- buttons

  onTouchButtonRestart(event: EventTouchEx): void {
    if (!event.isClick()) return;
    this.sendMsg(GameMsgStrs[GameMsgIds.btnRestart]);
    if (this.stageType === StageType.iwanner) stages[StageType.iwanner].resetTempStageInfo();
    mgrSdk.statisOnStageEnd(this._statisName, 0, '重来');
    this._reload({ gameModel: this.context.gameModel });
  }

  onTouchButtonTip(event: EventTouchEx): void {
    if (!event.isClick()) return;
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
    const { stageId, gameModel } = this.context;
    stages[this.stageType].passStage(stageId);
    if (this.stageType === StageType.iwanner) stages[StageType.iwanner].resetTempStageInfo();
    mgrDirector.openDialog('vGameSucDialog', { stageId, stageType: this.stageType, gameModel });
    mgrSound.play(SOUND.win);
  }

  onMsgGameDead(): void {
    if (this._bEnd) return;
    this._bEnd = true;
    if (this.stageType === StageType.iwanner && !this._fallOff()) return;
    mgrSdk.statisOnStageEnd(this._statisName, 0, '失败');
    mgrSound.play(SOUND.loss);
    // The level goes on behind the tip, and a new attempt would take away what a video has paid for.
    const reload = () => this._reload({ bFail: true });
    if (isTipOpen())
      this.runAction(
        seq(
          until(() => !isTipOpen()),
          call(reload),
        ),
      );
    else reload();
  }

  private _reload(more: Partial<GameSceneContext>): void {
    const { stageId, mapName } = this.context;
    const context = { stageId, stageType: this.stageType, mapName, ...more };
    mgrDirector.warpSceneWithEffect('vGameScene', context);
  }

  // --- climbing

  private _usesEnergy(): boolean {
    return this.stageType === StageType.iwanner && !!this._row?.bUseEnergy;
  }

  private _showEnergy(): void {
    this.labelEnergy.text = `x${stages[StageType.iwanner].tempStageInfo.energy}`;
  }

  /** Takes one energy of the run. False when it was the last one and the player is offered more. */
  private _fallOff(): boolean {
    const climb = stages[StageType.iwanner];
    climb.saveLastPoint(this._map.nodeRole.position);
    if (!this._usesEnergy()) return true;
    climb.tempStageInfo.energy = Math.max(0, climb.tempStageInfo.energy - 1);
    this._showEnergy();
    if (climb.tempStageInfo.energy > 0) return true;
    if (mgrAd.preCheckCanTriggerAdEvent(ENERGY_VIDEO)) {
      this._offerEnergy();
      return false;
    }
    climb.resetTempStageInfo();
    return true;
  }

  private _offerEnergy(): void {
    mgrSdk.statisOnStageEnd(this._statisName, 0, '失败');
    mgrSound.play(SOUND.loss);
    mgrDirector.openDialog('vStageIWannerEnergyAddDialog', {
      fOnEnergyAddSuc: () => {
        this._showEnergy();
        this._reload({ bFail: true });
      },
      fOnCancel: () => {
        stages[StageType.iwanner].resetTempStageInfo();
        this._reload({ bFail: true });
      },
    });
  }

  /** A video has paid for teleports: the climb goes on where the hero stands. */
  onMsgAdEventSuccessd({ adEventId }: { adEventId: string }): void {
    if (adEventId !== TRANSFER_VIDEO) return;
    this._reload({ lastRolePos: this._map.nodeRole.position });
  }
}

/** A dialog keeps fingers from the pads. */
const arePadsCovered = () =>
  mgrDirector
    .getUIRoot()
    .children.some(
      (view) => view instanceof DialogBase && view.layerShadow?.hasListener(NodeTouch.start),
    );

const isTipOpen = () => !!mgrDirector.getUIRoot().getChildByName('vGameTipDialog');
