import {
  type Action,
  call,
  delay,
  jumpTo,
  later,
  type Node,
  on,
  put,
  rotateTo,
  tweenTo,
} from '@/engine';
import { bind, bindSeries, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
  cutScene,
  dragAndDrop,
  face,
  fling,
  freeHero,
  GROUND_Y,
  hopTo,
  lockHero,
  lose,
  onLetGo,
  overlaps,
  play,
  pose,
  Remarks,
  relax,
  remark,
  type Saying,
  say,
  sound,
  TRIED,
  walkTo,
  win,
  withLoop,
} from '@/level/kit';
import { Choices, slidePads } from '@/level/kit/choices';
import { sceneOf } from '@/level/scene/sceneOf';
import { Lamp, type LampSetting } from './Lamp';
import { BUTTON_MOVES, ON_CARD, SHOW_MOVES, SLOTS } from './moves';

/** Seconds for which a move is shown, and danced. */
const MOVE_TIME = 2;
const MUSIC = 264;
const HOP_SOUND = 121;
/** Height at which the cards have gone. */
const BELOW = -380;
/** From the coach's feet to his bubble, which has just room between his eyes and the buttons. */
const SPEAKER = { x: 0, y: 84 };
/** The girl speaks for both, during the show from under her feet: above her is the television, to her left are the cards. */
const UNDER_HER = { at: { x: 36, y: 0 }, toThe: 'right', below: true } as const;
/** Hers, when it gets dark. */
const LIGHTS_OUT = ['哎，\n谁关的灯？', '灯一关，\n影子也下班了'];
/** To who pokes her before the show, or the mats. */
const COME_ON = ['别闹，\n快站到蓝垫子上！', '戳我没用，\n走过来呀~'];
const MATS = { his: '垫子是用脚踩的，\n不是用手戳的', hers: '粉的归我，\n蓝的归你！' };
/** The shadow's, to who reaches for it too early. The second is for a move that is on a card. */
const NOT_YET = ['正跳着呢，\n待会儿再说！', '这招卡片上有，\n还用不着我~'];
/** To who puts the shadow on somebody who is to copy it. */
const NO_ROOM = {
  him: ['他有影子啦，\n穿不下两个！', '他只照卡片跳，\n你贴他没用~'],
  her: ['我会跳，\n不会的是他！', '别给我呀，\n他看的是卡片！'],
};
/** The coach's, to who pokes him: by what the lamp makes of him. */
const ON_AIR = {
  near: '正直播呢，别闹！',
  pale: '灯光再近点，我影子太淡了',
  none: '灯光再近点，我连影子都没有',
};
/** What the coach says that he has passed, by the number of moves. */
const PASSED = ['', '第一招', '前两招'];

/** What a lost attempt leaves to the next. */
interface Kept {
  /** Moves that he got right. */
  danced: number;
  lamp?: LampSetting;
}

