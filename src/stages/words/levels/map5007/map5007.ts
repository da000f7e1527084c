import {
  type Action,
  call,
  delay,
  meanwhile,
  moveTo,
  type Node,
  on,
  rotateTo,
  seq,
  type Vec2,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import {
  appear,
  cutScene,
  fight,
  figureOf,
  hush,
  lose,
  onTap,
  overlaps,
  playOnce,
  Remarks,
  remark,
  type Saying,
  say,
  sound,
  TRIED,
  vanish,
  win,
} from '@/level/kit';
import { dragTile, flingOut, pounce } from '@/stages/words/kit';

const SHOT_SOUND = 121;
/** Degrees by which the gun droops. */
const DROOP = -20;
/** Pixels from the middle of 王 within which a finger means it. */
const CROWN_REACH = 70;
/** Pixels from one character to the next, and the height of 王 above which none fits on top of it. */
const LETTER = 88;
const HIGHEST = 70;
/** His words keep clear of 王 and of the offer of a tip. */
const AT_HIS_EARS: Saying = { at: { x: -24, y: 250 }, toThe: 'left' };

/** The pets' words leave their names in sight. */
const UNDER_PAWS: Saying = { below: true };

/** 如何击败狼王. Cat, dog and gun are no match for him; but a cat with 王 on its brow is a tiger. */
export class map5007 extends mapBase {
  nodeMao = bind();
  nodeMaoArea = bind();
  nodeGou = bind();
  nodeGouArea = bind();
  nodeLang = bind();
  nodeQiang = bind();
  nodeQiangArea = bind();
  nodeQiangProp = bind();
  nodeBone = bind();
  nodeBullet = bind();
  nodeBulletTarget = bind();
  nodeWordMao = bind();
  nodeWordHu = bind();
  nodeWordWang = bind();
  nodeWordGou = bind();
  nodeWordQiang = bind();
  nodeWordLang = bind();

  private _bGameEnd = false;
  private readonly _insults = new Remarks(['放肆！\n别戳本王！', '手痒？\n派个能打的来！']);
  /** Where the names stand that make room for 王. */
  private readonly _homes = new Map<Node, Vec2>();
  /** Where 王 belongs, if one asks the wolf. */
  private _throne: Vec2 = { x: 0, y: 0 };

  /** The tiger on the wolf's rock, and who has known him as a cat. */
  override get winView(): WinView {
    return { at: this.nodeQiang, above: 155, width: 860 };
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
  }

  init(): void {
    for (const name of [this.nodeWordGou, this.nodeWordQiang, this.nodeWordLang]) {
      this._homes.set(name, name.position);
    }
    this._throne = this.nodeWordWang.position;
    onTap(this.nodeMaoArea, () => this.onTouchMao());
    onTap(this.nodeGouArea, () => this.onTouchGou());
    onTap(this.nodeQiangArea, () => this.onTouchQiang());
    this._answerPull(this.nodeMaoArea, this.nodeMao, '喵！别拽我，\n点我就上！', UNDER_PAWS);
    this._answerPull(this.nodeGouArea, this.nodeGou, '汪！别拽我，\n点我就冲！', UNDER_PAWS);
    this._answerPull(this.nodeQiangArea, this.nodeLang, '搬不动？点一下就响', AT_HIS_EARS);
    dragTile(this.nodeWordWang, {
      when: () => !this._bGameEnd,
      targets: [{ at: this.nodeMaoArea, onDrop: () => this.onTouchWordWang() }],
      onStart: () => this._settleNames(),
      onMiss: () => {
        this._readWith();
        this._mock();
      },
    });
    this.nodeBone.on(TRIED, this._onBoneTried, this);
    for (const thing of [this.nodeLang, this.nodeWordLang]) {
      thing.on(TRIED, () => {
        if (!this._bGameEnd) this._insults.by(this.nodeLang, 1.4, AT_HIS_EARS);
      });
    }
    cutScene(this, delay(0.6), say(this.nodeLang, '谁敢挑战本王？', { hold: 2, ...AT_HIS_EARS }));
  }

  private _onBoneTried(): void {
    if (!this._bGameEnd) remark(this.nodeLang, '骨头？本王不吃剩的', 1.4, AT_HIS_EARS);
  }

  /** Nobody is dragged into this fight, and no name is pulled over to 王. */
  private _answerPull(area: Node, who: Node, words: string, how: Saying): void {
    registerTouchHandler(area, (event) => {
      if (this._bGameEnd || !event.isPull()) return;
      if (this._isAtCrown(event))
        remark(this.nodeLang, '想称王？\n你们还差得远！', 1.4, AT_HIS_EARS);
      else remark(who, words, 1.8, { ...how, about: area });
    });
  }

  private _isAtCrown(event: EventTouchEx): boolean {
    const { x, y } = event.getLocationIn(this.nodeWordWang);
    return Math.max(Math.abs(x), Math.abs(y)) < CROWN_REACH;
  }

  /** A name makes room for 王, and both can be read. */
  private _readWith(): void {
    const { nodeWordWang: crown } = this;
    const name = [...this._homes.keys()].find((it) => overlaps(crown, it));
    if (!name) return;
    const { x, y } = crown;
    const beside = name === this.nodeWordLang || y > HIGHEST;
    const place = beside ? { x: x - LETTER, y } : { x, y: y + LETTER };
    cutScene(this, pounce(name, place, 0.2));
  }

  private _settleNames(): void {
    for (const [name, { x, y }] of this._homes) cutScene(this, on(name, moveTo(0.15, x, y)));
  }

  /** 王 doesn't make a king of everybody. */
  private _mock(): void {
    const { nodeWordWang: crown, _throne } = this;
    const isBack = Tools.pDistance(crown, _throne) < CROWN_REACH;
    let words = '把“王”还给我！';
    if (overlaps(crown, this.nodeGouArea)) words = '狗王？笑掉大牙';
    else if (overlaps(crown, this.nodeQiangArea)) words = '枪王？那是玩具';
    else if (isBack || overlaps(crown, this.nodeWordLang)) words = '这还差不多！';
    else if (overlaps(crown, this.nodeLang)) return;
    remark(this.nodeLang, words, 1.4, AT_HIS_EARS);
  }

  onTouchMao(): void {
    this._sendPet(this.nodeMao, 'jingxia');
  }

  onTouchGou(): void {
    this._sendPet(this.nodeGou, 'jingya');
  }

  private _sendPet(pet: Node, fright: string): void {
    this._decide(
      attack(pet, this.nodeLang),
      meanwhile(playOnce(pet, fright)),
      flingOut(pet),
      lose(0.5),
    );
  }

  onTouchQiang(): void {
    const { nodeBullet, nodeBulletTarget: target } = this;
    this._decide(
      on(this.nodeQiangProp, rotateTo(0.3, DROOP)),
      sound(SHOT_SOUND),
      appear(nodeBullet),
      meanwhile(on(nodeBullet, moveTo(1, target.x, target.y))),
      attack(this.nodeLang, this.nodeQiang),
      meanwhile(playOnce(this.nodeGou, 'jingxia')),
      meanwhile(say(this.nodeLang, '玩具枪？', { stays: true })),
      lose(1),
    );
  }

  onTouchWordWang(): void {
    const { nodeMao: tiger, nodeLang: wolf } = this;
    this._decide(
      vanish(this.nodeWordMao, this.nodeWordWang),
      appear(this.nodeWordHu),
      call(() => (figureOf(tiger)!.timeScale = 0.5)),
      meanwhile(playOnce(tiger, 'laohu')),
      delay(1),
      meanwhile(playOnce(wolf, 'jingxia')),
      delay(1),
      attack(tiger, wolf),
      flingOut(wolf, 'right'),
      win(0.5),
    );
  }

  /** The first move is the only one. */
  private _decide(...steps: Action[]): void {
    if (this._bGameEnd) return;
    this._bGameEnd = true;
    cutScene(this, hush(this.nodeLang), ...steps);
  }
}

const attack = (who: Node, victim: Node): Action =>
  seq(
    call(() => (who.zIndex = victim.zIndex + 1)),
    pounce(who, victim),
    fight([who, victim], { scale: 1.9 }),
  );
