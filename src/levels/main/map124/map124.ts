import {
  type Action,
  all,
  delay,
  jumpTo,
  Label,
  later,
  meanwhile,
  moveTo,
  type Node,
  on,
  ProgressBar,
  rotateBy,
} from '@/engine';
import { bind, bindSeries } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  ActionPad,
  appear,
  cutScene,
  face,
  freeHero,
  hit,
  hush,
  lockHero,
  lose,
  play,
  pose,
  remark,
  say,
  seat,
  sound,
  standsAt,
  startOver,
  unseat,
  vanish,
  win,
} from '@/level/kit';
import { Dark } from '@/level/kit/dark';
import { Bedtime, Dream } from '@/sets/bed';
import { Book } from './Book';
import { Energy } from './Energy';
import { Pasture } from './Pasture';

const SOUND = { game: 281, knockOut: 173 };
/** Per cent: what a pastime costs, and how far counting sheep gets him, at one a sheep. */
const PASTIME = 25;
const COUNTING_LIMIT = 90;
/** Pixels to either side of a place within which he can use it. */
const REACH = 110;

/** 好好睡觉才能精力充沛: counting sheep never puts him to sleep. A book, thrown by the right sheep, does. */
export class map124 extends mapBase {
  nodeFurniture1 = bind();
  nodeFurniture2 = bind();
  nodeRolePos1 = bind();
  nodeRolePos2 = bind();
  nodeScreen = bind();
  nodeBed = bind(Bedtime);
  nodeNight = bind(Dark);
  nodeCloud = bind(Dream);
  nodeMonster = bindSeries();
  nodeFence = bind();
  nodeFenceBad = bind();
  nodeBook = bind();
  nodeBookSprite = bind();
  progressBar = bind(ProgressBar);
  labelProgress = bind(Label);
  buttonSeat = bind(ActionPad, this.onTouchButtonSeat);
  buttonShow = bind(ActionPad, this.onTouchButtonShow);

  /** Where he stands, while he is free to do something there. */
  curFurniture: { at: Node; word: string; act: () => void } | undefined;
  private _places: NonNullable<map124['curFurniture']>[] = [];
  private _energy: Energy = null!;
  private _pasture: Pasture = null!;
  private _book: Book = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const [furball, girl] = this.nodeMonster;
    const pasture = (this._pasture = new Pasture(this));
    this._energy = new Energy(this.progressBar, this.labelProgress);
    this._book = new Book(this.nodeBook, [
      { at: girl, when: () => pasture.isSeen(girl), onDrop: () => this.enterEnd() },
      {
        at: furball,
        when: () => pasture.isSeen(furball),
        again: true,
        onDrop: () => this._shrug(),
      },
    ]);
    this._places = [
      { at: this.nodeFurniture1, word: '游戏', act: () => this._playAGame() },
      { at: this.nodeBed.area, word: '睡觉', act: () => this.enterDream() },
      { at: this.nodeFurniture2, word: '看书', act: () => this._read() },
    ];
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    this.refreshRole();
    this._pasture.checkFence();
  }

  refreshRole(): void {
    const isOffered = (at: Node) =>
      standsAt(this.nodeRole, at, REACH) && !(at === this.nodeFurniture2 && this._book._bBookMoved);
    const bBusy = this.controls.isLocked('jump');
    this.curFurniture = bBusy ? undefined : this._places.find(({ at }) => isOffered(at));
    this.buttonSeat.node.active = !!this.curFurniture;
    if (this.curFurniture) this.buttonSeat.setText(this.curFurniture.word);
  }

  onTouchButtonSeat(): void {
    this.curFurniture?.act();
  }

  addEnergy(change: number): Action {
    return later(() => {
      const seconds = this._energy.add(change);
      if (this._energy.value >= 100) return win(seconds + 1);
      if (this._energy.value > 0) return null;
      const { nodeRole: hero } = this;
      return [lockHero(), pose(hero, 'vertigo'), say(hero, '好累啊！', { stays: true }), lose(1)];
    });
  }

  // --- pastimes

  private _playAGame(): void {
    const { nodeRole: hero } = this;
    cutScene(
      this,
      lockHero(),
      seat(hero, this.nodeRolePos1, { y: 30, pose: 'idle2' }),
      appear(this.nodeScreen),
      sound(SOUND.game),
      all(say(hero, '赢一把就睡觉！'), delay(3)),
      vanish(this.nodeScreen),
      unseat(hero),
      freeHero(),
      all(say(hero, '唉！又输了'), this.addEnergy(-PASTIME)),
    );
  }

  private _read(): void {
    const { nodeRole: hero, _book: book } = this;
    const cushion = this.convertToNodeSpaceAR(this.nodeRolePos2.worldPosition);
    cutScene(
      this,
      lockHero(),
      seat(hero, this.nodeRolePos2, { seconds: 0.15, height: 20, pose: 'kanshu_idle' }),
      face(hero, 'right'),
      book.open({ x: cushion.x + 56, y: cushion.y + 8 }),
      all(say(hero, '《如何惹女友\n生气》真好看'), delay(2.5)),
      all(book.putAway(), delay(0.6)),
      unseat(hero),
      freeHero(),
      this.addEnergy(-PASTIME),
    );
  }

  // --- the dream

  enterDream(): void {
    const { nodeRole: hero } = this;
    this.nodeNight.fall(0.5);
    cutScene(
      this,
      lockHero(),
      all(this.nodeBed.lieDown(hero, { pose: 'shuibuzhao' }), this.nodeCloud.open()),
      appear(this.buttonShow.node),
      say(hero, '睡不着……'),
    );
  }

  onTouchButtonShow(): void {
    this._pasture.showMonster(() => {
      this.buttonShow.show();
      if (this._energy.value < COUNTING_LIMIT) this._energy.add(1);
      if (!this._book._bBookMoved) remark(this.nodeRole, startOver('手边连本书都没有，重来吧'));
    });
  }

  private _shrug(): void {
    remark(this.nodeMonster[0], '咩？我没有女友');
    this._book.drop();
  }

  enterEnd(): void {
    const { nodeRole: hero, nodeBook: book } = this;
    const [, girl] = this.nodeMonster;
    const placeOf = (node: Node) => this.convertToNodeSpaceAR(node.worldPosition);
    this._pasture.stop();
    const [her, him] = [{ ...placeOf(girl), y: placeOf(girl.parent!).y }, placeOf(hero)];
    cutScene(
      this,
      hush(hero),
      play(girl, 'shafa_shengqi'),
      meanwhile(on(girl, moveTo(0.1, girl.x, 0)), on(book, moveTo(0.1, her.x + 44, her.y))),
      delay(1),
      face(girl, 'left'),
      meanwhile(on(book, moveTo(0.2, her.x + 10, her.y + 80))),
      play(girl, 'jj_atk', 'idle'),
      delay(0.8),
      meanwhile(on(this.nodeBookSprite, rotateBy(0.3, -360))),
      meanwhile(this.nodeCloud.close()),
      on(book, jumpTo(0.5, him.x - 20, him.y + 60, 100)),
      hit(hero, { sound: SOUND.knockOut, x: -20 }),
      pose(hero, 'shuiyun'),
      this.nodeBed.snore(),
      on(book, jumpTo(0.5, him.x + 300, him.y - 50, 100)),
      this.addEnergy(100),
    );
  }
}