/** 跳对毽子操 No button has the third move. But the lamp gives the man on television a shadow, and that knows it. */
export class map114 extends mapBase {
  nodeRolePad = bind();
  nodeGirl = bind();
  nodeGirlPad = bind();
  nodeTV = bind();
  nodeTVShow = bind();
  nodeNpc1 = bind();
  nodeNpc2 = bind();
  nodeNpc1Shadow = bind();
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
    const { nodeGirl: girl, nodeNpc1: coach } = this;
    const { danced, lamp } = this._kept;
    this.nodeLight.cast([this.nodeNpc1Shadow, this.nodeNpc2Shadow]);
    if (lamp) this.nodeLight.set(lamp);
    this.nodeButtons.onChoose((index) => this.onTouchAnim(index));
    for (const button of this.buttonAnim)
      button.on(TRIED, () => this._reply(['点一下就行', '卡片倒过来，\n也不是这一招']));
    const lightsOut = new Remarks(LIGHTS_OUT);
    this.nodeLight.onSwitchOff = () => lightsOut.by(girl, 1.4, this._aside);
    coach.on(TRIED, () => {
      const bPale = this.nodeNpc2Shadow.opacity > 0;
      remark(coach, ON_AIR[this.nodeLight.isNear ? 'near' : bPale ? 'pale' : 'none']);
    });
    this._answerPokes();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.dead]]: () => (this._kept.lamp = this.nodeLight.setting),
    });
    if (danced) {
      this._goOnFrom(danced);
      return;
    }
    cutScene(
      this,
      lockHero(),
      walkTo(girl, this.nodeGirlPad),
      freeHero(),
      say(girl, '节目要开始啦 快过来'),
    );
  }

  private get _kept(): Kept {
    const { context } = sceneOf(this);
    context.kept ??= { danced: 0 };
    return context.kept as Kept;
  }

  /** What he has danced right he needn't dance again: both are on their mats, and the show goes on. */
  private _goOnFrom(danced: number): void {
    this._allActions.splice(0, danced);
    this.nodeGirl.x = this.nodeGirlPad.x;
    this.nodeRole.x = this.nodeRolePad.x;
    this.onMsgGameMap1();
  }

  private _answerPokes(): void {
    const { nodeGirl: girl, nodeNpc1Shadow: shadow } = this;
    const comeOn = new Remarks(COME_ON);
    const notYet = new Remarks(NOT_YET);
    const tell = (words: string) => remark(girl, words, 1.4, this._aside);
    this.nodeTV.on(TRIED, () => this._bRoleReady || tell('你站到垫子上，它就开播'));
    this.nodeRolePad.on(TRIED, () => tell(MATS.his));
    this.nodeGirlPad.on(TRIED, () => tell(MATS.hers));
    girl.on(TRIED, () => {
      if (this._bRoleReady) this._reply(['看电视，\n别看我！', '这招我也\n没学过……']);
      else comeOn.by(girl);
    });
    shadow.on(TRIED, () => {
      if (this.BTN_TO_ANIM.includes(this._curAction)) notYet.by(shadow, 1.4);
      else remark(shadow, NOT_YET[0]);
    });
  }

  private get _aside(): Saying {
    return this._bRoleReady ? UNDER_HER : {};
  }

  /** He has come to his mat. */
  onMsgGameMap1(): void {
    if (this._bRoleReady) return;
    this._bRoleReady = true;
    onLetGo(this.nodeRole, () => this._reply(['别戳他，\n点卡片！', '倒立？\n他头会扁的！']));
    slidePads(sceneOf(this), 'away');
    cutScene(
      this,
      lockHero(),
      walkTo(this.nodeRole, this.nodeRolePad, { seconds: 0.3 }),
      appear(this.nodeTVShow),
      on(this.nodeTVShow, tweenTo(0.1, { scaleY: 1 })),
      delay(0.4),
      say(this.nodeNpc1, this._greeting, { hold: 1.2, at: SPEAKER }),
      later(() => this.playAction()),
    );
  }

  private get _greeting(): string {
    const { danced } = this._kept;
    return danced ? `${PASSED[danced]}过关，接着跳！` : '大家跟上好吗';
  }

  /** The next move is shown, or the show is over. */
  playAction(): Action[] {
    const dancers = [this.nodeNpc1, this.nodeNpc2, this.nodeNpc1Shadow, this.nodeNpc2Shadow];
    const move = this._allActions.shift();
    if (!move) {
      return [
        ...dancers.map((who) => play(who, 'idle')),
        say(this.nodeNpc1, '今天的毽子操结束啦！', { stays: true, at: SPEAKER }),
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
    if (this._allActions.length > 0) return;
    this._loosenShadow();
    const bKnown = (sceneOf(this).context.losses ?? 0) > 1;
    const line = bKnown ? '要是有个影子\n替你跳……' : '咦？\n没有这一招！';
    remark(this.nodeGirl, line, 2, UNDER_HER);
  }

  /** To who pulls at him or at a card, which helps least of all when the show stands on its head. */
  private _reply([words, upsideDown]: [string, string]): void {
    const bLast = this._curAction !== '' && this._allActions.length === 0;
    remark(this.nodeGirl, bLast ? upsideDown : words, 1.4, UNDER_HER);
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
      delay(0.3),
      later(() => (move === this._curAction ? this._goOn() : this._kick())),
    );
  }

  private _goOn(): Action[] {
    this._kept.danced++;
    return this.playAction();
  }

  private _kick(): Action[] {
    const { nodeRole: hero, nodeGirl: girl } = this;
    return [
      face(hero, girl),
      play(girl, 'shengqi_idle'),
      say(girl, '你跳错了！'),
      walkTo(girl, hero, { short: 50, gait: 'shengqi_walk' }),
      play(girl, 'timen', 'idle'),
      delay(0.3),
      fling(hero, { seconds: 1.5 }),
      lose(1.2),
    ];
  }

  /** The three on the mats: the television would be under the card's ribbon. */
  override get winView(): WinView {
    return { at: this.nodeTV, above: -168, width: 420 };
  }

  /** Who has once been out of the television doesn't go back. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeNpc1Shadow: shadow, nodeRolePad, nodeGirlPad } = this;
    const x = (nodeRolePad.x + nodeGirlPad.x) / 2;
    cutScene(
      this,
      delay(0.9),
      call(() => shadow.moveInto(this)),
      sound(HOP_SOUND),
      on(shadow, put({ x, y: BELOW, scale: 1, angle: 0 }), jumpTo(0.6, x, GROUND_Y, 130)),
      play(shadow, SHOW_MOVES.at(-1)!),
    );
  }

  // --- the shadow

  private _loosenShadow(): void {
    const { nodeNpc1Shadow: shadow, nodeRole: hero, nodeGirl: girl } = this;
    const noRoom = [
      { who: hero, words: new Remarks(NO_ROOM.him) },
      { who: girl, words: new Remarks(NO_ROOM.her) },
    ];
    registerTouchHandler(shadow, this._slipThrough, this);
    const drag = dragAndDrop(shadow, {
      when: () => this.nodeLight.isNear,
      threshold: 50,
      homeIn: 0.5,
      onTap: () => this._comeLoose(),
      targets: this.buttonAnim.map((button, index) => ({
        at: button,
        when: () => this.nodeButtons.isReady && this._nearestButton() === button,
        onDrop: () => this._teach(button, index),
      })),
      onStart: () => {
        drag.rules.threshold = 0;
        shadow.moveInto(this.nodeTempParent);
      },
      onMiss: () => {
        const full = noRoom.find(({ who }) => overlaps(shadow, who));
        full?.words.by(girl, 1.6, { ...UNDER_HER, about: full.who });
        const goHome = () =>
          drag.isCarried || !drag.isValid || shadow.moveInto(this.nodeNpcShadowParent);
        cutScene(this, delay(0.55), call(goHome));
      },
    });
  }

  /** With the lamp far off there is little of it, without a lamp nothing, and on a card it is as dark as can be. */
  private _slipThrough(event: EventTouchEx): void {
    const { opacity } = this.nodeNpc1Shadow;
    const isPale = opacity > 0 && opacity < 255 && !this.nodeLight.isNear;
    const isTry = event.isPull() || event.isClick();
    if (isTry && isPale) remark(this.nodeGirl, '影子太淡了，\n捏不住……', 1.6, UNDER_HER);
  }

  /** It hangs by its feet. */
  private _comeLoose(): void {
    const { nodeNpc1Shadow: shadow } = this;
    const swings = [-18, 14, -9, 5, 0].map((angle) => rotateTo(0.1, angle));
    cutScene(this, on(shadow, ...swings));
    remark(shadow, '别戳，要掉啦！', 1.4, { at: { x: 0, y: 70 }, toThe: 'right' });
  }

  /** The shadow is wide enough to touch two of them. */
  private _nearestButton(): Node {
    const way = (button: Node) =>
      Math.abs(button.worldPosition.x - this.nodeNpc1Shadow.worldPosition.x);
    return this.buttonAnim.reduce((best, button) => (way(button) < way(best) ? button : best));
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
