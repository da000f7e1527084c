/*
 * Runs the locust level around three things to move: the swarm, the fire and the bird. The swarm
 * eats the leaves, which frees the 甲 for dragging, and a 甲 dropped beside 鸟 starts the winning
 * scene. Fire or bird on a locust just brings another locust, and fire on the fields spoils every
 * 甲. Two flags link the scenes, one for burnt fields and one for the end, and steps that come
 * later in a scene read them at that moment.
 */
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
import { bind, bindSeries, CustomTween } from '@/framework';
import {
  cutScene,
  Draggable,
  onTapOrPull,
  overlaps,
  play,
  remark,
  say,
  startOver,
  vanish,
  win,
} from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { dissolve, dragTile, pounce, reveal, snapIn, WordLevel } from '@/stages/words/kit';
import { Seedling } from './Seedling';

/** Pixels that the duck comes down from its branch, and that the singed bird flees beyond the screen. */
const DROP = 200;
const FLIGHT = 100;

/** What becomes of the duck itself, beside its name. */
const FAT = { x: 120, scaleX: 1.8, scaleY: 1.5 };

/** 如何解决蝗灾. Let them eat: under the leaves is a 甲, which makes 鸟 into 鸭, and ducks love locusts. */
export class map5008 extends WordLevel {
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
  /**
   * Where the bird sits at the start; the final scene brings it back here from wherever it is.
   */
  private _branch: Vec2 = { x: 0, y: 0 };
  private _bTianFire = false;
  private _bGameEnd = false;
  /**
   * Kept as an arrow function so that it can be handed over as a `when` condition without losing
   * `this`.
   */
  private readonly _isOpen = () => !this._bGameEnd;

  protected init(): void {
    // The fourth is nested in the swarm, the others lie directly on the page.
    this._locusts = [1, 2, 3, 4].map((k) => this.find(`CC_nodeHuang${k}`)!);
    for (const [i, locust] of this._locusts.entries()) {
      CustomTween.easeUpDownFlutter(locust, undefined, 3 + i);
    }
    this._branch = this.nodeNiao.position;
    // Fire and bird have no targets, so each drop counts as a miss and `onMiss` works out what was
    // hit.
    dragTile(this.nodeHuo, { when: this._isOpen, onMiss: () => this.onTouchHuo() });
    dragTile(this.nodeNiao, {
      when: this._isOpen,
      miss: 'home',
      homeIn: 0.5,
      onMiss: () => this.onTouchWordNiao(),
    });
    onTapOrPull(this.nodeHuang, () => this.onTouchHuang());
  }

  // --- what doesn't help

  private _locustAt(thing: Node): Node | undefined {
    // Gives the first match in the order 1 to 4, so a thing lying across two locusts affects one.
    return this._locusts.find((locust) => overlaps(thing, locust.getChildByName('area')!));
  }

  onTouchWordNiao(): void {
    const locust = this._isOpen() && this._locustAt(this.nodeNiaoArea);
    if (locust) cutScene(this, comeBack(locust));
  }

  /** The fire burns all that it meets, and only once. */
  onTouchHuo(): void {
    if (this._bGameEnd) return;
    const { nodeHuo: fire } = this;
    const locust = this._locustAt(fire);
    // One drop can do several harms at once; they are gathered first and then run side by side.
    const harms: Action[] = [];
    if (locust) {
      const sigh = call(() => remark(this.nodeFarmer, '烧一只，来一只！'));
      harms.push(seq(delay(1), comeBack(locust), sigh));
    }
    // Testing the rootless seedlings is enough, as their patches reach under the rooted ones: they
    // cover -225 to -33, -21 to 171 and 183 to 375.
    if (this.nodeTian.some(({ node }) => overlaps(fire, node))) harms.push(this._burnFields());
    if (overlaps(fire, this.nodeNiaoArea)) harms.push(this._singeBird());
    if (!harms.length) return;
    // Reached only when something was hit. A drop on empty ground returns above and leaves the
    // fire usable.
    fire.getComponent(Draggable)!.destroy();
    this.nodeFire.opacity = 255;
    cutScene(this, all(seq(delay(1), dissolve(0.5, fire)), ...harms));
  }

  private _burnFields(): Action {
    // Set at once, not as a step, so that a swarm already on its way finds the fields burnt and
    // skips its feast.
    this._bTianFire = true;
    return seq(
      play(this.nodeFarmer, 'jingxia', 'angry'),
      all(...this._seedlings.map((seedling) => seedling.burn(this.nodeFire))),
      call(() => this._freeJia()),
      say(this.nodeFarmer, startOver('田都烧没了！重来吧'), { stays: true }),
    );
  }

  private _singeBird(): Action {
    // A bird in flight must not be caught again, so it loses its Draggable for good.
    this.nodeNiao.getComponent(Draggable)?.destroy();
    // With x = 0 in the middle, a screen 1280 wide gives -640 - 100 = -740. `later` drops the
    // flight if a 甲 has been put in place during the second of waiting.
    const away = tweenTo(1, { x: -mgrDirector.fullWidth / 2 - FLIGHT });
    return seq(
      delay(1),
      later(() => (this._bGameEnd ? [] : on(this.nodeNiao, away))),
    );
  }

  // --- what does

  private get _seedlings(): Seedling[] {
    return [...this.nodeTian, ...this.nodeJia];
  }

  onTouchHuang(): void {
    // The feast is a function, so crumbs are cloned only if it takes place. `later` decides that
    // 2.5 seconds after the touch, when the swarm has arrived.
    const { nodeHuang: swarm, nodeHuangTarget: field } = this;
    const feast = () => [
      all(...this._seedlings.map((seedling) => seedling.beEaten(this.nodeEffect))),
      call(() => this._freeJia()),
    ];
    cutScene(
      this,
      on(swarm, moveTo(2, field.x, field.y)),
      delay(0.5),
      later(() => (this._bTianFire ? [] : feast())),
    );
  }

  private _freeJia(): void {
    for (const jia of this.nodeJia) {
      // Both the feast and the fire call this, so a 甲 that is already draggable is skipped and
      // doesn't get a second handler.
      if (jia.node.getComponent(Draggable) || this._bGameEnd) continue;
      const place = {
        at: this.nodeJiaTarget,
        // A burnt 甲 can still be picked up, but the target refuses it and it goes home.
        when: () => this._isOpen() && !jia.isBurnt,
        onDrop: () => this.tryCheckEnd(jia.node),
      };
      dragTile(jia.node, { when: this._isOpen, targets: [place], miss: 'home' });
    }
  }

  tryCheckEnd(jia: Node): void {
    // Closes every drag that asks `_isOpen`, and stops a singed bird that hasn't left yet.
    this._bGameEnd = true;
    const { nodeNiao: duck } = this;
    const belly = this.nodeYaSprite.getChildByName('duck')!;
    // The duck returns to (-270, 92) and drops 200 pixels to y -108 before it pounces. If the bird
    // never left, the 0.7 seconds of return pass without visible movement.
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
