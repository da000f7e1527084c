import { call, forever, getHost, moveBy, type Node, seq } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  ActionPad,
  type AreaRule,
  type AreaWatch,
  animate,
  CameraFollow,
  carriedBy,
  carry,
  cutScene,
  face,
  figureOf,
  freeHero,
  hopTo,
  lockHero,
  onRub,
  overlaps,
  sound,
  watchAreas,
  wobble,
} from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Countdown } from './Countdown';
import { HidingPlace } from './HidingPlace';
import { heist } from './heist';

/** Pixels and seconds of a walker's way to the left, and as much back. */
const PATROL = { way: 400, seconds: 3 };
/** Seconds in which a thing hops onto the hero's head, or off it. */
const HOP = 0.4;
const SOUND = { lift: 121, hide: 120, flash: 214 };

/** 阻止钻石大盗. The thief finds the diamond anywhere. So show it to him, and let the dog wait next to it. */
export class map135 extends mapBase {
  buttonHuDong = bind(ActionPad);
  labelTimer = bind(Countdown);
  nodeFollow = bind(CameraFollow);

  nodeCanZhuo = bind();
  nodeGongZuoTai = bind();
  nodeZhaWuZhuo = bind();
  nodeShenDeng = bind();
  nodeZhuanShi = bind();
  nodeHuaPing = bind();
  nodeFlash = bind();
  nodeBaoAn = bind();
  nodeGou = bind();

  nodeLvHuaDai = bind(HidingPlace);
  nodeZhanGui1 = bind(HidingPlace);
  nodeZhanGui2 = bind(HidingPlace);
  nodeBaoXianXiang = bind(HidingPlace);
  nodeLaJiTong = bind(HidingPlace);

  nodeMonster = bind();
  nodeShenZi = bind();
  nodeLinght = bind();
  nodeLayout = bind();
  nodeBg = bind();
  nodeReward = bind();

  /** Something is hopping onto his head, or off it. */
  taiing = false;
  private _areas: AreaWatch = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const rules = [
      this._source('餐桌', this.nodeCanZhuo, this.nodeShenDeng, '拿神灯'),
      this._source('工作台', this.nodeGongZuoTai, this.nodeZhuanShi, '拿钻石'),
      this._source('花瓶', this.nodeZhaWuZhuo, this.nodeHuaPing, '拿花瓶'),
      this._walker('保安', this.nodeBaoAn, '抱保安'),
      this._walker('狗', this.nodeGou, '抱小狗'),
      this._hideout('绿化带', this.nodeLvHuaDai, '藏起来'),
      this._hideout('展柜1', this.nodeZhanGui1, '放进去'),
      this._hideout('展柜2', this.nodeZhanGui2, '放进去'),
      this._hideout('保险箱', this.nodeBaoXianXiang, '锁起来'),
      this._hideout('垃圾桶', this.nodeLaJiTong, '扔进去'),
    ];
    this._areas = watchAreas(this, this.buttonHuDong, rules, { overlapping: true });
    patrol(this.nodeBaoAn, 'walk');
    patrol(this.nodeGou, 'move');
    onRub(this.nodeShenDeng, () => this._flash(), { onStroke: () => wobble(this.nodeShenDeng) });
    this.labelTimer.onOver = () => {
      this.nodeFollow.enabled = false;
      // Until the thief is here, he may still hide what he has.
      this._areas.overlapping = false;
      cutScene(this, ...heist(this));
    };
  }

  /** The thief is here: it is too late to lift or to hide anything. */
  closeAreas(): void {
    this._areas.rules = [];
    this._areas.refresh();
  }

  // --- lifting

  /** A table with its thing. */
  private _source(name: string, at: Node, thing: Node, word: string): AreaRule {
    return {
      at,
      word,
      when: () => this._isFree && thing.parent === at,
      act: logged(name, () => this.taiDongXi(thing)),
    };
  }

  /** Who passes by doesn't take the button from the diamond. */
  private _walker(name: string, who: Node, word: string): AreaRule {
    const { nodeRole: hero, nodeGongZuoTai: bench, nodeZhuanShi: diamond } = this;
    const isAtDiamond = () => diamond.parent === bench && overlaps(hero, bench);
    return { ...this._source(name, who, who, word), when: () => this._isFree && !isAtDiamond() };
  }

  private get _isFree(): boolean {
    return !this.taiing && !carriedBy(this.nodeRole);
  }

  taiDongXi(thing: Node): void {
    this.taiing = true;
    animate(thing, 'idle');
    figureOf(thing)?.setAttachment('shadow', null);
    cutScene(
      this,
      lockHero(),
      sound(SOUND.lift),
      carry(this.nodeRole, thing, { seconds: HOP, bMayJump: true }),
      freeHero(),
      call(() => (this.taiing = false)),
    );
  }

  // --- hiding

  private _hideout(name: string, place: HidingPlace, word: string): AreaRule {
    return {
      at: place.node,
      word,
      when: () => !this.taiing && carriedBy(this.nodeRole) && !place.hasProp,
      act: logged(name, () => this.cangProp(place)),
    };
  }

  cangProp(place: HidingPlace): void {
    const thing = carriedBy(this.nodeRole)!;
    this.taiing = true;
    cutScene(
      this,
      lockHero(),
      sound(SOUND.hide),
      hopTo(thing, place.pos, { y: 10, seconds: HOP }),
      call(() => place.shut()),
      freeHero(),
      call(() => (this.taiing = false)),
    );
  }

  /** All shine and no genie. */
  private _flash(): void {
    mgrSound.play(SOUND.flash);
    this.nodeFlash.active = true;
  }
}

/** Until he is lifted. */
function patrol(walker: Node, gait: string): void {
  const { way, seconds } = PATROL;
  const there = [face(walker, 'left'), moveBy(seconds, -way, 0)];
  const back = [face(walker, 'right'), moveBy(seconds, way, 0)];
  animate(walker, gait);
  walker.runAction(forever(seq(...there, ...back)));
}

const logged = (name: string, act: () => void) => () => {
  getHost().log('log', name);
  act();
};
