import {
  type Action,
  all,
  backOut,
  call,
  delay,
  easeIn,
  fadeIn,
  fadeOut,
  later,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  seq,
  tweenTo,
  type Vec2,
} from '@/engine';
import { bind, bindSeries, CustomTween, type EventTouchEx, Tools } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import {
  cutScene,
  Draggable,
  onTapOrPull,
  overlaps,
  play,
  Remarks,
  Retort,
  remark,
  say,
  startOver,
  TRIED,
  vanish,
  win,
  wobble,
} from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { dissolve, dragTile, pounce, reveal, snapIn } from '@/stages/words/kit';
import { Seedling } from './Seedling';

/** Pixels that the duck comes down from its branch, and that the singed bird flees beyond the screen. */
const DROP = 200;
const FLIGHT = 100;

/** What becomes of the duck itself, beside its name. */
const FAT = { x: 120, scaleX: 1.8, scaleY: 1.5 };
const ASHES = startOver('田都烧没了！重来吧');
const MOCKERY = ['田加鸟？字典里没有这只', '少条尾巴，坐不稳的'];

/** 如何解决蝗灾. Let them eat: under the leaves is a 甲, which makes 鸟 into 鸭, and ducks love locusts. */
export class map5008 extends mapBase {
  nodeHuo = bind();
  nodeFire = bind();
  nodeHuang = bind();
  nodeHuangTarget = bind();
  nodeTian = bindSeries(Seedling);
  nodeJia = bindSeries(Seedling);
  nodeJiaTarget = bind();
  nodeNiao = bind();
  nodeNiaoArea = bind();
  nodeNiaoSprite = bind();
  nodeYaSprite = bind();
  nodeNiaoTarget = bind();
  nodeEffect = bind();
  nodeFarmer = bind();

  private _locusts: Node[] = [];
  private _branch: Vec2 = { x: 0, y: 0 };
  private _bTianFire = false;
  private _bGameEnd = false;
  /** Times that he has mocked a 田 beside the 鸟. */
  private _mocked = 0;
  private readonly _tugs = new Remarks(['叶子盖着呢，拔不动', '叶子啊……\n谁爱吃谁拿去！']);
  private readonly _single = new Remarks([
    '一只吃不了几口，\n怕的是那一群',
    '赶走一只，\n又来一只！',
    '它们没吃饱，\n是不会散的',
  ]);
  private readonly _isOpen = () => !this._bGameEnd;

  /** The fat duck, and who has to keep it. */
  override get winView(): WinView {
    return { at: this.nodeHuangTarget, above: -29, width: 820 };
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
  }

  init(): void {
    this._locusts = [1, 2, 3, 4].map((k) => this.find(`CC_nodeHuang${k}`)!);
    for (const [i, locust] of this._locusts.entries()) {
      CustomTween.easeUpDownFlutter(locust, undefined, 3 + i);
      locust.on(TRIED, () => this._single.by(this.nodeFarmer, undefined, { about: locust }));
    }
    this._branch = this.nodeNiao.position;
    dragTile(this.nodeHuo, {
      when: this._isOpen,
      onTap: () => this._remark(this.nodeHuo, '别玩火！\n我这儿全是干草'),
      onMiss: () => this.onTouchHuo(),
    });
    dragTile(this.nodeNiao, {
      when: this._isOpen,
      miss: 'home',
      homeIn: 0.5,
      onTap: () => remark(this.nodeNiao, '啾！\n左边空着，怪冷的'),
      onMiss: () => this.onTouchWordNiao(),
    });
    onTapOrPull(this.nodeHuang, () => this.onTouchHuang());
    for (const { node } of this.nodeJia) Tools.registerTouchHandler(node, this._tugAtJia, this);
    for (const { node } of this.nodeTian) {
      node.on(TRIED, () => this._remark(node, '拔苗助长？这招不管用'));
    }
    this.nodeHuang.on(TRIED, () => this._remark(this.nodeHuang, '吃撑了，赶都赶不走！'));
    cutScene(this, delay(0.6), say(this.nodeFarmer, '我的苗！别惊动它们', { hold: 2.5 }));
  }

  // --- what doesn't help

  private _locustAt(thing: Node): Node | undefined {
    return this._locusts.find((locust) => overlaps(thing, locust.getChildByName('area')!));
  }

  /** What the farmer has to say about a thing. */
  private _remark(about: Node, line: string): void {
    remark(this.nodeFarmer, line, undefined, { about });
  }

  private _tugAtJia({ name, target }: EventTouchEx): void {
    if (name !== 'began' || target.getComponent(Draggable)) return;
    wobble(target);
    this._tugs.by(this.nodeFarmer, undefined, { about: target });
  }

  onTouchWordNiao(): void {
    if (!this._isOpen()) return;
    const { nodeNiao: bird, nodeNiaoArea: area } = this;
    const locust = this._locustAt(area);
    if (locust) {
      cutScene(this, comeBack(locust));
      this._remark(bird, '小鸟胃口太小了');
    } else if (this.nodeHuo.active && overlaps(area, this.nodeHuo)) {
      remark(bird, '别烤我！\n我还没长肉呢');
    } else if (this._seedlings.some((it) => !it.isBurnt && overlaps(area, it.node))) {
      remark(bird, '啾！我不吃素');
    }
  }

