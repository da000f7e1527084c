import { type Action, call, delay, later, type Node, on, tweenTo } from '@/engine';
import { bind, bindSeries, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
  cutScene,
  dragAndDrop,
  face,
  fling,
  freeHero,
  hopTo,
  lockHero,
  lose,
  overlaps,
  play,
  pose,
  relax,
  remark,
  say,
  walkTo,
  win,
  withLoop,
} from '@/level/kit';
import { Choices, slidePads } from '@/level/kit/choices';
import { sceneOf } from '@/level/scene/sceneOf';
import { Lamp } from './Lamp';
import { BUTTON_MOVES, ON_CARD, SHOW_MOVES, SLOTS, UNDER_HER } from './moves';

/** Seconds for which a move is shown, and danced. */
const MOVE_TIME = 4;
const MUSIC = 264;
/** From the coach's feet to his bubble, which has just room between his eyes and the buttons. */
const SPEAKER = { x: 0, y: 84 };
/** Two lines have no room there, and below they would hide the hero: they lie beside the other coach. */
const FAREWELL = { at: { x: 44, y: 50 }, toThe: 'right' } as const;

/** 跳对毽子操 No button has the third move. But the lamp gives the man on television a shadow, and that knows it. */
export class map114 extends mapBase {
  nodeRolePad = bind();
  nodeGirl = bind();
  nodeGirlPad = bind();
  nodeTVShow = bind();
  nodeNpc1 = bind();
  nodeNpc2 = bind();
  nodeNpc1Shadow = bind();
  nodeNpc1ShadowArea = bind();
  nodeNpc2Shadow = bind();
  nodeNpcShadowParent = bind();
  nodeTempParent = bind();
  nodeLight = bind(Lamp);
  nodeButtons = bind(Choices);
  buttonAnim = bindSeries();

  _allActions = [...SHOW_MOVES];
  _curAction = '';
  BTN_TO_ANIM = [...BUTTON_MOVES];
  _bRoleReady = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeGirl: girl } = this;
    this.nodeLight.cast([this.nodeNpc1Shadow, this.nodeNpc2Shadow]);
    this.nodeButtons.onChoose((index) => this.onTouchAnim(index));
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
    cutScene(
      this,
      lockHero(),
      walkTo(girl, this.nodeGirlPad),
      freeHero(),
      say(girl, '节目要开始啦 快过来'),
    );
  }

  /** He has come to his mat. */
  onMsgGameMap1(): void {
    if (this._bRoleReady) return;
    this._bRoleReady = true;
    slidePads(sceneOf(this), 'away');
    cutScene(
      this,
      lockHero(),
      walkTo(this.nodeRole, this.nodeRolePad, { seconds: 0.3 }),
      appear(this.nodeTVShow),
      on(this.nodeTVShow, tweenTo(0.1, { scaleY: 1 })),
      delay(1),
      say(this.nodeNpc1, '大家跟上好吗', { hold: 2, at: SPEAKER }),
      delay(0.5),
      later(() => this.playAction()),
    );
  }

  /** The next move is shown, or the show is over. */
  playAction(): Action[] {
    const dancers = [this.nodeNpc1, this.nodeNpc2, this.nodeNpc1Shadow, this.nodeNpc2Shadow];
    const move = this._allActions.shift();
    if (!move) {
      return [
        ...dancers.map((who) => play(who, 'idle')),
        say(this.nodeNpc2, '今天的毽子操\n结束啦！', { stays: true, ...FAREWELL }),
        play(this.nodeGirl, 'dance'),
        win(1),
      ];
    }
    this._curAction = move;
    return [
      ...dancers.map((who) => play(who, move)),
      withLoop(MUSIC, delay(MOVE_TIME)),
      call(() => this._ask()),
    ];
  }

  private _ask(): void {
    const slots = [...SLOTS];
    Tools.shuffle(slots);
    for (const [i, button] of this.buttonAnim.entries()) button.x = slots[i];
    this.nodeButtons.show();
    if (!this._allActions.length) this._loosenShadow();
  }

  onTouchAnim(index: number): void {
    const { nodeRole: hero, nodeGirl: girl } = this;
    const move = this.BTN_TO_ANIM[index];
    this.nodeButtons.hide();
    cutScene(
      this,
      pose(hero, move),
      play(girl, this._curAction),
      withLoop(MUSIC, delay(MOVE_TIME)),
      relax(hero),
      play(girl, 'idle'),
      delay(0.5),
      later(() => (move === this._curAction ? this.playAction() : this._kick())),
    );
  }

  private _kick(): Action[] {
    const { nodeRole: hero, nodeGirl: girl } = this;
    return [
      face(hero, girl),
      play(girl, 'shafa_shengqi'),
      say(girl, '你跳错了！'),
      walkTo(girl, hero, { short: 50 }),
      play(girl, 'timen', 'idle'),
      delay(0.3),
      fling(hero, { seconds: 1.5 }),
      lose(1.2),
    ];
  }

  // --- the shadow

  private _loosenShadow(): void {
    const { nodeNpc1Shadow: shadow, nodeRole: hero, nodeGirl: girl } = this;
    const drag = dragAndDrop(shadow, {
      when: () => this.nodeLight.isNear,
      threshold: 50,
      homeIn: 0.5,
      onTap: () => remark(shadow, '别戳，要掉啦！', 1.4, { at: { x: 0, y: 70 }, toThe: 'right' }),
      targets: this.buttonAnim.map((at, index) => ({
        at,
        by: this.nodeNpc1ShadowArea,
        onDrop: () => this._teach(at, index),
      })),
      onStart: () => {
        drag.rules.threshold = 0;
        shadow.moveInto(this.nodeTempParent);
      },
      onMiss: () => {
        if (overlaps(shadow, hero)) remark(girl, '他只照卡片跳~', 1.6, UNDER_HER);
        const goHome = () =>
          drag.isCarried || !drag.isValid || shadow.moveInto(this.nodeNpcShadowParent);
        cutScene(this, delay(0.55), call(goHome));
      },
    });
  }

  private _teach(button: Node, index: number): void {
    const { nodeNpc1Shadow: shadow } = this;
    this.BTN_TO_ANIM[index] = this._curAction;
    this.nodeLight.cast([this.nodeNpc2Shadow]);
    shadow.opacity = 255;
    button.getChildByName('art')!.destroy();
    cutScene(this, hopTo(shadow, button, { ...ON_CARD, height: 0 }));
  }
}
