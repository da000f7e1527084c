import {
  type Action,
  call,
  delay,
  later,
  meanwhile,
  type Node,
  on,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  ActionPad,
  type AreaRule,
  type AreaWatch,
  act,
  appear,
  carriedBy,
  carry,
  cutScene,
  dragAndDrop,
  face,
  GROUND_Y,
  hit,
  hold,
  hopTo,
  knockDown,
  lockHero,
  lose,
  play,
  pose,
  putDown,
  relax,
  remark,
  say,
  seat,
  setBodily,
  sound,
  vanish,
  watchAreas,
  win,
  wornBy,
} from '@/level/kit';
import { FURNITURE } from '@/level/kit/rooms';
import { handOver, useUp } from '@/sets/girlfriend';
import { cutRope, fallOnSpikes, onBlackRoleGoIn, onUFOGoIn, walkOff } from './moonThieves';

/** Pixels to either side of the black figure within which the spikes catch him. */
const TRAP = 40;
/** And within which they were plainly meant for him. */
const NEAR = 110;
/** Pixels to his right at which he puts things down. */
const AHEAD = 30;
const SOUND = { eat: 221, chop: 203, hit: 173 };

/**
 * 和小花一起赏月 Half a durian for her, and they sit down. Then somebody hangs a cloud before the moon: cut his rope,
 * and the other half, spikes up, had better lie below.
 */
export class map148 extends mapBase {
  nodeRoleGirl = bind();
  nodeRoleGirlSpine = bind();
  nodeChair1 = bind();
  nodeChair2 = bind();
  nodeLiuLian = bind();
  nodeLiuLianLeft = bind();
  nodeLiuLianRight = bind();
  nodeDaoZi = bind();
  nodeBingQiLin = bind();
  nodeMoon = bind();
  nodeUFO = bind();
  nodeYun = bind();
  nodeRoleBlack = bind();
  nodeShenZi = bind();
  nodeShenZiBox = bind();
  buttonHuDong = bind(ActionPad);
  buttonQie = bind(ActionPad);
  buttonPut = bind(ActionPad, this.onTouchButtonPut);