  /** The fire burns all that it meets, and only once. */
  onTouchHuo(): void {
    if (this._bGameEnd) return;
    const { nodeHuo: fire } = this;
    const locust = this._locustAt(fire);
    const harms: Action[] = [];
    const sigh = call(() => this._remark(fire, '烧不完啊！'));
    if (locust) harms.push(seq(delay(1), comeBack(locust), sigh));
    if (this.nodeTian.some(({ node }) => overlaps(fire, node))) harms.push(this._burnFields());
    if (overlaps(fire, this.nodeNiaoArea)) harms.push(this._singeBird());
    if (!harms.length) {
      if (overlaps(fire, this.nodeFarmer)) this._remark(fire, '烫！\n没人吃烤西瓜！');
      return;
    }
    fire.getComponent(Draggable)!.destroy();
    this.nodeFire.opacity = 255;
    cutScene(this, all(seq(delay(1), dissolve(0.5, fire)), ...harms));
  }

  private _burnFields(): Action {
    this._bTianFire = true;
    this.nodeFarmer.getComponent(Retort)!.line = ASHES;
    return seq(
      play(this.nodeFarmer, 'jingxia', 'angry'),
      all(...this._seedlings.map((seedling) => seedling.burn(this.nodeFire))),
      call(() => this._freeJia()),
      say(this.nodeFarmer, ASHES, { stays: true }),
    );
  }

  private _singeBird(): Action {
    this.nodeNiao.getComponent(Draggable)?.destroy();
    const away = tweenTo(1, { x: -mgrDirector.fullWidth / 2 - FLIGHT });
    const flown = say(this.nodeFarmer, '鸟吓跑了！树上就剩个空格子', { hold: 2 });
    return seq(
      delay(1),
      later(() => (this._bGameEnd ? [] : [on(this.nodeNiao, away), flown])),
    );
  }

  // --- what does

  private get _seedlings(): Seedling[] {
    return [...this.nodeTian, ...this.nodeJia];
  }

  onTouchHuang(): void {
    const { nodeHuang: swarm, nodeHuangTarget: field } = this;
    const feast = () => [
      all(...this._seedlings.map((seedling) => seedling.beEaten(this.nodeEffect))),
      call(() => this._freeJia()),
      call(() => this._freeTian()),
    ];
    cutScene(
      this,
      on(swarm, moveTo(2, field.x, field.y)),
      delay(0.5),
      later(() => (this._bTianFire ? [say(swarm, '饭呢？', { passing: true })] : feast())),
    );
  }

  private _freeJia(): void {
    for (const jia of this.nodeJia) {
      if (jia.node.getComponent(Draggable) || this._bGameEnd) continue;
      const place = {
        at: this.nodeJiaTarget,
        when: () => this._isOpen() && !jia.isBurnt,
        onDrop: () => this.tryCheckEnd(jia.node),
      };
      dragTile(jia.node, {
        when: this._isOpen,
        targets: [place],
        miss: 'home',
        onMiss: () => this._readBeetle(jia.node),
      });
    }
  }

  /** 甲 is thrown right into the swarm. */
  private _readBeetle({ x, y }: Node): void {
    const { x: swarmX, y: swarmY } = this.nodeHuang;
    const bHits = Math.abs(x - swarmX) < 80 && Math.abs(y - swarmY) < 60;
    if (bHits && this._isOpen()) this._remark(this.nodeHuang, '“甲”加“虫”？\n那是甲虫！');
  }

  /** It looks as if it would do as well. */
  private _freeTian(): void {
    for (const tian of this.nodeTian) {
      dragTile(tian.node, {
        when: () => this._isOpen() && !tian.isBurnt,
        miss: 'home',
        onMiss: () => {
          if (this._isOpen() && overlaps(tian.node, this.nodeJiaTarget)) this._mockTian();
        },
      });
    }
  }

  private _mockTian(): void {
    const line = MOCKERY[Math.min(this._mocked, MOCKERY.length - 1)];
    if (remark(this.nodeFarmer, line, 2)) this._mocked++;
  }

  tryCheckEnd(jia: Node): void {
    this._bGameEnd = true;
    const { nodeNiao: duck } = this;
    const belly = this.nodeYaSprite.getChildByName('duck')!;
    cutScene(
      this,
      snapIn(jia, this.nodeJiaTarget),
      vanish(this.nodeNiaoSprite),
      meanwhile(all(reveal(0.3, this.nodeYaSprite), dissolve(0.3, this.nodeJiaTarget))),
      // A bird that the fire has driven off comes back for the meal.
      delay(0.3),
      on(duck, moveTo(0.7, this._branch.x, this._branch.y)),
      on(duck, moveBy(0.5, 0, -DROP).ease(easeIn(1.5))),
      meanwhile(say(duck, '嘎！开饭啦')),
      delay(1),
      pounce(duck, this.nodeNiaoTarget),
      play(this.nodeFarmer, 'dance'),
      meanwhile(on(belly, tweenTo(0.5, FAT).ease(backOut)), say(belly, '嗝~')),
      dissolve(0.5, this.nodeHuang, ...this._locusts),
      win(1),
    );
  }
}

/** For each locust that goes, another comes. */
const comeBack = (locust: Node): Action => on(locust, fadeOut(0.5), delay(0.5), fadeIn(0.5));
