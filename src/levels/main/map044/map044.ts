import { delay, type Node } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import type { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  animate,
  cutScene,
  hush,
  lastWord,
  lockHero,
  overlaps,
  play,
  pose,
  remark,
  Speech,
  spillCrate,
  TRIED,
  vanish,
  warn,
} from '@/level/kit';
import { pounce } from '@/sets/lookout';

/** Pixels behind the hero to which an angry look goes. */
const BEYOND = 70;

/** 别被发现. No crate hides the hero from that eye. A finger on it does, for as long as it stays there. */
export class map044 extends mapBase {
  nodeBoxItems = bind();
  nodeBoxs = bind();
  nodeBubble = bind(Speech);
  nodeCheckLine = bind();
  nodeGaze = bind();
  nodeMonster = bind();
  nodeMonsterEye = bind();
  nodeWarning = bind();

  private _bHideEye = false;
  private _bEnd = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    registerTouchHandler(this.nodeMonsterEye, this.onTouchEye, this);
    this.nodeCheckLine.on(TRIED, () => remark(this.nodeRole, '一过线就会被看见'));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
      [GameMsgStrs[GameMsgIds.dragBodyEnd]]: this.onMsgDragBodyEnd,
      [GameMsgStrs[GameMsgIds.end]]: () => void (this._bEnd = true),
    });
  }

  onMsgGameBoxFall({ boxRef }: { boxRef: GameBoxFall }): void {
    spillCrate(boxRef.node, this.nodeBoxItems);
  }

  onMsgDragBodyEnd({ node: crate }: { node: Node }): void {
    if (this._bEnd || this._bHideEye || !overlaps(crate, this.nodeRole)) return;
    this.nodeBubble.say('箱子挡不住我');
  }

  onTouchEye({ name }: EventTouchEx): void {
    if (this._bEnd || name === 'moved') return;
    this._bHideEye = name === 'began';
    this.nodeGaze.active = !this._bHideEye;
    animate(this.nodeMonster, this._bHideEye ? 'blinded' : 'idle');
    if (this._bHideEye) this.nodeBubble.say('天黑了？');
    else if (!this._isOverTheLine) this.nodeBubble.say('咦，又亮了');
  }

  private get _isOverTheLine(): boolean {
    return this.nodeRole.x >= this.nodeCheckLine.x;
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._role && !this._bEnd && !this._bHideEye) this.checkFind();
  }

  checkFind(): void {
    const { nodeRole: hero, nodeMonster: monster } = this;
    if (!this._isOverTheLine) return;
    this._bEnd = true;
    this._glareAt(hero);
    cutScene(
      this,
      lockHero(),
      pose(hero, 'jingxia'),
      hush(this.nodeBubble.node),
      play(monster, 'angry'),
      warn(this.nodeWarning),
      vanish(this.nodeGaze),
      pounce(monster, this.nodeCheckLine, this.nodeBoxs),
    );
  }

  /** His look finds him wherever he is beyond the line, also behind the tower. */
  private _glareAt(hero: Node): void {
    const gaze = this.nodeGaze;
    const eyeX = gaze.x + gaze.width;
    const reach = (eyeX - hero.x + BEYOND * Math.sign(eyeX - hero.x)) / gaze.width;
    gaze.scaleX = Tools.clampf(reach, -1, 1);
    gaze.x = eyeX - gaze.width * gaze.scaleX;
    gaze.active = true;
  }

  /** The light is back, and he makes his report. */
  override celebrateWin(): void {
    super.celebrateWin();
    const monster = this.nodeMonster;
    cutScene(
      this,
      delay(0.8),
      play(monster, 'idle'),
      lastWord(monster, '报告！没人来过，\n就停了会儿电', { at: { x: -76, y: 20 }, toThe: 'left' }),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 150, width: 760 };
  }
}