  _girlEated = false;
  private _areas: AreaWatch = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._areas = watchAreas(this, this.buttonHuDong, this._rules(), { overlapping: true });
    this.buttonPut.showWhile(() => this._load && !this.controls.isHeld && !this.buttonHuDong.shown);
    cutScene(this, this.onSpeak('我想吃榴莲！'));
  }

  private _rules(): AreaRule[] {
    const { nodeRole: hero, nodeLiuLian: durian, nodeDaoZi: knife, nodeBingQiLin: ice } = this;
    const isFree = () => !this._load;
    const rule = (at: Node, word: string, when: () => unknown, steps: () => Action[]) => ({
      at,
      word,
      when,
      act: () => cutScene(this, act(...steps())),
    });
    const hasDao = () => this._hasDao;
    const lift = (thing: Node) => rule(thing, '拿起', isFree, () => this._lift(thing));
    return [
      { ...rule(durian, '切开', hasDao, () => this._cut()), button: this.buttonQie },
      ...[durian, this.nodeLiuLianLeft, this.nodeLiuLianRight].map(lift),
      // Who walks by takes it along.
      { ...lift(knife), act: () => cutScene(this, hold(hero, knife, { x: 2, y: 34 })) },
      rule(ice, '拿起', isFree, () => this._snack(ice)),
      rule(
        this.nodeChair2,
        '给她',
        () => this._load,
        () => this._serve(this._load!),
      ),
      rule(
        this.nodeChair1,
        '坐下',
        () => this._girlEated,
        () => this._sit(),
      ),
    ];
  }

  private get _load(): Node | null {
    return carriedBy(this.nodeRole);
  }

  private get _hasDao(): boolean {
    return wornBy(this.nodeRole, 'chegngan2') !== null;
  }

  /** Her words stay until her next. */
  onSpeak(text: string, mood = 'shafa_idle'): Action {
    return seq(
      play(this.nodeRoleGirl, mood),
      meanwhile(say(this.nodeRoleGirl, text, { stays: true })),
    );
  }

  // --- the picnic

  private _lift(thing: Node): Action[] {
    const { nodeRole: hero, nodeDaoZi: knife } = this;
    const drop = { x: thing.x - 30, y: GROUND_Y - 4, angle: -20 };
    return [
      later(() => this._hasDao && meanwhile(hopTo(knife, hero.parent!, drop))),
      carry(hero, thing, { bMayJump: true }),
    ];
  }

  onTouchButtonPut(): void {
    const { nodeRole: hero, _load: load } = this;
    if (!load) return;
    const down = putDown(load, hero.parent!, { x: hero.x + AHEAD, y: GROUND_Y });
    const look = call(() => load === this.nodeLiuLianRight && this._judgeTrap());
    cutScene(this, act(face(hero, 'right'), down, look));
  }

  /** Pixels from the spikes to where the black figure will come down. */
  private get _offTarget(): number {
    return Math.abs(this.nodeLiuLianRight.x - this.nodeRoleBlack.x);
  }

  /** A near miss would only show at the very end. */
  private _judgeTrap(): void {
    if (this._offTarget >= TRAP && this._offTarget < NEAR) remark(this.nodeRole, '好像没对准影子');
  }

  private _cut(): Action[] {
    const {
      nodeRole: hero,
      nodeLiuLian: durian,
      nodeLiuLianLeft: left,
      nodeLiuLianRight: right,
    } = this;
    const x = Math.max(-420, Math.min(durian.x, 420));
    left.x = x - 50;
    right.x = x + 50;
    return [
      meanwhile(on(hero, tweenTo(0.1, { x: x + 50 }))),
      face(hero, 'left'),
      pose(hero, 'bangqiu_tou', 'idle'),
      delay(0.6),
      hit(durian, { sound: SOUND.chop }),
      delay(0.4),
      vanish(durian),
      appear(left, right),
      relax(hero),
    ];
  }

  private _snack(ice: Node): Action[] {
    const { nodeRole: hero } = this;
    setBodily(ice, false);
    return [
      hopTo(ice, this._role.spineRef, { x: 34, y: 14, seconds: 0.2 }),
      pose(hero, 'chidongxi'),
      sound(SOUND.eat),
      on(ice, scaleTo(1, 0)),
      vanish(ice),
      relax(hero),
      delay(0.3),
    ];
  }

  private _serve(gift: Node): Action[] {
    const { nodeRoleGirl: girl, nodeRoleGirlSpine: figure } = this;
    if (gift !== this.nodeLiuLian) {
      this._girlEated = true;
      return [handOver(gift, girl), sound(SOUND.eat), useUp(gift), this.onSpeak('坐下一起赏月吧')];
    }
    this._areas.enabled = false;
    return [
      lockHero(),
      this.onSpeak('都还没切好呢！', 'shafa_shengqi'),
      handOver(gift, girl, { x: 24, y: 50, angle: 30 }),
      knockDown(figure, { sound: SOUND.hit }),
      lose(1),
    ];
  }

  // --- the moon

  private _sit(): Action[] {
    const { nodeRole: hero, nodeChair1: chair } = this;
    this._areas.enabled = false;
    return [
      lockHero(),
      face(hero, 'right'),
      seat(hero, chair, { x: 8, y: FURNITURE.chair.top }),
      delay(1),
      call(() => this._offerKnife()),
      onBlackRoleGoIn(this),
      this.onSpeak('看不见月亮了！', 'shafa_shengqi'),
    ];
  }

  private _offerKnife(): void {
    dragAndDrop(this.nodeDaoZi, {
      miss: 'fall',
      bounds: { left: -470, right: 470, top: 240 },
      targets: [{ at: this.nodeShenZiBox, onDrop: () => this._cutHimDown() }],
    });
  }

  private _cutHimDown(): void {
    const { nodeLiuLianRight: spikes } = this;
    const bTrapped = spikes.isValid && spikes !== this._load && this._offTarget < TRAP;
    const end = bTrapped
      ? [fallOnSpikes(this), this.onSpeak('月亮真圆啊'), win(1)]
      : [walkOff(this), onUFOGoIn(this), this.onSpeak('月亮不见了！', 'shafa_shengqi'), lose(2)];
    cutScene(this, cutRope(this, this.nodeDaoZi), this.onSpeak('月亮出来啦！'), ...end);
  }
}
