import { call, delay, forever, Label, moveTo, on, rotateBy, scaleTo, seq } from '@/engine';
import {
  bind,
  bindSeries,
  type EventTouchEx,
  registerTouchHandler,
  StageType,
  Tools,
} from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, say, setBodily, sound, wear } from '@/level/kit';
import { mgrStage } from '@/player/progress/mgrStage';
import { firework } from '@/sets/newYear';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Guest } from './Guest';

const SOUND = { applause: 162, cheers: 163, portal: 206 };
/** Seconds of one turn of a whirl's outer and inner arms. */
const TURNS = [6, 3];
/** Seconds between two fireworks. */
const FIREWORK_GAP = 1.3;
/** Pixels by which his figure is lowered, so that he spins around his middle. */
const MIDDLE = 35;

/** 恭喜通关 The end of a run: everybody has come to cheer, and a portal leads to the other world. */
export class map998 extends mapBase {
  nodeStage = bind();
  nodeStageMirror = bind();
  nodeStageBg = bindSeries();
  nodeStageMirrorBg = bindSeries();
  nodeStageChange = bind();
  nodeGlass = bind();
  nodeGlassFrame = bind();
  nodeFireworks = bind();
  nodeTrophy = bind();
  labelPassed = bind(Label);

  _bEnd = false;

  private get _bMirror(): boolean {
    return this.context.stageType === StageType.mirror;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._showWorld();
    this._celebrate();
    registerTouchHandler(this.nodeStageChange, this.onTouchStageChange, this);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgTrophy,
    });
  }

  private _showWorld(): void {
    const { _bMirror } = this;
    for (const node of [this.nodeStage, this.nodeGlass, this.nodeGlassFrame])
      node.active = _bMirror;
    this.nodeStageMirror.active = !_bMirror;
    for (const arms of [this.nodeStageBg, this.nodeStageMirrorBg]) {
      for (const [i, node] of arms.entries()) node.runAction(forever(rotateBy(TURNS[i], 360)));
    }
    const doors = this.context.stageId - 1;
    this.labelPassed.text = `${_bMirror ? '镜子里的' : '整整'} ${doors} 关，都走到头啦！`;
  }

  private _celebrate(): void {
    const burst = () => {
      const place = { x: Tools.random(900) - 450, y: 80 + Tools.random(140) };
      firework(this.nodeFireworks, this.convertToWorldSpaceAR(place));
    };
    const words = this.getComponentsInChildren(Guest).map(({ node, line }) => say(node, line));
    cutScene(this, forever(seq(...words)));
    mgrSound.play(SOUND.applause);
    this.nodeFireworks.runAction(forever(seq(delay(FIREWORK_GAP), call(burst))));
  }

  onMsgTrophy(): void {
    if (this._bEnd) return;
    cutScene(this, sound(SOUND.cheers), wear(this.nodeRole, this.nodeTrophy, 'maozi', { y: 24 }));
  }

  // --- the portal

  onTouchStageChange(event: EventTouchEx): void {
    if (event.isClick()) this.tryChangeStage();
  }

  onMsgGameMap1(): void {
    this.tryChangeStage();
  }

  tryChangeStage(): void {
    if (this._bEnd) return;
    this._bEnd = true;
    const hero = this.nodeRole;
    const { x, y } = hero.parent!.convertToNodeSpaceAR(this.nodeStageChange.worldPosition);
    cutScene(
      this,
      call(() => this._liftHero()),
      sound(SOUND.portal),
      on(hero, moveTo(0.5, x, y), scaleTo(0.5, 0)),
      call(() => this._leave()),
    );
  }

  private _liftHero(): void {
    this.cancelUserControl();
    setBodily(this.nodeRole, false);
    this._role.holdPose('flung');
    this._role.spineRef.y = -MIDDLE;
    this.nodeRole.y += MIDDLE;
    this.nodeRole.runAction(forever(rotateBy(0.5, 360)));
  }

  private _leave(): void {
    const bToMirror = !this._bMirror && mgrStage.isStageTypeUnlocked(StageType.mirror);
    const chooser = bToMirror ? 'vStageMirrorChooseDialog' : 'vStageChooseDialog';
    mgrDirector.warpSceneWithEffect('vHubScene', {}, () => mgrDirector.openDialog(chooser));
  }
}
